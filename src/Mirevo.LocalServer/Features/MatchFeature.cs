using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Features;

/// <summary>Finds a match: the other players are of the computer, so it takes as long as it feels right.</summary>
sealed class MatchFeature(Tables tables, BattleData data, BattleList battles, TeamList teams, ServerThread thread, ServerOptions options, string address) : Feature
{
    static readonly TimeSpan searchTime = TimeSpan.FromSeconds(2);
    const uint ExpectedSeconds = 5;

    readonly Dictionary<Account, ITimer> searches = [];

    public override void Register(Router router)
    {
        router.On<CSReqPvp, CSRspPvp>(CSMsgID.ReqPvp, Search);
        router.On<Nothing, Nothing>(CSMsgID.ReqPvpMatchCancel, Cancel);
        battles.Closed += (people, _) =>
        {
            foreach (var account in people.Where(account => teams.Of(account) != null))
                account.Notify(CSMsgID.NtfTeamPvpEnd, new CSNtfTeamPvpEnd());
        };
        router.On<CSReqGetPvpServerGroup, CSRspGetPvpServerGroup>(CSMsgID.ReqGetPvpServerGroup, (_, _, _) => RESULT.Success);
        router.On<CSReqReportPvpInfo, CSRspReportPvpInfo>(CSMsgID.ReqReportPvpInfo, (_, _, _) => RESULT.Success);
    }

    /// <summary>Every member may.</summary>
    RESULT Cancel(Account account, Nothing request, Nothing response)
    {
        var team = teams.Of(account);
        if ((team?.People ?? [account]).Any(StopSearch))
            team?.Notify(CSMsgID.NtfPvpMatchCancel, new CSNtfPvpMatchCancel { Id = account.Id });
        return RESULT.Success;
    }

    /// <summary>Leads a player who was cut off back into the match.</summary>
    public override void AfterLogin(Account account)
    {
        StopSearch(account);
        if (account.Room is { } room)
            account.Notify(CSMsgID.NtfPvpReconnect, new CSNtfPvpReconnect { PvpId = room.Id, PvpTCPSvrAddr = address });
    }

    /// <summary>The captain searches for the whole team. A custom room has found its players already.</summary>
    RESULT Search(Account account, CSReqPvp request, CSRspPvp response)
    {
        var team = teams.Of(account);
        var people = team?.People.ToList() ?? [account];
        if (people.Any(member => member.Room != null || searches.ContainsKey(member)))
            return RESULT.TeamPvping;
        if (team != null && (team.Captain != account.Id || !team.IsReady || people.Any(member => member.Lobby == null)))
            return RESULT.TeamNotReady;
        if (request.Mode == PVPMODE.Custom)
            return team is { IsRoom: true } ? BeginRoom(account, team) : RESULT.PvpModeIllegal;
        if (data.Find(request.Mode) is not { } rules)
            return RESULT.PvpModeIllegal;

        var expected = new CSNtfPvpMatch { Mode = request.Mode, ExceptSecs = ExpectedSeconds, Captain = account.Id };
        account.Lobby!.AfterResponse += () => people.ForEach(member => member.Notify(CSMsgID.NtfPvpMatch, expected));
        var found = options.Clock.CreateTimer(_ => thread.Post(() => Begin(account, request.Mode, rules)), null, searchTime, Timeout.InfiniteTimeSpan);
        searches.Add(account, found);
        return RESULT.Success;
    }

    bool StopSearch(Account account)
    {
        if (!searches.Remove(account, out var search))
            return false;
        search.Dispose();
        return true;
    }

    void Begin(Account account, PVPMODE mode, ModeRules rules)
    {
        if (!StopSearch(account)) // cancelled in the last moment
            return;
        var members = teams.Of(account)?.Players ?? [new TeamMember(account.Id, account, null)];
        Open(mode, rules, Lineup.Fill(members, CampSize(mode)));
    }

    RESULT BeginRoom(Account account, Team team)
    {
        const int meleeRule = 1000; // sub-modes from here on name a rule of the melee
        var mode = team.Setting.SubMode < meleeRule ? (PVPMODE)team.Setting.SubMode : PVPMODE.Melee;
        var players = Lineup.Of(team.Players, CampSize(mode));
        if (data.Find(mode) is not { } rules || players.LastOrDefault() is not { Camp: > 1 } || players.All(player => player.Account == null))
            return RESULT.Fail;
        account.Lobby!.AfterResponse += () => Open(PVPMODE.Custom, rules, players);
        return RESULT.Success;
    }

    int CampSize(PVPMODE mode) => (int)Math.Max(1, tables.Modes.Datas.FirstOrDefault(row => row.Mode == mode)?.CampPlayerCount ?? 1);

    void Open(PVPMODE mode, ModeRules rules, List<Participant> participants)
    {
        var room = battles.Open(mode, rules, participants);
        foreach (var participant in participants)
            participant.Account?.Notify(CSMsgID.NtfPvp, new CSNtfPvp { PvpId = room.Id, PvpTCPSvrAddr = address });
    }
}
