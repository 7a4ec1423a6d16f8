namespace Mirevo.Client.Economy;

/// <summary>A gift for every day on which the player comes, and the day's almanac.</summary>
public partial class CSignIn : CActivity
{
    readonly PbResListHolder<DaySignAwardInfo, DaySignAward> _signInAwardInfo = new("Config/resbin/DaySignAwardInfo.bin");
    readonly PbResListHolder<MonthShareAwardInfo, MonthShareAward> _monthShareAwardInfo = new("Config/resbin/MonthShareAwardInfo.bin");

    /// <summary>What the server knows of this month.</summary>
    public CSDTSignData? SignInData { get; private set; }

    /// <summary>Gifts for the number of almanacs shared in a month.</summary>
    public IReadOnlyList<MonthShareAward> listMonthShareAwardData => _monthShareAwardInfo.Datas;

    public override int ATType => ActivityType.SignIn;
    public override int Kind => ActivityKind.SINGLE;

    /// <summary>Whether today's gift was collected.</summary>
    public bool IsSignedToday => SignInData is { } data && data.SignList.Any(static sign => DayOf(sign) == Today.Day);

    /// <summary>In the device's time zone, in which the server's days begin, too.</summary>
    public static DateTime Today => Util.GetSvrDateTime();

    /// <summary>The player's record while there are gifts.</summary>
    public static CSDTSignData? GetCSDTSignData() => (ActivityManager.Instance.GetFromAT(ActivityType.SignIn) as CSignIn)?.SignInData;

    /// <summary>Whether today's gift still waits.</summary>
    public static bool CheckIsSignIn() => ActivityManager.Instance.GetFromAT(ActivityType.SignIn) is not CSignIn { IsSignedToday: true };

    /// <summary>The day of the month. The server forgets older months.</summary>
    public static int DayOf(Sign sign) => Util.GetSvrDateTime((long)sign.Day).Day;

    public override bool InitCustom() => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityLogin);

    public override bool InitConfig() =>
        _signInAwardInfo.Datas.Count > 0 && _monthShareAwardInfo.Datas.Count > 0 && _calendarInfo.Datas.Count > 0;

    public override bool OpenUI() => SignInData is { TodayAwardDay: not 0 };

    public override void Login(CSRspLogin rsp)
    {
        Take(rsp.SignData);
        ShareMgr.Instance.Rewarded.Add(CountShare);
    }

    protected override void Dispose(bool disposing) => ShareMgr.Instance.Rewarded.Remove(CountShare);

    public override void OnPassDay(CSNtfPassDayBody ntf)
    {
        Take(ntf.SignData);
        ActivityManager.Instance.UpdateSignInNtfDlg();
    }

    public override bool CheckRedPoint() => !IsSignedToday || listMonthShareAwardData.Any(CanTake);

    public bool CanTake(MonthShareAward gift) =>
        SignInData is { } data && gift.Count <= data.ShareCount && !data.ShareAward.Contains(gift.Count);

    public IReadOnlyList<DaySignAward> GetAllSignInAward() => _signInAwardInfo.Datas;

    /// <param name="day">From 1, in the circle of gifts.</param>
    public DaySignAward? GetDaySignAwardByDayNum(uint day) => GetAllSignInAward().FirstOrDefault(row => row.Day == day);

    public bool GetIsSpecialAward(uint day) => GetDaySignAwardByDayNum(day) is { IsSpecial: true };

    /// <summary>The gifts come in a circle. Returns which one a day of this month has.</summary>
    public uint AwardDayOf(int day)
    {
        var all = GetAllSignInAward().Count;
        var steps = (int)(SignInData?.TodayAwardDay ?? 1) - 1 + day - Today.Day;
        return (uint)((steps % all + all) % all + 1);
    }

    /// <summary>Days until the next great gift; 0 if it is today's, null if there is none.</summary>
    public int? DaysToSpecialAward()
    {
        for (var days = 0; days < GetAllSignInAward().Count; days++)
            if (GetIsSpecialAward(AwardDayOf(Today.Day + days)))
                return days;
        return null;
    }

    public void ReqSignIn()
    {
        if (IsSignedToday)
            UIPopupTips.ShowLocalized("SignIn_Tip_12");
        else
            Hall.Ask(new CSReqDaySign(), (CSRspDaySign gift) =>
            {
                SignInData?.SignList.Add(new Sign { Day = (uint)Util.GetSvrUtcTime(), AwardDay = gift.Day });
                Give(gift.Awards);
                ActivityManager.Instance.UpdateSignInNtfDlg();
                PlatformBridge.Instance.FirebaseLogEvent(FirebaseEventNames.LoginRewards, "1");
            }, refused: static _ => UIPopupTips.ShowLocalized("SignIn_Tip_9"), once: true);
    }

    /// <param name="count">Shares for which the gift is.</param>
    public void ReqMonthAward(uint count) =>
        Hall.Ask(new CSReqShareCountAward { Count = count }, (CSRspShareCountAward gift) =>
        {
            SignInData?.ShareAward.Add(count);
            if (gift.AwardInfo != null)
                Give([gift.AwardInfo]);
            ActivityManager.Instance.UpdateSignInNtfDlg();
        }, refused: static _ => UIPopupTips.ShowLocalized("SignIn_Tip_8"), once: true);

    /// <summary>The server has counted it, too.</summary>
    void CountShare(DailyShareType type)
    {
        if (type != DailyShareType.Calendar || SignInData is not { } data)
            return;
        data.ShareCount++;
        ActivityManager.Instance.UpdateSignInNtfDlg();
    }

    void Take(CSDTSignData? news)
    {
        if (news != null)
            (SignInData, _isUnsaved) = (news.Clone(), false);
    }
}
