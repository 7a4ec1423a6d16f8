namespace Mirevo.Client.App;

/// <summary>The melee, which is only open for some days of a week.</summary>
public partial class SelfPlayerInfo
{
    /// <summary>This edition has melees, and one is open.</summary>
    public static bool HasMelee =>
        (ModelFuncConfig.GetModelFuncOpen(ModelFuncType.Mode) || !GlobalConfig.Instance.IsContainsMode(PVPMODE.Melee))
        && CfgDataMgr.Instance.GetMeleeData(WeekIdx) != null && GetMeleeIsOpen();

    public static bool GetMeleeIsOpen() => Util.GetSvrUtcTime() is var now && MeleeBeginWeekDay < now && now < MeleeEndWeekDay;
}
