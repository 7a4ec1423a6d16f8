namespace Mirevo.Client.Battle;

/// <summary>An entry of the manual.</summary>
public class UIGameManualItem : Component
{
    public Text textGameTitle, textDesTitle, textGameDes;

    /// <param name="key">Its text has a title, a second one and a description.</param>
    public void InitUI(string key)
    {
        var parts = Localization.GetText(key).Split('|');
        (textGameTitle.Content, textDesTitle.Content, textGameDes.Content) =
            (parts[0], parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "");
        textGameDes.Node.SetActive(parts.Length > 2);
    }
}
