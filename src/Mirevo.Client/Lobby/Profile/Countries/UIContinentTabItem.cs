namespace Mirevo.Client.Lobby;

/// <summary>Shows the countries of its continent.</summary>
public class UIContinentTabItem : UILink
{
    ContinentItem? item;

    public override void Initialize() => SetClickEvent(() => item?.OnClick?.Invoke(item.continentName));

    public void InitUI(ContinentItem continent)
    {
        item = continent;
        if (Get("textName")?.Get<TextGraphic>() is { } name)
            name.Content = Localization.GetText(continent.continentName);
        Get("goChoose")?.SetActive(continent.isChoose);
    }
}
