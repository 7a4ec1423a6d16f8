namespace Mirevo.Client.App;

public partial class HallConnector
{
    const float LoginTimeOut = 15;
    /// <summary>Lets testers log in as another account or device: the id in the first line, the device in the second.</summary>
    const string ForcedAccountFile = "mirevo_forceaccount.txt";
    /// <summary>The second line sets another device. The first one is a server address, see <see cref="DebugConfig"/>.</summary>
    const string ServerFile = "mirevo_svrurl.txt";

    void SendLoginMsg(CSTcpMsg.Callback callback)
    {
        if (OrskParam.IsOrskChannel && OrskParam.OpenId == "")
        {
            // The platform has to log in first; it then restarts this login.
            LoginState.RemoveDoLoginTask();
            return;
        }
        var request = BuildLogin();
        Network.SendNow(new CSTcpMsg(CSMsgID.ReqLogin, request), callback, LoginTimeOut, autoDiscernError: false);
        PlatformBridge.Instance.MarkAuthInfoUsed();
    }

    CSReqLogin BuildLogin()
    {
        var platform = PlatformBridge.Instance;
        var country = platform.GetCountryCode();
        var request = new CSReqLogin
        {
            DeviceId = DebugConfig.DeviceId ?? Utility.DeviceUniqueId,
            SessionId = LoginSessionId,
            ChannelUserId = AuthId,
            PlatformType = (PLATFORMTYPE)Utility.CurDeviceType,
            OsVersion = $"{Device.System} {Device.SystemVersion}",
            DeviceType = Device.Model,
            NetType = (NETTYPE)Retries.Device,
            SvSdkDeviceId = platform.GetDeviceID(),
            ChannelId = platform.GetChannelID(),
            PackageId = platform.GetPackageId(),
            ApkVersion = AppUtil.GetAppVersion(),
            Resolution = platform.GetResolution(),
            ChannelType = (CHANELTYPE)platform.CurrentChannelId,
            PvpResourceVersion = ServerDataConfigMgr.ReadCfgVer(),
            PayChannel = (CHANELTYPE)platform.GetPayChannelId(),
            Country = country,
            Language = SystemLanguage.Current.ToString(),
            LaunchType = TakeLaunchType(),
            Ip = platform.GetLocationIp(),
            FengkongDeviceId = platform.GetSMDeviceID(),
            GameLanguage = Localization.CurrentLanguage,
            AdvertisingId = platform.AuthInfoDict.GetValueOrDefault("", ""),
        };
        request.AuthSDKCode.Add(platform.AuthInfoDict);
        ReadTestFiles(request);
        GlobalConfig.Instance.UpdateRoleVoiceNameAppend();
        SubscribePush(country);
        return request;
    }

    static void ReadTestFiles(CSReqLogin request)
    {
        try
        {
            if (Utility.SearchPersistentLines(ForcedAccountFile) is [var id, var device, ..])
                (request.Id, request.DeviceId) = (id, device);
            if (Utility.SearchPersistentLines(ServerFile) is [_, var other, ..] && other.Trim() is { Length: > 0 } named)
                request.DeviceId = named;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            LogHandler.Instance.AddException(exception);
        }
    }

    static void SubscribePush(string country)
    {
        PlatformBridge.Instance.RegisterPushSubscribe(country);
        PlatformBridge.Instance.RegisterPushSubscribe(CfgDataMgr.Instance.GetCountryDataByCountry(country)?.Continent ?? "Tibbocove");
    }

