using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>What client and host tell each other about the player who is logged in.</summary>
public partial class PlatformBridge
{
    const string LastUidKey = "__key__uid_last";
    const string UserTypeKey = "__key_userType_";
    const string RealNameKey = "__key_realName_";

    /// <summary>One bit for each <see cref="UserInfoUploadScene"/> that the host knows about.</summary>
    int _useInfoUploadMask;
    string _accountUid = "";

    /// <summary>Whether the host accepts what the lobby server said about the login.</summary>
    public Action<bool>? TokenCheckDlg { get; set; }

    /// <summary>The answer comes through <see cref="TokenCheckDlg"/>.</summary>
    /// <param name="token">JSON of the lobby server's login data.</param>
    public void SetToken(string token) => HostApi.Do(HostCalls.setToken, CurrentChannelId, token);

    public void RefreshUserId(string? userId) => HostApi.Do(HostCalls.refreshUserId, userId);

    /// <summary>A new level is always news, the rest once for each login at the host.</summary>
    public bool CheckNeedUploadUserInfo(UserInfoUploadScene scene) =>
        scene == UserInfoUploadScene.LevelUp || (_useInfoUploadMask & Bit(scene)) == 0;

    public void SetUserInfo(UserInfoUploadScene scene, UserInfo userInfo)
    {
        _useInfoUploadMask |= Bit(scene);
        userInfo.upload_scene = $"{(int)scene}";
        HostApi.Do(HostCalls.setUserInfo, RecordJson.Write(userInfo));
    }

    /// <summary>The button of some hosts that floats over the game.</summary>
    public void ShowOrHideSuspendBall(bool show) => Try(() => HostApi.Do(HostCalls.showOrHideSuspendBall, show));

    /// <summary>The host has a window of its own for the player's accounts.</summary>
    public bool HasUserCenter() => Try(() => HostApi.Flag(HostCalls.hasUserCenter), false);

    public void ShowUserCenter() => Try(() => HostApi.Do(HostCalls.showUserCenter));

    void OnTokenCheck(string result) => TokenCheckDlg?.Invoke(result == "0");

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

    /// <summary>The player's profile at the messenger that served the login.</summary>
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
