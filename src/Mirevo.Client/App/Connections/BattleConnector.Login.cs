namespace Mirevo.Client.App;

public partial class BattleConnector
{
    const float LoginTimeOut = 5;

    /// <summary>The player may play or watch a match, or go on with the one that is on the screen.</summary>
    public static readonly Signal<CSRspPvpLogin> Entered = new();

    /// <inheritdoc cref="Entered"/>
    public static readonly Signal<CSRspObserveLogin> Watched = new();

    /// <summary>There is no way into the match any more: the lobby opens.</summary>
    public static readonly Signal GivenUp = new();

    /// <summary>The match with this id is over, or nobody else can watch it.</summary>
    public static readonly Signal<ulong> WatchRefused = new();

    /// <summary>Handles the answer to whether to go on with a match that can't be entered.</summary>
    Action<ButtonType>? _decision;

    /// <summary>
    /// Logs in to a match that isn't on the screen yet. If nobody answers, the player decides whether to go on, and until then nothing is
    /// tried.
    /// </summary>
    /// <param name="answered">Gets null if there was no answer.</param>
    /// <param name="givenUp">The player has had enough: the match is forgotten, and the lobby is open.</param>
    public void Enter(BattleLoginParam match, CSTcpMsg.Callback? answered = null, Action? givenUp = null)
    {
        LoginParam = match;
        Login(answer =>
        {
            answered?.Invoke(answer);
            if (answer != null || LoginParam != match || !OnlineState.InLobby)
                return;
            Curtain.Open();
            UIPopupDialog.OpenYesNo(Localization.GetText("Common_Prompt"), Localization.GetText("NetExp_0"), _decision = Decide);
        });

        void Decide(ButtonType button)
        {
            if (button == ButtonType.Yes)
                Enter(match, answered, givenUp);
            if (button != ButtonType.No)
                return;
            Forget();
            GivenUp.Invoke();
            givenUp?.Invoke();
        }
    }

    /// <summary>Leaves the running battle and stops reconnecting to it.</summary>
    public void LeaveBattle2State(RESULT errCode, bool bShowedTips = false)
    {
        Forget();
        if (OnlineState.InMatchEnd)
            return;
        GivenUp.Invoke();
        if (!bShowedTips && errCode is not (RESULT.ApkversionNotMatch or RESULT.PvpResourceversionNotMatch))
            UIPopupTips.Show(GameUtil.GetErrorCodeMsg("PvpLogin_", (uint)errCode));
    }

    /// <summary>Lets a spectator into the chat of the match, through the lobby.</summary>
    public void ChatServerLogin(uint pvpSvrID, ulong pvpID) =>
        Hall.Ask(new CSReqObserveChatLogin { PvpSvrId = pvpSvrID, PvpId = pvpID }, quiet: true);

    void Forget()
    {
        State = ConnectionState.Offline;
        LoginParam = null;
        Disconnect();
    }

    void DoLogin(CSTcpMsg.Callback? callback)
    {
        Disconnect();
        Network.WaitConnectResult(connected =>
        {
            if (!connected)
            {
                ReportFail();
                State = ConnectionState.Offline;
                EndLogin(null, callback);
                return;
            }
            ReportSuccess();
            var request = LoginParam is { TagWatch: true }
                ? new CSTcpMsg(CSMsgID.ReqObserveLogin, BuildWatchLogin(LoginParam))
                : new CSTcpMsg(CSMsgID.ReqPvpLogin, BuildLogin());
            Network.SendNow(request, msg => EndLogin(msg, callback), LoginTimeOut, autoDiscernError: false);
        });
    }

    CSReqPvpLogin BuildLogin() => new()
    {
        Id = SelfPlayerInfo.UserId ?? "",
        DeviceId = Utility.DeviceUniqueId,
        PvpId = LoginParam?.BattleId ?? 0,
        GameId = (int)(LoginParam?.BattleId ?? 0),
        VersionCode = (uint)AppUtil.GetVersionCode(),
        ApkVersion = AppUtil.GetAppVersion(),
        PvpResourceVersion = ServerDataConfigMgr.ReadCfgVer(),
        GamelibVersion = MVClientExporterModule.ClientVertion(),
    };

