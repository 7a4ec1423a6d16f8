namespace Mirevo.Engine;

/// <summary>Who has which part of a length. Each takes the first gap that is large enough.</summary>
sealed class FreeRoom(int length)
{
    readonly record struct Part(int First, int End);

    readonly List<Part> _taken = [];

    public bool IsUntouched => _taken.Count == 0;

    public bool TryTake(int count, out int first)
    {
        first = 0;
        for (var i = 0; i <= _taken.Count; i++)
        {
            if ((i < _taken.Count ? _taken[i].First : length) - first >= count)
            {
                _taken.Insert(i, new Part(first, first + count));
                return true;
            }
            if (i < _taken.Count)
                first = _taken[i].End;
        }
        return false;
    }

    public void Release(int first) => _taken.RemoveAt(_taken.FindIndex(part => part.First == first));
}
