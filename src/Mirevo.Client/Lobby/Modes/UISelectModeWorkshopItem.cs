/*
 * Opens the map library if its function is switched on, handing over the settings of the room, if
 * any.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The way to the players' maps.</summary>
public class UISelectModeWorkshopItem : UILink
{
    public void OnClick()
    {
        if (SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchOpenplat))
            UIHallMapsLibrary.OpenUI(new WorkshopUIContext { Setting = UIHallSelectMode.Instance.ModeContext.SettingData });
    }
}
