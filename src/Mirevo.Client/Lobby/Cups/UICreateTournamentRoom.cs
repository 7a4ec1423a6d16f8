/*
 * Gathers a drawn group before its match: shows the seats, a title and a countdown, and lets the
 * player get ready, chat, see the ranking or leave. Team, cup and group aren't stored here but
 * read anew from TeamManager and TournamentMgr at each use. The state kept between refreshes is
 * the seats and the moment at which the whole group became ready. ShowPlayers sets that moment on
 * a team refresh, and the repeated ShowTime reads it to choose between two countdowns. The lobby
 * state opens the window through ShowUI and destroys the chat when it is left.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Where a group waits for its match. It begins by itself when everybody is ready.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Tournament/UICreateTournamentRoom")]
public class UICreateTournamentRoom : UIMenu<UICreateTournamentRoom>, IScreen<UICreateTournamentRoom>
{
    public CupRoomSeat PlayerItem;
    public Text roomTitle, leftTimes, readyBtnText;

    readonly List<CupRoomSeat> _players = [];
    /// <summary>
    /// Server time at which the whole group was first seen to be ready, and 0 while it isn't.
    /// ShowPlayers writes it and ShowTime counts from it.
    /// </summary>
    long _allReadySince;

    /// <summary>Everybody of the group is here. Otherwise the match waits for the others, or for its time.</summary>
    static bool IsComplete => Group != null && Group.TrueForAll(Team.MemberIds.Contains);

    /// <summary>Who was drawn for the match; null while that isn't known.</summary>
    static List<string>? Group => Cup?.StatusInfo is { EnrollClass: { } division, CurRoundInfo: { } round }
        ? division.BattleGroupDict.GetValueOrDefault(round.Id)?.Find(static group => group.Exists(SelfPlayerInfo.IsSelf)) : null;

    static TeamManager Team => TeamManager.Instance;

    static TournamentPackInfo? Cup => TournamentMgr.Instance.GetTournamentPackInfoById(Team.serverRoomInfo?.TournamentID ?? 0);

    /// <summary>Called by the lobby state of this window; use the state elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        if (Team.IsInTournamentRoom)
            IsVisable = true;
        else
            HallCreateTournamentRoomState.GoBack();
    }

    public static void Ready()
    {
        if (!Team.HasTeam)
        {
            HallCreateTournamentRoomState.GoBack();
            return;
        }
        if (CPunishment.IsPunishmentByTypeByMode(PUNISHMENTTYPE.ForbidPlayGame, "Punishment_5", ModeMgr.Instance.CurrentMode))
            return;
        // The answer only brings up a tip when the state is Pvp. The ready request below goes out
        // without waiting for it.
        TournamentMgr.Instance.ReqGetTournamentRoomState(Cup?.TournamentId ?? 0, static state =>
        {
            if (state == TeamState.Pvp)
                UIPopupTips.ShowLocalized("Tournament_Tips_47");
        });
        // Sends the opposite of the present state, so the same button both readies and cancels.
        Team.ReqTeamReady(!Team.IsReady(SelfPlayerInfo.UserId ?? ""));
    }

    public static void Chat() => UIChat.OpenUI(EChatType.TEAM_CHAT);

    public static void Help() =>
        UIPopupRules.ShowLocalized(Localization.GetText("Tournament_Competitive_Deadline_WindowTitle"),
            "Tournament_Competitive_Deadline_WindowContent");

    /// <summary>Who is good in the own group.</summary>
    public static void ShowRanking()
    {
        // Stays 0 in the last round, and also when the division or the round's data is missing.
        var rising = Cup?.StatusInfo is { EnrollClass: { } division, CurRoundInfo.RoundData: { } round } && round.TournamentRoundId
            != division.GetLastRoundId() ? round.RiseMinRanking : 0;
        if (Team.serverRoomInfo is { } room)
            Hall.Ask(new CSReqGetNumRank { Type = RANKTYPE.Tournament, TournamentId = room.TournamentID, ClassId = room.ClassID,
                RoundId = room.RoundID, GroupIndex = (uint)room.GroupIndex },
                (CSRspGetNumRank board) => UITournamentRankPanel.Open(
                    board.Items.Select(static item => new RankData(RANKTYPE.Tournament, PVPMODE.MirevoRank, item.Id, item.Number)),
                    rising));
    }

    public static void OnClose() => UIPopupDialog.Confirm(Localization.GetText("Tournament_Competitive_Leave_WindowContent"),
        () => Team.ReqLeaveTeam(), "Tournament_Competitive_Leave_WindowTitle");

    protected override void OnInitialize() => PlayerItem.Node.SetActive(false);

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        Follow(Team.RefreshTeamStatus, ShowPlayers);
        When(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, ShowPlayers);
        Repeat(ShowTime, 0, 1);
        if (Cup?.StatusInfo.CurRoundInfo is { } round)
            UITournamentTipsPopup.SkipFor(round);
    }

    void ShowPlayers()
    {
        if (!Team.HasTeam)
            return; // the match begins, and all keep their seats until it opens
        if (Cup is { StatusInfo: { CurRoundInfo: { } round, CurGamesInfo: { } game } } cup)
            roomTitle.Content = $"{cup.TournamentName} - {round.Name} - {Localization.GetText(game.GamesData.TournamentGamesName)}";
        // Members come first, then drawn players who aren't in the team, and Union drops doubles.
        // Members A and B with a group of B and C give the seats A, B, C.
        _players.ShowFor([.. Team.MemberIds.Union(Group ?? [])], PlayerItem, PlayerItem.Node.Parent!, static (seat, id) => seat.Sit(id));
        readyBtnText.Content = Localization.GetText(Team.IsReady(SelfPlayerInfo.UserId ?? "") ? "Hall_ReadyCancel" : "Hall_Ready");
        // Not ready or not complete resets to 0, the first complete state takes the server time,
        // and later refreshes keep that value. Without the last case each refresh would start the
        // countdown again.
        _allReadySince = !Team.IsAllReady || !IsComplete ? 0 : _allReadySince == 0 ? Util.GetSvrUtcTime() : _allReadySince;
    }

    void ShowTime()
    {
        // When all have been ready since 1000 and the countdown is 10, the match begins at 1010,
        // so at server time 1004 there are 6 left. Otherwise the room's own start time counts.
        var (key, begins) = _allReadySince > 0
            ? ("Tournament_Competitive_Start_TipsContent",
                _allReadySince + (Cup?.StatusInfo.CurGamesInfo?.GamesData.GameStartCountDown ?? 0))
            : ("Tournament_Competitive_Deadline_TipsContent", (long)(Team.serverRoomInfo?.GameStartTime ?? 0));
        var left = begins - Util.GetSvrUtcTime();
        // A start time of 0 leaves the line blank only while there is a team. Without one, left is
        // negative and the line says that the match begins.
        leftTimes.Content = begins == 0 && Team.HasTeam ? ""
            : left > 0 ? Localization.GetText(key, Util.TimeToString((uint)left, 2, true, true))
            : Localization.GetText("Tournament_Competitive_Begins");
    }
}

public class HallCreateTournamentRoomState : BriefScreenState<HallCreateTournamentRoomState, UICreateTournamentRoom>
{
    public override void OnLeaveState()
    {
        base.OnLeaveState();
        UIChat.DestroyInstance();
    }
}
