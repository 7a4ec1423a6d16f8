namespace Mirevo.ContentBuilder;

/// <summary>Written in the form that the build and editors turn into a link.</summary>
/// <param name="Code">MC and a number for content of all kinds, UI and a number for window templates.</param>
public sealed record SourceFault(string File, int Line, string Code, string Text, bool IsWarning = false)
{
    public override string ToString() => $"{File}({Line}): {(IsWarning ? "warning" : "error")} {Code}: {Text}";
}
