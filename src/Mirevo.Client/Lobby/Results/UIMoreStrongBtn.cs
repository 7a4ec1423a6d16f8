namespace Mirevo.Client.Lobby;

/// <summary>A suggestion for getting stronger, which opens the matching window.</summary>
public class UIMoreStrongBtn : UILink
{
    Image? icon;
    TextGraphic? titleTxt, content;
    string uiName = "";
    uint subUIId;

    public override void Initialize()
    {
        icon = Get<Image>("icon");
        (titleTxt, content) = (Get("titleTxt")?.Get<TextGraphic>(), Get("content")?.Get<TextGraphic>());
        SetClickEvent(SkipUI);
    }

    public void InitUI(MoreStrongerData? data)
    {
        if (data == null)
            return;
        (uiName, subUIId) = (data.UIId, data.SubUIId);
        icon?.SetSpriteDynamic(data.Icon, isAutoSetNativeSize: true);
        if (titleTxt != null)
            titleTxt.Content = Localization.GetText(data.Name);
        if (content != null)
            content.Content = Localization.GetText(data.Desc);
    }

    public void SkipUI()
    {
        UIHallPromote.SendPromoteQuorrInfoStep2([uiName, subUIId.ToString()]);
        FunctionSkip.OpenUI(uiName, subUIId);
        UIHallPromote.DestroyInstance();
    }
}
