using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>From the match that was found to the battle server.</summary>
public partial class CMatch
{
    const float HandOverDelay = .5f;

    Routine? _handOver;

    /// <summary>The match that the player was led to last. Its news may come twice.</summary>
    ulong _enteredPvpId;

    PlayerConfirm? MySeat => listPlayerConfirm.Find(seat => seat.isMySelf);

    /// <summary>Agrees to the match that was found.</summary>
    public void OnReqPVPConfirm(bool Confirm)
    {
        if (PlatformBridge.Instance.MustRest())
            return;
        Hall.Ask(new CSReqPvpConfirm { Confirm = Confirm }, ended: msg =>
        {
            if (msg?.Rsp.ErrCode != RESULT.Success)
            {
                UIPopupTips.ShowLocalized("Match_8");
                StopMatching();
                return;
            }
            isStart = true;
            if (MySeat is { } seat)
                _listIndex.Add(seat.index);
            MatchAction.Invoke();
            ConfirmAction.Invoke();
        }, quiet: true);
    }

    [CsTcpMsgCallback(CSMsgID.NtfMatchSuccess)]
    void OnNtfMatchSuccess(CSNtfMatchSuccess match)
    {
        isStart = false;
        listPlayerConfirm.Clear();
        _listIndex.Clear();
        foreach (var (index, player) in match.Players)
            listPlayerConfirm.Add(PlayerConfirm.Creat(index, match.Mode, player));
        UIHallMatch.DestroyInstance();
        UIHallMatch.ShowPopup();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvpConfirm)]
    void OnNtfConFirm(CSNtfPvpConfirm confirm)
    {
        _listIndex.Add(confirm.Index);
        ConfirmAction.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvp)]
    void OnPvpNtf(CSNtfPvp match)
    {
        if (PlatformBridge.Instance.MustRest() || match.PvpId != 0 && match.PvpId == _enteredPvpId)
            return;
        OnMatchEnd();
        MatchSuccess.Invoke();
        if (match.Result != RESULT.Success)
            TellFailure(match.Result);
        else if (match.PvpTCPSvrAddr == "")
            TellFailure(RESULT.Fail);
        else
            EnterBattle(match);
    }

    void EnterBattle(CSNtfPvp match)
    {
        var team = TeamManager.Instance;
        team.ClearReadyIds();
        foreach (var id in team.RealPlayerList)
            if (PlayerInfoManager.Instance.GetPlayerInfo(id, true) is { } member)
                member.Status = PLAYERSTATUS.Pvp;
        foreach (var seat in listPlayerConfirm)
            _listIndex.Add(seat.index);
        ConfirmAction.Invoke();
        _enteredPvpId = match.PvpId;
        Scheduler.Instance.StartRoutine(MatchingSuccessRoutine(match), ref _handOver);
        if (ModeMgr.Instance.CurrentMode switch
            {
                PVPMODE.Melee => FirebaseEventNames.ModeFantasy,
                PVPMODE.MirevoRank => FirebaseEventNames.ModeRanked,
                PVPMODE.Mirevo => FirebaseEventNames.ModeCasual,
                _ => null,
            } is { } name)
            PlatformBridge.Instance.FirebaseLogEvent(name, "1");
    }

    void TellFailure(RESULT result)
    {
        var isMyFault = MySeat is { } seat && !_listIndex.Contains(seat.index);
        var reason = result switch
        {
            RESULT.PvpCancelByUnconfirmed => "Match_5",
            RESULT.PvpCancelBySelfUnconfirmed => "Match_Unready",
            RESULT.PvpCancelByOffline => "Match_11",
            RESULT.PvpCancelBySelfOffline => "Match_10",
            _ => "Match_8",
        };
        // If others didn't agree, the server goes on searching for those who did.
        if (!isMyFault && result is RESULT.PvpCancelByUnconfirmed or RESULT.PvpCancelByOffline)
            UIHallMatch.DestroyInstance();
        else
            StopMatching();
        UIPopupTips.ShowLocalized(isMyFault ? "Match_4" : reason);
    }

    IEnumerator MatchingSuccessRoutine(CSNtfPvp match)
    {
        yield return Wait.Seconds(HandOverDelay);
        UIHallMatch.DestroyInstance();
        if (ModeMgr.Instance.CurrentMode != PVPMODE.NewPlayerGuide)
            yield return UIHallMatching.PlayMatchingAnim();
        BattleConnector.Instance.Enter(new BattleLoginParam { BattleId = match.PvpId, SvrAddr = match.PvpTCPSvrAddr },
            givenUp: () => StopMatching());
    }
}
