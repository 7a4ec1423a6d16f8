namespace Mirevo.ContentBuilder;

/// <summary>Random numbers that are the same on every machine.</summary>
struct Dice
{
    uint _state;

    public Dice(string text, int number)
    {
        _state = 2166136261;
        foreach (var letter in text)
            _state = (_state ^ letter) * 16777619;
        _state = (_state ^ (uint)number) * 16777619;
        if (_state == 0)
            _state = 1;
        for (var i = 0; i < 4; i++)
            Next();
    }

    /// <summary>−1 to 1.</summary>
    public double Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return _state / 2147483648.0 - 1;
    }
}
