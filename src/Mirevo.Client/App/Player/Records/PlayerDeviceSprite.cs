namespace Mirevo.Client.App;

public static class PlayerDeviceSprite
{
    const string Phone = "ui_haoyou_shouji";

    /// <summary>Text key of what somebody plays on.</summary>
    public static string GetTextKey(PLATFORMTYPE device) => device switch
    {
        PLATFORMTYPE.Pc => "MainPlayer_OnComputer",
        PLATFORMTYPE.Ps4 => "MainPlayer_OnConsole",
        _ => "MainPlayer_OnPhone",
    };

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