    static CSReqObserveLogin BuildWatchLogin(BattleLoginParam match) => new()
    {
        PvpId = match.BattleId,
        PlayerId = SelfPlayerInfo.UserId ?? "",
        ApkVersion = AppUtil.GetAppVersion(),
        PvpResourceVersion = ServerDataConfigMgr.ReadCfgVer(),
        ChanelType = (CHANELTYPE)PlatformBridge.Instance.CurrentChannelId,
        Level = (uint)SelfPlayerInfo.PlayerInfo.Level,
        PlatformType = (PLATFORMTYPE)Utility.CurDeviceType,
        GamelibVersion = MVClientExporterModule.ClientVertion(),
        OpenId = PlatformBridge.Instance.AuthInfoDict.GetValueOrDefault("openid", ""),
    };

    void EndLogin(CSTcpMsg? msg, CSTcpMsg.Callback? callback)
    {
        // Without the session key nothing else on this link could be decrypted, so treat it as no answer.
        if (msg is { Rsp.ErrCode: RESULT.Success }
            && (msg.Rsp.PvpLogin?.TcpKey ?? msg.Rsp.ObserveLogin?.TcpKey)?.Length != CsMsgCryptor.KeyLength)
            msg = null;
        if (msg == null)
        {
            State = ConnectionState.Offline;
            Disconnect();
        }
        else if (LoginParam is { TagWatch: true } match)
            HandleWatchLoginRsp(msg.Rsp, match.BattleId);
        else
            HandleLoginRsp(msg.Rsp);
        callback?.Invoke(msg);
    }

    void HandleLoginRsp(CSRspBody rsp)
    {
        switch (rsp.ErrCode)
        {
            case RESULT.Success:
                Succeed();
                Network.CryptKey = rsp.PvpLogin.TcpKey.ToByteArray();
                Entered.Invoke(rsp.PvpLogin);
                return;
            case RESULT.PvpResourceversionNotMatch:
                UIPopupDialog.Open2(Localization.GetText("Common_Prompt"),
                    Localization.GetText("MatchFail_NeedUpdate"), null, null, button =>
                    {
                        if (button == ButtonType.Yes)
                            OnlineState.ProcessLogout(false, false, false, false);
                    });
                break;
            case RESULT.IllegalGamelibVersion or RESULT.GamelibVersionDifferent:
                ShowConfigError("Config error, please restart the game!");
                break;
        }
        LeaveBattle2State(rsp.ErrCode);
    }

    void HandleWatchLoginRsp(CSRspBody rsp, ulong battleId)
    {
        if (rsp.ErrCode == RESULT.Success)
        {
            Succeed();
            ChatServerLogin(rsp.ObserveLogin.PvpSvrId, rsp.ObserveLogin.PvpId);
            Network.CryptKey = rsp.ObserveLogin.TcpKey.ToByteArray();
            Watched.Invoke(rsp.ObserveLogin);
            return;
        }
        if (rsp.ErrCode is RESULT.Fail or RESULT.PvpTimeIsTooLong or RESULT.PvpNotExist)
            WatchRefused.Invoke(battleId);
        var tip = rsp.ErrCode switch
        {
            RESULT.ObserveCountIsMax => "Spectator_6",
            RESULT.PvpTimeIsTooLong => "Spectator_7",
            RESULT.PvpNotExist => "Spectator_8",
            _ => null,
        };
        if (tip != null)
            UIPopupTips.Show(Localization.GetText(tip));
        else if (rsp.ErrCode == RESULT.IllegalGamelibVersion)
            ShowConfigError("Config error, please restart the game!   ILLEGAL_GAMELIB_VERSION ");
        else if (rsp.ErrCode == RESULT.GamelibVersionDifferent)
            ShowConfigError("Config error, please restart the game! GAMELIB_VERSION_DIFFERENT ");
        LeaveBattle2State(rsp.ErrCode, bShowedTips: tip != null);
    }

    void Succeed()
    {
        State = ConnectionState.Online;
        _retries.Count = 0;
        _retries.LastTime = 0;
    }

    static void ShowConfigError(string fallback) =>
        UIPopupTips.Show(Localization.GetText("BattleCfgError") is { Length: > 0 } text ? text : fallback);
}
