using System.Globalization;

namespace Mirevo.Client.Economy;

/// <summary>Before a pass ends, a player without a paid one is reminded once a day of what he could still have.</summary>
sealed class PassReminder(BattlePassportMgr pass)
{
    const string LastKey = "__passport_end_last__", DayFormat = "yyyyMMdd";

    /// <summary>Low levels are cheaper to unlock one part after the other.</summary>
    public BattlePassportType Recommended =>
        pass.CurLv < Limits.LevelForAll ? BattlePassportType.Advance_Segment : BattlePassportType.Advance;

    public bool IsDue => Limits is var limits && pass is { IsValid: true, IsCharge: false } && pass.CurLv >= limits.Level
        && pass.TimeLeft.TotalDays <= limits.Days && AccountProfile.GetProfileString(LastKey, "") != Today
        && pass.Awards.Rows.Sum(row => row.GetUnlockLvs(pass.CurLv)) >= limits.Awards;

    static string Today => Util.GetSvrDateTime().ToString(DayFormat, CultureInfo.InvariantCulture);

    /// <summary>A period without limits of its own has the usual ones.</summary>
    (uint Days, uint Level, uint Awards, uint LevelForAll) Limits => CfgDataMgr.Instance.GetPassportPeriodData(pass.Period) is { } period
        ? (period.StartRemindLastDays, period.StartRemindLevel, period.StartRemindLockLevel, period.StartRemindType)
        : (7, 20, 10, 30);

    public static void NoteShown() => AccountProfile.SetProfileString(LastKey, Today);
}
