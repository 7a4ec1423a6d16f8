namespace Mirevo.Engine;

/// <summary>Who has which rows of the pages that sprites and glyphs share. Each takes whole rows, and as few pages as possible.</summary>
sealed class PageRows(int height)
{
    readonly record struct Block(int First, int End);

    /// <summary>For each page the taken blocks from below.</summary>
    readonly List<List<Block>> pages = [];

    /// <param name="count">Rows.</param>
    /// <param name="most">Pages there may be.</param>
    /// <returns>False if there is no room on them.</returns>
    public bool TryTake(int count, int most, out int page, out int first)
    {
        for (page = 0; page < most; page++)
        {
            if (page == pages.Count)
                pages.Add([]);
            var taken = pages[page];
            first = 0;
            for (var i = 0; i <= taken.Count; i++)
            {
                if ((i < taken.Count ? taken[i].First : height) - first >= count)
                {
                    taken.Insert(i, new Block(first, first + count));
                    return true;
                }
                if (i < taken.Count)
                    first = taken[i].End;
            }
        }
        first = 0;
        return false;
    }

    /// <returns>How many rows they were.</returns>
    public int Release(int page, int first)
    {
        var index = pages[page].FindIndex(block => block.First == first);
        var released = pages[page][index];
        pages[page].RemoveAt(index);
        return released.End - released.First;
    }
}