    /// <summary>Reports how the program was started, but only in the first login.</summary>
    static LAUNCHTYPE TakeLaunchType()
    {
        if (string.IsNullOrEmpty(OrskParam.LaunchFrom) || !OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_DoublePlatformPrivilege))
            return LAUNCHTYPE.LaunchGame;
        var source = OrskParam.LaunchFrom;
        OrskParam.LaunchFrom = null;
        return source switch
        {
            "prl_gamecenter" => LAUNCHTYPE.LaunchParlo,
            "CR_GameCenter" => LAUNCHTYPE.LaunchChirra,
            _ => LAUNCHTYPE.LaunchGame,
        };
    }

    /// <summary>Returns false if handling the answer failed, which then counts as no answer.</summary>
    bool HandleLoginRsp(CSTcpMsg msg)
    {
        ClearSession();
        if (msg.Rsp.ErrCode != RESULT.Success)
        {
            HandleRefusal(msg.Rsp);
            return true;
        }
        try
        {
            TakeLogin(msg.Rsp);
            return true;
        }
        catch (Exception exception)
        {
            // After half a login the player would be stuck on the login screen.
            LogHandler.Instance.AddException(exception);
            Disconnect(0);
            State = ConnectionState.Offline;
            UIPopupTips.Show(Localization.GetText("Login_32") + GameUtil.GetErrorCodeMsg((uint)RESULT.Fail));
            return false;
        }
    }

    void TakeLogin(CSRspBody rsp)
    {
        var login = rsp.Login;
        var platform = PlatformBridge.Instance;
        foreach (var text in login.SysMsgs)
            if (!kerropMsgList.Contains(text))
                kerropMsgList.Add(text);
        platform.LastLoginChannelId = platform.CurrentChannelId;
        UIPopupLoginNotice.DestroyInstance();
        UIPopupRules.DestroyInstance();
        UIScreenLock.Reset(); // the answers that would open them may be lost
        loginWaitType = LoginWaitType.None;
        platform.AccountAutoLogin = true;
        LoginSessionId = login.SessionId;
        if (login.MapLoginDatas.GetValueOrDefault("id", "") is { Length: > 0 } id)
            AuthId = id;

        SelfPlayerInfo.Login(login);

        _retries.Count = 0;
        State = ConnectionState.Online;
    }

    void HandleRefusal(CSRspBody rsp)
    {
        var code = rsp.ErrCode;
        State = ConnectionState.Offline;
        if (code != RESULT.MultiPlayer)
            Disconnect(0);
        switch (code)
        {
            case RESULT.ServerStop:
            case RESULT.SvWhiteListAuthenticFail:
                ShowNotices(rsp);
                break;
            case RESULT.ServerClosing:
                UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)code));
                // Online there are attempts anyway, see TryAgain.
                if (!OnlineState.IsInstanceActive)
                    Scheduler.Instance.AddSingleTask(LoginAgain, (float)_retries.GrowingPause);
                break;
            case RESULT.WaitCountLimit:
                OnlineState.ProcessLogout(false, true, false, false);
                TellAfterLogout(() => UIPopupDialog.Open1(Localization.GetText("Login_52"), GameUtil.GetErrorCodeMsg((uint)code), null, null));
                break;
            case RESULT.AccountFrozed:
            case RESULT.DevFrozed:
            case RESULT.GrowupDefendFrozed:
                if (OnlineState.IsInstanceActive)
                    OnlineState.ProcessLogout(false, true, false, false);
                TellAfterLogout(() => ShowNotices(rsp));
                break;
            case RESULT.CloseRegister:
                OnlineState.ProcessLogout(true, true, false, false);
                TellAfterLogout(static () => UIPopupTips.Show(Localization.GetText("Login_57")));
                break;
            case RESULT.MultiPlayer when rsp.Login?.MultiPlayers is { Count: > 0 } roles:
                UIHallRoleMergeSelect.ShowRoles(roles);
                break;
            case RESULT.MultiPlayer:
                OnlineState.ProcessLogout(true, true, false, false);
                break;
            default:
                OnlineState.ProcessLogout(code == RESULT.AuthenticFail, true, false, false);
                TellAfterLogout(() => UIPopupTips.Show(Localization.GetText("Login_32") + GameUtil.GetErrorCodeMsg((uint)code)));
                break;
        }
    }

    void LoginAgain()
    {
        if (LoginState.IsInstanceActive)
            Login();
    }

    static void ShowNotices(CSRspBody rsp) => UIPopupLoginNotice.Show(rsp.Login?.Notice?.Data ?? [], bQuit: true, rsp.ErrCode);
}
