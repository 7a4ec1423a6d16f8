namespace Mirevo.Client.Config;

/// <summary>
/// A value for <see cref="Localization.GetText(string, object[])"/> whose tags are meant. All other texts are shown letter by letter,
/// because players write them.
/// </summary>
public readonly record struct Markup(string Text)
{
    public override string ToString() => Text;
}
