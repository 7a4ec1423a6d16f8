namespace Mirevo.Client.Economy;

/// <summary>Before a pass ends, a player without a paid one is reminded once a day of what he could still have.</summary>
public partial class BattlePassportMgr
{
    const string LastReminderKey = "__passport_end_last__", DayFormat = "yyyyMMdd";

    uint _passportEndLimitDays, _passportEndMinLv, _passportEndLvDis, _passportEndLvLine;

    /// <summary>Low levels are cheaper to unlock one part after the other.</summary>
    public BattlePassportType PassportEndRecommond =>
        CurLv < _passportEndLvLine ? BattlePassportType.Advance_Segment : BattlePassportType.Advance;

    public bool IsCanShowPassportEnd => IsValid && !IsCharge && CurLv >= _passportEndMinLv
        && (EndLocalTime - Util.GetSvrDateTime()).TotalDays <= _passportEndLimitDays
        && AccountProfile.GetProfileString(LastReminderKey, "") != Today
        && _allDatas.Sum(row => row.GetUnlockLvs(CurLv)) >= _passportEndLvDis;

    static string Today => Util.GetSvrDateTime().ToString(DayFormat, System.Globalization.CultureInfo.InvariantCulture);

    public static void SetPassportEndShowed() => AccountProfile.SetProfileString(LastReminderKey, Today);

    /// <summary>Awards of reached levels that a paid pass would give, the best first.</summary>
    public List<GoodsData> UpdatePassportEndAwards() => Sorted(Util.AwardMerge(_allDatas.SelectMany(row => row.BaseData.ChargeAwards
        .Select(award => new Award(award) { Count = award.Count * (uint)row.GetUnlockLvs(CurLv) }))
        .Where(award => award.Count > 0).ToList())
        .Select(CreatePassportGoodsData));

    /// <summary>A period without limits of its own has the usual ones.</summary>
    void InitPassportEndData() => (_passportEndLimitDays, _passportEndMinLv, _passportEndLvDis, _passportEndLvLine) =
        CfgDataMgr.Instance.GetPassportPeriodData(Period) is { } period
            ? (period.StartRemindLastDays, period.StartRemindLevel, period.StartRemindLockLevel, period.StartRemindType)
            : (7, 20, 10, 30);
}
