namespace Mirevo.Client.App;

/// <summary>Handles the server's notifications about the player.</summary>
public partial class SelfPlayerInfo
{
    static int _meleeProgress;
    static bool _isGetReviewAward = true;

    public static readonly Signal UpdatePassDayCallback = new();
    public static readonly Signal<CSNtfBody> WeekNtfDlg = new();
    public static readonly Signal WeekIndexNtfDlg = new();
    public static readonly Signal<CSNtfReload> OnReloadNtfDlg = new();
    public static readonly Signal UpdateOrskPrivilegeCallback = new();

    /// <summary>The week's progress in the melee mode.</summary>
    public static readonly Signal<int> NtfMeleeDlg = new();

    /// <summary>Whether today's reward for each <c>DailyShareType</c> was collected.</summary>
    public static readonly Dictionary<int, bool> ShareRewardStates = [];

    /// <summary>The hints about rewards for sharing may have changed.</summary>
    public static readonly Signal<bool> UpdateShareRewardTip = new();

    /// <summary>Matches played today.</summary>
    public static uint DailyBattleCnt { get; set; }

    public static int WeekIdx { get; private set; }

    /// <summary>Start and end of the melee week, in seconds of server time.</summary>
    public static int MeleeBeginWeekDay { get; private set; }

    public static int MeleeEndWeekDay { get; private set; }

    public static int MeleeProgress
    {
        get => _meleeProgress;
        set
        {
            if (_meleeProgress == value)
                return;
            _meleeProgress = value;
            NtfMeleeDlg.Invoke(value);
        }
    }

    public static bool MeleeIsAlreadyGet { get; set; }

    public static bool EnableNewPlayerMode { get; private set; } = true;

    /// <summary>The account made its first purchase since the game was started.</summary>
    public static bool FirstRechargeFlag { get; private set; }

    /// <summary>A share of this type can still be rewarded today.</summary>
    public static bool ShareRewardIsGet(int type) => !ShareRewardStates.GetValueOrDefault(type);

    public static void IsRefreshShareTip(bool bRefresh) => UpdateShareRewardTip.Invoke(bRefresh);

    [CsTcpMsgCallback(CSMsgID.NtfPassDay)]
    void NtfPassDay(CSTcpMsg msg)
    {
        DailyBattleCnt = 0;
        PlayerInfo.IsDailyFirstWin = false;
        ShareRewardStates.Clear();
        UpdatePassDayCallback.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassWeek)]
    void NtfPassWeekChg(CSTcpMsg msg)
    {
        if (msg.Ntf?.PassWeek == null)
            return;
        playerProperty.SetProperty(PropertyType.PROPERTY_WEEKCANDYCOUNT, 0);
        playerProperty.SetProperty(PropertyType.PROPERTY_WEEKEXPCOUNT, 0);
        WeekNtfDlg.Invoke(msg.Ntf);
    }

    [CsTcpMsgCallback(CSMsgID.NtfReload)]
    void NtfChatReload(CSNtfReload reload)
    {
        EnableNewPlayerMode = reload.EnableNewPlayerMode;
        OnReloadNtfDlg.Invoke(reload);
    }

    [CsTcpMsgCallback(CSMsgID.NtfWeekIndex)]
    void NtfWeekIdx(CSNtfWeekIndex week)
    {
        if (WeekIdx != week.WeekIndex)
            (_meleeProgress, MeleeIsAlreadyGet) = (0, false);
        WeekIdx = (int)week.WeekIndex;
        WeekIndexNtfDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRefreshMelee)]
    void NtfRefresh_Melee(CSNtfRefreshMelee news)
    {
        if (news.Melee is { } melee)
            TakeMeleeTimes(melee);
    }

    [CsTcpMsgCallback(CSMsgID.NtfPlayerExpChanged)]
    void NtfPlayExpChange(CSNtfPlayerExpChanged change)
    {
        PlayerInfo.CurExp = change.Exp;
        PlayerInfo.Level = change.Level;
    }

    [CsTcpMsgCallback(CSMsgID.NtfPrivilege)]
    void NtfChannelVip(CSNtfPrivilege privilege)
    {
        if (!OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_DoublePlatformPrivilege))
            return;
        (PlayerInfo.ChannelVipType, PlayerInfo.LaunchType) = (privilege.ChannelVipType, privilege.LaunchType);
        UpdateOrskPrivilegeCallback.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfFirstPay)]
    void NtfFristPay(CSTcpMsg msg) => FirstRechargeFlag = true;

    [CsTcpMsgCallback(CSMsgID.NtfPelnoCommentAwardReset)]
    void _NtfPelnoCommentAwardReset(CSNtfPelnoCommentAwardReset news) => _isGetReviewAward = false;

    [CsTcpMsgCallback(CSMsgID.RspPelnoCommentAward)]
    void _GetPelnoAward(CSRspGetPelnoCommentAward news) => _isGetReviewAward = true;

    static void TakeMeleeTimes(CSDTMelee melee) =>
        (MeleeBeginWeekDay, MeleeEndWeekDay) = ((int)melee.MeleeBeginTime, (int)melee.MeleeEndTime);
}
