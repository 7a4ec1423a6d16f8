namespace Mirevo.Client.Social;

/// <summary>The way into somebody else's match, and back after an interruption.</summary>
public partial class SpectatorMgr
{
    /// <summary>A match that the player was watching when the connection broke.</summary>
    CSNtfObserveStatus? _preObserver;

    /// <summary>The player was watching a match that is still running.</summary>
    public bool HasCurrentSpectator => _preObserver != null;

    /// <param name="userId">The player to watch; empty for nobody in particular.</param>
    /// <param name="entrance">Where the player has found the match.</param>
    public void ReqDoSpectator(ulong pvpId, string userId, string entrance)
    {
        if (SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchObserve) && !PlatformBridge.Instance.MustRest())
            Hall.Ask(new CSReqObserve { PvpId = pvpId, PlayerId = userId, Entrance = entrance },
                (CSRspObserve match) => Watch(pvpId, match.TcpAddr, userId), reply => Refuse(reply.ErrCode, pvpId, userId));
    }

    /// <summary>Asks first.</summary>
    /// <inheritdoc cref="ReqDoSpectator"/>
    public void FollowWatch(ulong pvpId, string userId, string userName, string entrance)
    {
        if (pvpId == 0)
            UIPopupTips.ShowLocalized("Spectator_8");
        else
            Offer(Localization.GetText("Spectator_Season12", userName), () => ReqDoSpectator(pvpId, userId, entrance));
    }

    /// <summary>Nobody watches while they look for a match, or leaves a team alone for it.</summary>
    public bool CheckCanSpectator(bool bShowTips)
    {
        var tip = OnlineState.Team switch
        {
            { IsMatching: true } => "Spectator_9",
            { HasTeam: true, MemberIds.Count: > 1 } => "Spectator_10",
            _ => null,
        };
        if (tip != null && bShowTips)
            UIPopupTips.ShowLocalized(tip);
        return tip == null;
    }

    /// <summary>Asks before a match is watched.</summary>
    public void Offer(string question, Action watch) =>
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), question, Localization.GetText("Spectator_0"),
            Localization.GetText("Common_Cancel"), button =>
            {
                if (button == ButtonType.Button1 && CheckCanSpectator(bShowTips: true))
                    watch();
            });

    /// <summary>Goes on watching, or tells the server that the player doesn't want to.</summary>
    /// <param name="callback">Called when the server of the match has answered, with whether it let the player in.</param>
    public void DoRespectatorLast(bool quit, Action<bool>? callback = null)
    {
        if (_preObserver is not { } match)
            return;
        if (quit)
        {
            _preObserver = null;
            Hall.Ask(new CSReqQuitObserve { PvpId = match.PvpId }, quiet: true);
        }
        else
            Watch(match.PvpId, match.TcpAddr, match.PlayerId, callback);
    }

    [CsTcpMsgCallback(CSMsgID.NtfObserveStatus)]
    void NtfSpectatorStatus(CSNtfObserveStatus match)
    {
        if (!OnlineState.InMatch)
            _preObserver = match;
    }

    void Watch(ulong pvpId, string address, string userId, Action<bool>? callback = null)
    {
        SelfPlayerInfo.WatchUserId = userId; // the match opens at this player's board
        BattleConnector.Instance.Enter(new BattleLoginParam { BattleId = pvpId, SvrAddr = address, TagWatch = true }, msg =>
        {
            var isIn = msg?.Rsp.ErrCode == RESULT.Success;
            if (isIn)
                SelfPlayerInfo.PlayerInfo.Status = PLAYERSTATUS.Observe;
            else if (msg != null) // without an answer the player may try again
                SelfPlayerInfo.WatchUserId = "";
            if (msg != null && _preObserver?.PvpId == pvpId)
                _preObserver = null;
            callback?.Invoke(isIn);
        }, givenUp: static () => SelfPlayerInfo.WatchUserId = "");
    }

    void Refuse(RESULT code, ulong pvpId, string userId)
    {
        if (code is RESULT.PvpAlreadyEnd or RESULT.PvpNotExist or RESULT.PvpTimeIsTooLong)
            RemoveSpectatorData(pvpId, userId);
        switch (code)
        {
            case RESULT.PvpAlreadyEnd or RESULT.PvpNotExist:
                UIPopupTips.ShowLocalized("Spectator_8");
                break;
            case RESULT.ObserveCountIsMax:
                UIPopupTips.ShowLocalized("Spectator_6");
                break;
            case RESULT.PvpTimeIsTooLong:
                UIPopupTips.ShowLocalized("Spectator_7");
                break;
            default:
                Refusals.Show(code);
                break;
        }
    }
}
