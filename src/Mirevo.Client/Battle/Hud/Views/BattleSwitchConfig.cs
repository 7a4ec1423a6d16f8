namespace Mirevo.Client.Battle;

/// <summary>Places on the battle screen where only one panel is shown at a time.</summary>
public static class BattleSwitchConfig
{
    public static readonly string LeftTipArea = "LeftTipArea", RightTipArea = "RightTipArea",
        CenterArea = "CenterArea", RightBottomTipArea = "RightBottomTipArea";
}
