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
        WeekNtfDlg.Invoke(msg.Ntf);
    }

    [CsTcpMsgCallback(CSMsgID.NtfReload)]
    void NtfChatReload(CSTcpMsg msg)
    {
        if (msg.Ntf?.Reload is not { } reload)
            return;
        EnableNewPlayerMode = reload.EnableNewPlayerMode;
        OnReloadNtfDlg.Invoke(reload);
    }

    [CsTcpMsgCallback(CSMsgID.NtfWeekIndex)]
    void NtfWeekIdx(CSTcpMsg msg)
    {
        if (msg.Ntf?.WeekIndex is not { } week)
            return;
        if (WeekIdx != week.WeekIndex)
            (_meleeProgress, MeleeIsAlreadyGet) = (0, false);
        WeekIdx = (int)week.WeekIndex;
        WeekIndexNtfDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRefreshMelee)]
    void NtfRefresh_Melee(CSTcpMsg msg)
    {
        if (msg.Ntf?.RefreshMelee?.Melee is { } melee)
            TakeMeleeTimes(melee);
    }

    [CsTcpMsgCallback(CSMsgID.NtfPlayerExpChanged)]
    void NtfPlayExpChange(CSTcpMsg msg)
    {
        if (msg.Ntf?.ExpChanged is not { } change)
            return;
        PlayerInfo.CurExp = change.Exp;
        PlayerInfo.Level = change.Level;
    }

    [CsTcpMsgCallback(CSMsgID.NtfPrivilege)]
    void NtfChannelVip(CSTcpMsg msg)
    {
        if (msg.Ntf?.Privilege is not { } privilege || !OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_DoublePlatformPrivilege))
            return;
        (PlayerInfo.ChannelVipType, PlayerInfo.LaunchType) = (privilege.ChannelVipType, privilege.LaunchType);
        UpdateOrskPrivilegeCallback.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfFirstPay)]
    void NtfFristPay(CSTcpMsg msg) => FirstRechargeFlag = true;

    [CsTcpMsgCallback(CSMsgID.NtfPelnoCommentAwardReset)]
    void _NtfPelnoCommentAwardReset(CSTcpMsg msg)
    {
        if (msg.Ntf?.PelnoAwardReset != null)
            _isGetReviewAward = false;
    }

    [CsTcpMsgCallback(CSMsgID.RspPelnoCommentAward)]
    void _GetPelnoAward(CSTcpMsg msg)
    {
        if (msg.Rsp?.GetPelnoCommentAward != null)
            _isGetReviewAward = true;
    }

    static void TakeMeleeTimes(CSDTMelee melee) =>
        (MeleeBeginWeekDay, MeleeEndWeekDay) = ((int)melee.MeleeBeginTime, (int)melee.MeleeEndTime);
}
