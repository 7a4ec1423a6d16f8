namespace Mirevo.Client.Battle;

/// <summary>A word by its place in the table of all words: plain data that entities can hold.</summary>
public readonly record struct Words(int Index);

public static class WordsUtility
{
    static readonly String2IDGenerator table = new();

    public static Words Create(string value) => new(table.GetId(value));
}
