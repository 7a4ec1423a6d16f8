namespace Mirevo.Client.Lobby;

/// <summary>A suggestion for getting stronger, which opens the matching window.</summary>
public class UIMoreStrongBtn : UILink
{
    Image? _icon;
    TextGraphic? _titleTxt, _content;
    string _uiName = "";
    uint _subUIId;

    public override void Initialize()
    {
        _icon = Get<Image>("icon");
        (_titleTxt, _content) = (Get("titleTxt")?.Get<TextGraphic>(), Get("content")?.Get<TextGraphic>());
        SetClickEvent(SkipUI);
    }

    public void InitUI(MoreStrongerData? data)
    {
        if (data == null)
            return;
        (_uiName, _subUIId) = (data.UIId, data.SubUIId);
        _icon?.SetSpriteDynamic(data.Icon, isAutoSetNativeSize: true);
        if (_titleTxt != null)
            _titleTxt.Content = Localization.GetText(data.Name);
        if (_content != null)
            _content.Content = Localization.GetText(data.Desc);
    }

    public void SkipUI()
    {
        UIHallPromote.SendPromoteQuorrInfoStep2([_uiName, _subUIId.ToString()]);
        FunctionSkip.OpenUI(_uiName, _subUIId);
        UIHallPromote.DestroyInstance();
    }
}
