namespace Mirevo.Client.Lobby;

/// <summary>Melee is open for a few days each week, with another rule each time.</summary>
public partial class ModeMgr
{
    string _lastUserId = "";
    bool _isFirstPopupMelee = true;

    /// <param name="isCurweek">Ignored: the server only sends the current week.</param>
    public DateTime GetMeleeBeginTime(bool isCurweek) => DateTime.UnixEpoch.AddSeconds(SelfPlayerInfo.MeleeBeginWeekDay);

    public DateTime GetMeleeEndTime() => DateTime.UnixEpoch.AddSeconds(SelfPlayerInfo.MeleeEndWeekDay);

    /// <summary>Time until the end if it <paramref name="isOpen"/>, else until the beginning.</summary>
    public TimeSpan GetOpenOrCloseTime(bool isOpen) =>
        TimeSpan.FromSeconds((isOpen ? SelfPlayerInfo.MeleeEndWeekDay : SelfPlayerInfo.MeleeBeginWeekDay) - Util.GetSvrUtcTime());

    /// <summary>Time until the end, in the largest unit that fits: "3 days".</summary>
    public string GetTimeStr() => GetTimeStr(true, out var unit) + unit;

    public string GetTimeStr(bool isOpen, out string unitStr)
    {
        var left = GetOpenOrCloseTime(isOpen);
        var (count, unit) = left switch
        {
            { TotalDays: >= 1 } => (left.Days, "Common_Day"),
            { TotalHours: >= 1 } => (left.Hours, "Common_Hour"),
            { TotalMinutes: >= 1 } => (left.Minutes, "Common_Minute"),
            _ => (Math.Max(0, left.Seconds), "Common_Second"),
        };
        unitStr = Localization.GetText(unit);
        return $"{count}";
    }

    public bool CheckMeleeTaskIsFinish() =>
        CfgDataMgr.Instance.GetMeleeData(SelfPlayerInfo.WeekIdx)?.Cond?.Para is [var needed, ..] && SelfPlayerInfo.MeleeProgress >= needed;

    /// <summary>Whether to announce this week's melee, which happens once.</summary>
    public bool CheckIsShowMeleePopup()
    {
        var isNew = _isFirstPopupMelee && SelfPlayerInfo.GetMeleeIsOpen() && CheckModeLvUnlock(PVPMODE.Melee)
            && !AccountProfile.CheckRedPoint($"{SelfPlayerInfo.MeleeEndWeekDay}");
        _isFirstPopupMelee = false;
        return isNew;
    }

    public void SetMeleePopupOpen() => AccountProfile.AddRedPoint($"{SelfPlayerInfo.MeleeEndWeekDay}");

    void OnWeekChange()
    {
        if (!SelfPlayerInfo.GetMeleeIsOpen())
            return;
        SetMeleePopupOpen();
        OnModeChange.Invoke();
    }
}
