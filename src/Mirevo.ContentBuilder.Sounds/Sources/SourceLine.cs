namespace Mirevo.ContentBuilder;

/// <summary>A line of a text source that is neither empty nor a comment.</summary>
public readonly record struct SourceLine(SourceFile File, int Number, string Text)
{
    /// <summary>As messages name it.</summary>
    public string Place => $"{SourceTree.Shown(File.Path)}({Number})";

    public SourceException Fault(string code, string text) => File.Fault(Number, code, text);

    /// <summary>"key = value", split at the first sign; both sides without the blanks around them.</summary>
    public (string Key, string Value) Pair()
    {
        var at = Text.IndexOf('=');
        if (at < 0)
            throw Fault("MC101", "a line is 'key = value'");
        var (key, value) = (Text[..at].Trim(), Text[(at + 1)..].Trim());
        return key.Length > 0 && value.Length > 0
            ? (key, value) : throw Fault("MC101", "a line is 'key = value', and neither side may be empty");
    }
}
