namespace Mirevo.ContentBuilder;

/// <summary>Random numbers that are the same on every machine.</summary>
struct Dice
{
    uint state;

    public Dice(string text, int number)
    {
        state = 2166136261;
        foreach (var letter in text)
            state = (state ^ letter) * 16777619;
        state = (state ^ (uint)number) * 16777619;
        if (state == 0)
            state = 1;
        for (var i = 0; i < 4; i++)
            Next();
    }

    /// <summary>−1 to 1.</summary>
    public double Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / 2147483648.0 - 1;
    }
}
