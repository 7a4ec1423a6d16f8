namespace Mirevo.Client.Economy;

/// <summary>Lets a new account continue with a player from the publisher's platform.</summary>
public class CLoginBindHXPlayer : CActivity
{
    const string ErrorKey = "DataInheritance_Error_WindowContent_";

    /// <summary>Whether the server offers this.</summary>
    public bool ntfBindHxPlayer;

    /// <summary>The player already linked to the account; empty for none.</summary>
    public string bindHxPlayerId = "";

    public bool openBindOssPlayer;

    /// <summary>Results of the last search.</summary>
    public readonly List<HxPlayerInfo> listPlayer = [];

    public override int ATType => ActivityType.LoginBindHXPlayer;
    public override int Kind => ActivityKind.INVISiBLE;
    public override bool IsShow => ntfBindHxPlayer && bindHxPlayerId == "";
    public override bool IsShow2 => openBindOssPlayer && bindHxPlayerId == "";

    public override void Login(CSRspLogin rsp)
    {
        if (rsp.Extra != null)
            (ntfBindHxPlayer, bindHxPlayerId, openBindOssPlayer) =
                (rsp.Extra.NtfBindHxPlayer, rsp.Extra.BindHxPlayerId, rsp.OpenBindOssPlayer);
    }

    public void OnReqGetHXPlayer(string hxPlayerId, string voravuduInviteCode)
    {
        if (hxPlayerId == "" || voravuduInviteCode == "")
            Tell(hxPlayerId == "" ? RESULT.HxPlayerNotFind : RESULT.HxPlayerInviteErr);
        else
            Hall.Ask<CSRspGetHxPlayer>(new CSReqGetHxPlayer { HxPlayerId = hxPlayerId, VoravuduInviteCode = voravuduInviteCode },
                OnRspGetHXPlayer);
    }

    /// <param name="isHxPlayer">True for the platform's player, false for the account's own.</param>
    public void OnReqChooseHXPlayer(bool isHxPlayer) =>
        Hall.Ask(new CSReqChooseHxPlayer { IsHxPlayer = isHxPlayer }, OnRspChooseHXPlayer, refused: static reply => Tell(reply.ErrCode));

    void OnRspGetHXPlayer(CSRspGetHxPlayer found)
    {
        listPlayer.Clear();
        listPlayer.AddRange(found.Players);
        ActivityManager.Instance.UpdateGetHxPlayer(true);
    }

    /// <summary>Logs in again with the chosen player.</summary>
    static void OnRspChooseHXPlayer()
    {
        ActivityManager.Instance.UpdateChooseHXPlayer();
        LoginState.NeedDoLogin = true;
        OnlineState.ProcessLogout(platformLogout: false, needForceToLogoutState: true, needSdkLogout: false, autoRelogin: false);
    }

    static void Tell(RESULT result) => UIPopupTips.Show(result is >= RESULT.HxPlayerNotFind and <= RESULT.HxPlayerHaveBind
        ? Localization.GetText(ErrorKey + (int)result)
        : GameUtil.GetErrorCodeMsg((uint)result));
}
