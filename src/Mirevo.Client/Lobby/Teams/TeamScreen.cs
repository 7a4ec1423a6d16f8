namespace Mirevo.Client.Lobby;

/// <summary>
/// Leads the player to the screen where the team is. It looks at the team once a frame, when all that happens in it is over: nobody has to
/// tell which way a team has begun, changed or ended.
/// </summary>
sealed class TeamScreen : Singleton<TeamScreen>, IPlayerData
{
    static readonly string[] _rooms = [HallCreateRoomState.Name, HallCreateWorkshopRoomState.Name, HallCreateTournamentRoomState.Name];

    /// <summary>Where the result of a match is shown. Elsewhere it waits.</summary>
    static readonly string[] _results = [HallMainState.Name, HallMainPlayerState.Name];

    /// <summary>The team as it was seen last, with the screen of its room.</summary>
    (uint Id, string? Room) _seen;

    static TeamManager Team => TeamManager.Instance;

    /// <summary>Null without a room: such a team stands in the lobby.</summary>
    static string? Room => !Team.HasTeam ? null
        : Team.IsInTournamentRoom ? HallCreateTournamentRoomState.Name
        : Team.IsRoom ? HallCreateRoomState.Name : null;

    /// <summary>Null outside the lobby and on the way to a match. When it opens again, it asks for the room by itself.</summary>
    static string? Screen => HallState.IsInstanceActive ? HallState.Instance.Fsm.TopStateName : null;

    static bool HasResult => PvpStatusManager.Instance.pvpCombatSettlement?.MainPlayCampData != null;

    /// <summary>The room of a cup ends when its match is found. Players stay there until it opens, or can't be reached.</summary>
    static bool IsCupMatchNear => !Team.HasTeam && CMatch.ExpectSec > 0 && Screen == HallCreateTournamentRoomState.Name;

    static bool IsResultShown => HasResult && _results.Contains(Screen);

    public override void Initialize()
    {
        When(GlobalUpdator.Instance.LateFrameCallback, Look);
        When(Team.RoomWaitsDlg, () => _seen = default);
    }

    /// <summary>By way of the result of a match, if one waits.</summary>
    public static void EnterRoom()
    {
        if (Screen == null || IsResultShown || Room is not { } room)
            return;
        if (HasResult)
            HallMainState.ReturnToLobby();
        else
            HallState.Instance.Fsm.EnterState(room, Team.TeamId);
    }

    void Look()
    {
        var (before, now) = (_seen, (Team.TeamId, Room));
        if (now == before || IsResultShown || IsCupMatchNear)
            return;
        _seen = now;
        if (Screen == null)
            return;
        if (Team.HasTeam && Team.TeamId != before.Id && !Team.IsCaptain(SelfPlayerInfo.UserId))
            GoToOthers();
        if (Room == null)
            LeaveRooms();
        else
            EnterRoom();
    }

    /// <summary>Whoever invites others stays where he is, but who follows them comes from the lobby.</summary>
    static void GoToOthers()
    {
        HallMainState.ReturnToLobby();
        UIPopupTeamInvites.DestroyInstance();
        UIChat.DestroyInstance();
    }

    static void LeaveRooms()
    {
        var screens = HallState.Instance.Fsm;
        if (!_rooms.Contains(screens.TopStateName))
            Array.ForEach(_rooms, screens.RemoveTargetState); // the player has opened something else since, and can read on
        else if (Team.HasTeam)
            HallMainState.ReturnToLobby();
        else
            screens.GoBack();
    }
}
