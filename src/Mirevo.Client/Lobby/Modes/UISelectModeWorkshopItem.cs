namespace Mirevo.Client.Lobby;

/// <summary>The way to the players' maps.</summary>
public class UISelectModeWorkshopItem : UILink
{
    public override void Initialize() => AddClickEvent("UIMapItem", () =>
    {
        if (SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchOpenplat))
            UIHallMapsLibrary.OpenUI(new WorkshopUIContext { Setting = UIHallSelectMode.Instance.ModeContext.SettingData });
    });
}
