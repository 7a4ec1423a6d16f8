namespace Mirevo.Engine;

/// <summary>Rows of a page on which pictures of about one height stand side by side.</summary>
sealed class Shelf(byte page, int firstRow, int height)
{
    readonly FreeRoom _room = new(SpritePages.Side);

    public byte Page => page;
    public int FirstRow => firstRow;
    public int Height => height;
    public bool IsEmpty => _room.IsUntouched;

    /// <param name="wasteful">Also a picture that would leave much of the height empty.</param>
    public bool TryTake(int wide, int tall, bool wasteful, out PagePlace place)
    {
        place = new PagePlace(page, 0, firstRow);
        if (tall > height || !wasteful && tall < height / 2 || !_room.TryTake(wide, out var x))
            return false;
        place = place with { X = x };
        return true;
    }

    public void Release(int x) => _room.Release(x);
}
