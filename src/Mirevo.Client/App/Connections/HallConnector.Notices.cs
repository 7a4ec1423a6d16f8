using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Handles notifications about the session: play time, kicks, queues and closed features.</summary>
public partial class HallConnector
{
    /// <summary>The player has to prove who it is before playing on.</summary>
    public static readonly Signal IdentityAsked = new();

    /// <summary>A play-time notice waiting to be shown in the lobby.</summary>
    public CSTcpMsg? antiAddictionMsg;

    /// <summary>The server has sent the player's phone number, which may be empty.</summary>
    public static bool HasGetNtfPhoneNumber { get; set; }

    /// <summary>Came during a match, whose end may close it before the player has read it.</summary>
    (string UserId, CSNtfForbidInfo Notice)? _unread;

    /// <summary>Called whenever the lobby is entered.</summary>
    public void ShowUnreadNotice()
    {
        if (_unread is not var (user, notice))
            return;
        _unread = null;
        if (SelfPlayerInfo.IsSelf(user))
            NtfFordidInfo(notice);
    }

    /// <summary>Shows a waiting play-time notice. Called whenever the lobby is entered.</summary>
    public void SetAntiAddiction()
    {
        if (antiAddictionMsg == null || !OnlineState.InLobby)
            return;
        var notices = antiAddictionMsg.Ntf;
        antiAddictionMsg = null;
        if (notices.AARemind is { } remind)
        {
            UIPopupRules.Show(Decode(remind.Title), false, null, Decode(remind.Msg));
            PlatformBridge.Instance.ReportOblin(remind.TraceId);
        }
        else if (notices.AABan is { } ban)
        {
            ProcessLogout(isNeedSDKLogout: true);
            UIPopupRules.Show(Decode(ban.Title), true, () => ProcessLogout(isNeedSDKLogout: true), Decode(ban.Msg));
            PlatformBridge.Instance.ReportOblin(ban.TraceId);
        }
        else if (notices.AAVerify is { } verify)
        {
            IdentityAsked.Invoke();
            PlatformBridge.Instance.CallZQOpenFullScreenWebViewWithJson(Decode(verify.JsonStr));
            PlatformBridge.Instance.ReportOblin(verify.TraceId);
        }
    }

    public void ProcessLogout(bool isNeedSDKLogout)
    {
        PlatformBridge.Instance.AccountAutoLogin = false;
        OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: true, needSdkLogout: isNeedSDKLogout, autoRelogin: false);
    }

    /// <summary>For any other reason the connector just logs in again.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfKickoff)]
    void NtfKickOff(CSTcpMsg msg)
    {
        Disconnect(0);
        switch (msg.Ntf.KickOff?.Reason)
        {
            case REASON.System or REASON.ServerStoping or REASON.Relogin:
                var reason = msg.Ntf.KickOff.Reason;
                ProcessLogout(isNeedSDKLogout: reason == REASON.Relogin);
                TellAfterLogout(
                    () => UIPopupRules.Show(Localization.GetText("Common_Prompt"), false, null,
                        Localization.GetText($"ReasonCode_{(int)reason}")));
                break;
            case REASON.RequestTooFast:
                ProcessLogout(isNeedSDKLogout: false);
                TellAfterLogout(static () => UIPopupTips.Show(Localization.GetText("Reason_8")));
                break;
            case REASON.GrowupDefendFrozen:
                ProcessLogout(isNeedSDKLogout: false);
                TellAfterLogout(UIPopupGrowthGuardian.Open);
                break;
        }
    }

    /// <summary>The logout closes all windows, and waits for the end of a match.</summary>
    static void TellAfterLogout(Action tell)
    {
        Scheduler.Instance.StartRoutine(Wait());

        IEnumerator Wait()
        {
            while (OnlineState.IsLoggingOut)
                yield return null;
            tell();
        }
    }

    [CsTcpMsgCallback(CSMsgID.NtfPlayerWait)]
    void NTFPlayer_wait(CSNtfWait wait)
    {
        if (wait.Count != 0)
            loginWaitType = LoginWaitType.PlayerWait;
        UIPopupRules.Show(Localization.GetText("Login_52"), true, () => ProcessLogout(isNeedSDKLogout: false),
            Localization.GetText("Login_53", [wait.Count]));
    }

    [CsTcpMsgCallback(CSMsgID.NtfForbidInfo)]
    void NtfFordidInfo(CSNtfForbidInfo forbid)
    {
        _unread = OnlineState.InMatch ? (SelfPlayerInfo.UserId, forbid) : null;
        var hasTexts = forbid.Title != "" && forbid.Content != "";
        if (!OrskParam.IsOrskChannel)
        {
            if (hasTexts)
                UIPopupRules.Show(Localization.GetText(forbid.Title), false, () => _unread = null, Localization.GetText(forbid.Content));
        }
        else if (hasTexts)
            UIPopupRules.Show(forbid.Title, false, () => _unread = null, forbid.Content);
        else if (DescribeSwitch(forbid) is { Length: > 0 } text)
            UIPopupRules.Show(Localization.GetText("Common_Prompt"), false, () => _unread = null, text);
    }

    /// <summary>Describes which feature is closed and until when. Empty for a blocked account.</summary>
    static string DescribeSwitch(CSNtfForbidInfo forbid)
    {
        if (forbid.FrozenType != 0 || forbid.SwitchType == 0)
            return "";
        var time = forbid.EndTime == 0
            ? Localization.GetText("SwitchType_Tips_1")
            : Localization.GetText("SwitchType_Tips_2", [Util.GetTimeDateFormat(forbid.EndTime, "yyyy/MM/dd/ HH:mm:ss")]);
        return Localization.GetText($"SwitchType_{(int)forbid.SwitchType}", [time]);
    }

    [CsTcpMsgCallback(CSMsgID.NtfAaRemind)]
    void NtfRemind(CSTcpMsg msg) => Keep(msg, msg.Ntf.AARemind);

    [CsTcpMsgCallback(CSMsgID.NtfAaBan)]
    void NtfBan(CSTcpMsg msg) => Keep(msg, msg.Ntf.AABan);

    [CsTcpMsgCallback(CSMsgID.NtfAaVerify)]
    void NtfVerify(CSTcpMsg msg) => Keep(msg, msg.Ntf.AAVerify);

    void Keep(CSTcpMsg msg, object? record)
    {
        if (record == null)
            return;
        antiAddictionMsg = msg;
        SetAntiAddiction();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPhoneNumber)]
    void SetBindPhoneNum(CSTcpMsg msg)
    {
        HasGetNtfPhoneNumber = true;
        if (msg.Ntf.PhoneNumber is { } number)
            SelfPlayerInfo.PhoneNumber = number.Tel;
    }

    [CsTcpMsgCallback(CSMsgID.NtfSystemGmTime)]
    void _NtfServerTime(CSNtfSystemGmTime time) => Util.SetSvrUtcTime((long)time.Nowtime);

    static string Decode(string text) => Uri.UnescapeDataString(text);
}
