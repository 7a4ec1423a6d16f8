namespace Mirevo.Engine;

/// <summary>Who has which part of a length. Each takes the first gap that is large enough.</summary>
sealed class FreeRoom(int length)
{
    readonly record struct Part(int First, int End);

    readonly List<Part> taken = [];

    public bool IsUntouched => taken.Count == 0;

    public bool TryTake(int count, out int first)
    {
        first = 0;
        for (var i = 0; i <= taken.Count; i++)
        {
            if ((i < taken.Count ? taken[i].First : length) - first >= count)
            {
                taken.Insert(i, new Part(first, first + count));
                return true;
            }
            if (i < taken.Count)
                first = taken[i].End;
        }
        return false;
    }

    public void Release(int first) => taken.RemoveAt(taken.FindIndex(part => part.First == first));
}
