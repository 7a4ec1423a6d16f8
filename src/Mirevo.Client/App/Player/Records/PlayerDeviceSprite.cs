namespace Mirevo.Client.App;

public static class PlayerDeviceSprite
{
    const string Phone = "ui_haoyou_shouji";

    public static string GetSpriteName(PLATFORMTYPE device)
    {
        switch (device)
        {
            case PLATFORMTYPE.Pc:
                return "ui_zy_icon_pc";
            case PLATFORMTYPE.Ps4:
                return "ui_haoyou_PS4";
            case PLATFORMTYPE.Other or PLATFORMTYPE.Android or PLATFORMTYPE.Ios:
                return Phone;
            default:
                Log.Error($"No icon for device type {(int)device}: the phone icon is shown. Add one to {nameof(PlayerDeviceSprite)}.");
                return Phone;
        }
    }
}
