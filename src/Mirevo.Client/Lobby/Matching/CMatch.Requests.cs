namespace Mirevo.Client.Lobby;

public partial class CMatch
{
    /// <summary>
    /// Asked wherever a player sends for a match or gets ready for one, and nowhere else. Bans don't cover the matches of cups.
    /// </summary>
    /// <param name="banText">For those who are banned: key of a text with places for the time left and the kind of ban.</param>
    /// <returns>Whether the player must not play now, which is said.</returns>
    public static bool MustNotPlay(PVPMODE mode, string banText) => PlatformBridge.Instance.MustRest()
        || CPunishment.IsPunishmentByTypeByMode(PUNISHMENTTYPE.ForbidPlayGame, banText, mode) || SelfPlayerInfo.CheckGameRoundLimit(true);

    public void ReqPvpMatch(PVPMODE mode)
    {
        if (MustNotPlay(mode, "Punishment_17"))
            OnMatchCallback.Invoke(false);
        else
            Search(new CSReqPvp { Mode = mode });
    }

    public void ReqCustomPVP(PVPMODE mode, uint subMode)
    {
        if (!MustNotPlay(mode, "Punishment_5"))
            Search(new CSReqPvp { Mode = mode, CustomSubMode = subMode });
    }

    /// <summary>Whoever has to rest couldn't agree to the match, and would make others wait.</summary>
    public void ReqTournamentPVP(ulong tournamentId)
    {
        if (!PlatformBridge.Instance.MustRest())
            Search(new CSReqPvp { Mode = PVPMODE.Mirevo, TournamentId = tournamentId });
    }

    public void ReqCancelMatching()
    {
        if (_expectSec < 1 || HallConnector.Instance.Network.IsWaittingMsg(CSMsgID.RspPvpMatchCancel) || !HallState.IsInstanceActive)
            return;
        Hall.Ask(CSMsgID.ReqPvpMatchCancel, () => StopMatching(), refused: reply =>
        {
            if (reply.ErrCode is RESULT.PlayerNotBeFound or RESULT.NoMatchingStatus)
                StopMatching();
        }, quiet: true);
    }

    void Search(CSReqPvp request)
    {
        if (_expectSec > 0)
            return;
        request.ApkVersion = AppUtil.GetAppVersion();
        request.PvpResourceVersion = ServerDataConfigMgr.ReadCfgVer();
        request.Language = Localization.CurrentLanguageText;
        Hall.Ask(request, static () => OnPvpMatchRsp(RESULT.Success), refused: static reply => OnPvpMatchRsp(reply.ErrCode));
    }

    static void OnPvpMatchRsp(RESULT code)
    {
        OnMatchCallback.Invoke(code == RESULT.Success);
        if (HallMainState.IsInstanceActive || HallCreateRoomState.IsInstanceActive || HallTournamentDetailsState.IsInstanceActive)
            TellRefusal(code);
    }

    static void TellRefusal(RESULT code)
    {
        switch (code)
        {
            // The server explains these in messages of their own.
            case RESULT.Success or RESULT.Fail or RESULT.PlayerBePunished or RESULT.PvpCancelByUnconfirmed or RESULT.PvpCancelByOffline
                or RESULT.PlayerLackTicket or RESULT.PlayerLackBounty:
                break;
            case RESULT.ApkversionNotMatch or RESULT.PvpResourceversionNotMatch:
                UIPopupDialog.Confirm(Localization.GetText("MatchFail_NeedUpdate"),
                    static () => OnlineState.ProcessLogout(false, false, false, false)); // the next login updates
                break;
            case RESULT.TeamPvping:
                UIPopupTips.ShowLocalized("Match_3");
                break;
            case RESULT.OffSeason:
                UIPopupTips.ShowLocalized("Mode_Tips_5");
                break;
            case RESULT.FrequentPvp:
                UIPopupTips.ShowLocalized("Team_40");
                break;
            case RESULT.WorkshopMapNotFound:
                UIPopupTips.ShowLocalized("Workshop_Collection _WindowContent_1");
                break;
            default:
                if (!TournamentMgr.Instance.HandleTournamentErrorCode(code))
                    UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)code));
                break;
        }
    }
}
