namespace Mirevo.Client.Social;

/// <summary>A phrase in the settings. A click takes it in, or out again.</summary>
public class UIShortcutPhrase : UILink, IScrollViewFillItem
{
    public Text Phrase;

    /// <summary>It is among the player's own.</summary>
    [Optional] public Node? Chosen;

    ChatItemData? _data;

    void IScrollViewFillItem.SetFillParam(object? p, int idx)
    {
        if (p is not ChatItemData phrase)
            return;
        _data = phrase;
        Phrase.Content = phrase.GetShortcutLocalLanguage();
        Chosen?.SetActive(ShortCutChatMgr.Instance.Chosen.Contains(phrase));
    }

    public void Toggle()
    {
        if (_data != null)
            ShortCutChatMgr.Instance.Toggle(_data);
    }
}
