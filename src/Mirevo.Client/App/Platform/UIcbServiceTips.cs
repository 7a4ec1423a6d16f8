namespace Mirevo.Client.App;

/// <summary>Tells players of one edition where to find help.</summary>
[ResourceConfig("UI/Templates/Login/UIcbServiceTips"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIcbServiceTips : UIMenu<UIcbServiceTips>
{
    protected override void OnInitialize()
    {
        foreach (var name in (string[])["BtnClose", "BtnConfirm", "grayBg"])
            Get<UILink>()!.AddClickEvent(name, Close);
        PlatformBridge.AddEscapeKeyCB(Close);
    }

    protected override void OnUninitialize() => PlatformBridge.RemoveEscapeKeyCB(Close);
}
