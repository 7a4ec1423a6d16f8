namespace Mirevo.Client.Social;

/// <summary>A phrase that is said with one click.</summary>
/// <param name="index">From 0.</param>
public sealed record ChatItemData(int index)
{
    public string GetShortcutLocalLanguage() => Localization.GetText($"ShortCutChat{index + 1}", true);
}
