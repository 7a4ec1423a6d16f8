namespace Mirevo.Client.App;

/// <summary>Exchanges information about the logged-in player with the host.</summary>
public partial class PlatformBridge
{
    const string LastUidKey = "__key__uid_last";
    const string UserTypeKey = "__key_userType_";
    const string RealNameKey = "__key_realName_";

    /// <summary>One bit for each <see cref="UserInfoUploadScene"/> already reported.</summary>
    int _useInfoUploadMask;
    string _accountUid = "";

    /// <summary>Called with the host's verdict on the lobby server's token.</summary>
    public readonly Signal<bool> TokenCheckDlg = new();

    /// <summary>The answer comes through <see cref="TokenCheckDlg"/>.</summary>
    /// <param name="token">JSON of the lobby server's login data.</param>
    public void SetToken(string token) => HostApi.Do(HostCalls.setToken, CurrentChannelId, token);

    public void RefreshUserId(string? userId) => HostApi.Do(HostCalls.refreshUserId, userId);

    /// <summary>A new level is always reported, everything else once per login.</summary>
    public bool CheckNeedUploadUserInfo(UserInfoUploadScene scene) =>
        scene == UserInfoUploadScene.LevelUp || (_useInfoUploadMask & Bit(scene)) == 0;

    public void SetUserInfo(UserInfoUploadScene scene, UserInfo userInfo)
    {
        _useInfoUploadMask |= Bit(scene);
        userInfo.upload_scene = $"{(int)scene}";
        HostApi.Do(HostCalls.setUserInfo, RecordJson.Write(userInfo));
    }

    /// <summary>Some hosts show a floating button over the game.</summary>
    public void ShowOrHideSuspendBall(bool show) => Try(() => HostApi.Do(HostCalls.showOrHideSuspendBall, show));

    /// <summary>The host has its own window for accounts.</summary>
    public bool HasUserCenter() => Try(() => HostApi.Flag(HostCalls.hasUserCenter), false);

    public void ShowUserCenter() => Try(() => HostApi.Do(HostCalls.showUserCenter));

    void OnTokenCheck(string result) => TokenCheckDlg.Invoke(result == "0");

    void OnSetToken(string text)
    {
        var account = ParaseAuthParam(text);
        if (!account.TryGetValue("uid", out var uid))
            return;
        _accountUid = uid;
        Prefs.SetText(LastUidKey, uid);
        if (account.TryGetValue("userType", out var userType))
            Prefs.SetText(UserTypeKey + uid, userType);
        if (account.TryGetValue("realName", out var realName))
            Prefs.SetText(RealNameKey + uid, realName);
        Prefs.Save();
    }

    /// <summary>The player's profile on the messenger used to log in.</summary>
    void onRelationNotify(string text)
    {
        var profile = ParaseAuthParam(text);
        var own = SelfPlayerInfo.OwnParloOrCRInfo;
        own.ResetInfo();
        if (profile.Count == 0)
            return;
        own.openId = profile.GetValueOrDefault("openId", "");
        own.nickName = profile.GetValueOrDefault("nickName", "");
        own.headIconUrlLarge = profile.GetValueOrDefault("pictureLarge", "");
        own.headIconUrlMiddle = profile.GetValueOrDefault("pictureMiddle", "");
        own.headIconUrlSmall = profile.GetValueOrDefault("pictureSmall", "");
        var report = new CSTcpMsg(CSMsgID.ReqReportHeadiconurl, new CSReqReportHeadIconUrl { IconUrl = own.headIconUrlLarge });
        HallConnector.Instance.Network.SendNow(report, null, timeout: 15, autoDiscernError: false);
    }

    static int Bit(UserInfoUploadScene scene) => 1 << (int)scene;
}
