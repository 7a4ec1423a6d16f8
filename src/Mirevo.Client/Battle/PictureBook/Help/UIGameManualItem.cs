namespace Mirevo.Client.Battle;

/// <summary>An entry of the manual.</summary>
public class UIGameManualItem : Component
{
    public Text textGameTitle, textDesTitle, textGameDes;

    /// <summary>Somebody who tells it.</summary>
    public Image picHero;

    /// <param name="key">Its text has a title, a second one and a description.</param>
    /// <param name="hero">Number of the hero beside it.</param>
    public void InitUI(string key, uint hero)
    {
        picHero.SetSpriteDynamic($"IconHero_{hero}");
        var parts = Localization.GetText(key).Split('|');
        (textGameTitle.Content, textDesTitle.Content, textGameDes.Content) =
            (parts[0], parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "");
        textGameDes.Node.SetActive(parts.Length > 2);
    }
}
