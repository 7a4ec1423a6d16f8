namespace Mirevo.Client.Lobby;

/// <summary>Shows the countries of its continent.</summary>
public class UIContinentTabItem : UILink
{
    ContinentItem? _item;

    public override void Initialize() => SetClickEvent(() => _item?.OnClick?.Invoke(_item.continentName));

    public void InitUI(ContinentItem continent)
    {
        _item = continent;
        if (Get("textName")?.Get<TextGraphic>() is { } name)
            name.Content = Localization.GetText(continent.continentName);
        Get("goChoose")?.SetActive(continent.isChoose);
    }
}
