namespace Mirevo.Client.App;

/// <summary>Requests that change the player, and checks used by several features.</summary>
public partial class SelfPlayerInfo
{
    const string TokenKey = "___FCM_Token__";

    public static readonly Signal FriendInvisibleChgDlg = new();

    /// <summary>Raised for a new level, but not at the login.</summary>
    public static readonly Signal<uint> PlayerLevelChangeCallback = new();

    /// <summary>How much money one diamond is worth.</summary>
    public static float DiamondCoefficient { get; private set; } = 1;

    /// <summary>The battle pass pays out diamonds as money.</summary>
    public static bool DiamondCovertMoney { get; private set; }

    /// <summary>The server doesn't match desktop players with phone players.</summary>
    public static bool TagPCMobileInterflow { get; set; }

    /// <summary>Friends see the player as offline.</summary>
    public static bool FriendInvisible
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            FriendInvisibleChgDlg.Invoke();
        }
    } = true;

    public static bool IsShowReviewBanner => GlobalConfig.Instance.GetChannelConfig() is { IsShowReviewBanner: true } && !_isGetReviewAward;

    public static void ReqChangePicFrame(uint picFrameId, Action<CSTcpMsg>? callback) { }

    public static void RspChangePicFrame(CSTcpMsg msg) { }

    public static void ReqSetFriendInvisible(bool bInvisible, CSTcpMsg.Callback? callback)
    {
        var request = new CSReqSetFriendInvisible { Invisible = bInvisible ? FRIENDINVISIBLE.True : FRIENDINVISIBLE.False };
        Hall.Ask(request, (CSRspSetFriendInvisible set) =>
        {
            FriendInvisible = set.Invisible == FRIENDINVISIBLE.True;
            UIPopupTips.Show(Localization.GetText(FriendInvisible ? "Friend_InvisibleOpen" : "Friend_InvisibleClose"));
        }, ended: callback); // also after a refusal: the switch shows the wish already
    }

    /// <summary>Sends the push token to the server if it has changed.</summary>
    public static void CheckSendFCMToken()
    {
        if (PlatformBridge.Instance.FCMPushToken is { Length: > 0 } token && token != Prefs.GetText(TokenKey))
            ReqSendFCMToken(null);
    }

    public static void ReqSendFCMToken(Action? action)
    {
        var token = PlatformBridge.Instance.FCMPushToken;
        Hall.Ask(new CSReqSetFCMToken { Token = token }, () =>
        {
            Prefs.SetText(TokenKey, token);
            Prefs.Save();
            action?.Invoke();
        }, quiet: true);
    }

    /// <summary>Chooses one of several players of the account.</summary>
    public static void ReqChooseRole(string userId, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqChoosePlayer { PlayerId = userId }, ended: callback);

    public static void ReqGetReviewAward() =>
        Hall.Ask(new CSReqGetPelnoCommentAward(), quiet: true);

    public static bool CheckCup(int limitCup) => PlayerInfo.Cup >= limitCup;

    /// <summary>True once for each account and key.</summary>
    public static bool CheckFirstTrigger(string key)
    {
        var name = PlayerInfo.UserId + key;
        if (Prefs.Has(name))
            return false;
        Prefs.SetInt(name, 1);
        Prefs.Save();
        return true;
    }

    internal static void NotifyLevelChange(uint level) => PlayerLevelChangeCallback.Invoke(level);
}
