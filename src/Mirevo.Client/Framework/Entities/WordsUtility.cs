namespace Mirevo.Client.Framework;

/// <summary>A word as its index in the table of all words, so entity data can hold it.</summary>
public readonly record struct Words(int Index);

public static class WordsUtility
{
    static readonly String2IDGenerator _table = new();

    public static Words Create(string value) => new(_table.GetId(value));
}
