namespace Mirevo.Client.Framework;

/// <summary>Joins Arabic letters and puts them into the order of display.</summary>
public class TextFixer
{
    public static TextFixer getInstance { get; } = new();

    [Pending]
    public string GetArabicStr(string? text) => text ?? "";
}
