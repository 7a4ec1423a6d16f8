/*
 * Shows one suggestion from MoreStrongerData; a click reports it, opens its window and removes the
 * popup that holds the button.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A suggestion for getting stronger, which opens the matching window.</summary>
public class UIMoreStrongBtn : UILink
{
    [Authored] Image _icon;
    [Authored] TextGraphic _titleTxt, _content;
    string _uiName = "";
    uint _subUIId;

    public override void Initialize()
    {
        SetClickEvent(SkipUI);
    }

    public void InitUI(MoreStrongerData? data)
    {
        if (data == null)
            return;
        (_uiName, _subUIId) = (data.UIId, data.SubUIId);
        _icon.SetSpriteDynamic(data.Icon, isAutoSetNativeSize: true);
        _titleTxt.Content = Localization.GetText(data.Name);
        _content.Content = Localization.GetText(data.Desc);
    }

    public void SkipUI()
    {
        // The report comes first, because it adds to the values the popup collected when it
        // opened. The popup is destroyed last, since this button is part of it.
        UIHallPromote.SendPromoteQuorrInfoStep2([_uiName, _subUIId.ToString()]);
        FunctionSkip.OpenUI(_uiName, _subUIId);
        UIHallPromote.DestroyInstance();
    }
}
