/*
 * Draws a continent's tab and passes the continent's name to the record's handler on a click. The
 * click reads _item, so InitUI can refill the tab.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Shows the countries of its continent.</summary>
public class UIContinentTabItem : UILink
{
    [Authored] TextGraphic _textName;
    [Authored] Node _goChoose;
    ContinentItem? _item;

    public override void Initialize() => SetClickEvent(() => _item?.OnClick?.Invoke(_item.continentName));

    public void InitUI(ContinentItem continent)
    {
        _item = continent;
        _textName.Content = Localization.GetText(continent.continentName);
        _goChoose.SetActive(continent.isChoose);
    }
}
