namespace Mirevo.Client.Social;

/// <summary>A phrase that is said with one click.</summary>
/// <param name="index">From 0.</param>
public sealed record ChatItemData(int index)
{
    public bool HasText => Localization.GetTextSimple(Key) != "";

    string Key => $"ShortCutChat{index + 1}";

    public string GetShortcutLocalLanguage() => Localization.GetText(Key, true);
}
