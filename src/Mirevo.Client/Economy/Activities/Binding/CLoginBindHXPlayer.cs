namespace Mirevo.Client.Economy;

/// <summary>Lets a new account continue with a player from the publisher's platform.</summary>
public class CLoginBindHXPlayer : CActivity
{
    const float LongestWait = 5;
    const string ErrorKey = "DataInheritance_Error_WindowContent_";

    /// <summary>Whether the server offers this.</summary>
    public bool ntfBindHxPlayer;

    /// <summary>The player already linked to the account; empty for none.</summary>
    public string bindHxPlayerId = "";

    public bool openBindOssPlayer;

    /// <summary>Results of the last search.</summary>
    public readonly List<HxPlayerInfo> listPlayer = [];

    public override int ATType => ActivityType.LoginBindHXPlayer;
    public override bool IsShow => ntfBindHxPlayer && bindHxPlayerId == "";
    public override bool IsShow2 => openBindOssPlayer && bindHxPlayerId == "";

    public override void Login(CSRspLogin rsp)
    {
        if (rsp.Extra != null)
            (ntfBindHxPlayer, bindHxPlayerId, openBindOssPlayer) = (rsp.Extra.NtfBindHxPlayer, rsp.Extra.BindHxPlayerId, rsp.OpenBindOssPlayer);
    }

    public void OnReqGetHXPlayer(string hxPlayerId, string voravuduInviteCode)
    {
        if (hxPlayerId == "" || voravuduInviteCode == "")
            Tell(hxPlayerId == "" ? RESULT.HxPlayerNotFind : RESULT.HxPlayerInviteErr);
        else
            Ask(CSMsgID.ReqGetHxPlayer, new CSReqGetHxPlayer { HxPlayerId = hxPlayerId, VoravuduInviteCode = voravuduInviteCode }, OnRspGetHXPlayer);
    }

    /// <param name="isHxPlayer">True for the platform's player, false for the account's own.</param>
    public void OnReqChooseHXPlayer(bool isHxPlayer) =>
        Ask(CSMsgID.ReqChooseHxPlayer, new CSReqChooseHxPlayer { IsHxPlayer = isHxPlayer }, OnRspChooseHXPlayer);

    void OnRspGetHXPlayer(CSRspBody rsp)
    {
        if (rsp.ErrCode != RESULT.Success)
        {
            UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)rsp.ErrCode));
            return;
        }
        listPlayer.Clear();
        listPlayer.AddRange(rsp.GetHxPlayer?.Players ?? []);
        ActivityManager.Instance.UpdateGetHxPlayer(true);
    }

    /// <summary>Logs in again with the chosen player.</summary>
    static void OnRspChooseHXPlayer(CSRspBody rsp)
    {
        if (rsp.ErrCode != RESULT.Success)
        {
            Tell(rsp.ErrCode);
            return;
        }
        ActivityManager.Instance.UpdateChooseHXPlayer();
        LoginState.NeedDoLogin = true;
        OnlineState.ProcessLogout(platformLogout: false, needForceToLogoutState: true, needSdkLogout: false, autoRelogin: false);
    }

    static void Ask(CSMsgID id, Google.Protobuf.IMessage request, Action<CSRspBody> answered)
    {
        UIScreenLock.Add(id, LongestWait, true);
        HallConnector.SendMsg(new CSTcpMsg(id, request), msg =>
        {
            UIScreenLock.Remove(id);
            if (msg?.Rsp is { } rsp)
                answered(rsp);
            else
                Log.Error($"{id} was not answered.");
        });
    }

    static void Tell(RESULT result) => UIPopupTips.Show(result is >= RESULT.HxPlayerNotFind and <= RESULT.HxPlayerHaveBind
        ? Localization.GetText(ErrorKey + (int)result)
        : GameUtil.GetErrorCodeMsg((uint)result));
}
