namespace Mirevo.Client.UI;

/// <summary>A title in a list or a menu.</summary>
/// <inheritdoc/>
public class ScrollText : FocusedText
{
    protected override bool ToRight => Localization.CurrentLanguageType == LanguageType.Arabic;

    /// <summary>Arabic texts are stored in display order, so they begin at the end.</summary>
    protected override string Cut(string text, int count) => ToRight ? CutFromRight(text, count) : base.Cut(text, count);
}
