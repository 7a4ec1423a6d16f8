namespace Mirevo.LocalServer.Features;

/// <summary>Finds a match: the other players are of the computer, so it takes as long as it feels right.</summary>
sealed class MatchFeature(Tables tables, BattleData data, BattleList battles, TeamList teams, MapCatalogue maps, EntryPrice price,
    People cast, ShownMatches shown, CupBook cups, PenaltyFeature penalties, ServerThread thread, ServerOptions options,
    Addresses addresses) : Feature
{
    static readonly TimeSpan searchTime = TimeSpan.FromSeconds(1.5);
    /// <summary>In which computer players confirm.</summary>
    static readonly TimeSpan confirmTime = TimeSpan.FromSeconds(2);
    const uint ExpectedSeconds = 5;

    /// <summary>Until the match opens, so that they can be cancelled to the last.</summary>
    readonly Dictionary<Account, ITimer> searches = [];
    readonly List<FoundMatch> found = [];

    public override void Register(Router router)
    {
        router.On<CSReqPvp, CSRspPvp>(Search);
        router.On<Nothing, Nothing>(id: CSMsgID.ReqPvpMatchCancel, handle: Cancel);
        router.On<CSReqPvpConfirm, Nothing>(Confirm);
        battles.Closed += (people, _, _) =>
        {
            foreach (var account in people.Where(account => teams.Of(account) != null))
                account.Notify(CSMsgID.NtfTeamPvpEnd, new CSNtfTeamPvpEnd());
        };
        router.On<CSReqGetPvpServerGroup, CSRspGetPvpServerGroup>((_, _, _) => RESULT.Success);
        router.On<CSReqReportPvpInfo, CSRspReportPvpInfo>((_, _, _) => RESULT.Success);
    }

    /// <summary>
    /// Every member may, until somebody has entered the match. Those of a room have paid for it already, and in a cup others are waiting.
    /// </summary>
    RESULT Cancel(Account account, Nothing request, Nothing response)
    {
        var team = teams.Of(account);
        var people = team?.People.ToList() ?? [account];
        var cancelled = new CSNtfPvpMatchCancel { Id = account.Id };
        if (account.Room is { HasBegun: false, Kind.Cup: > 0 })
            return RESULT.TournamentPvpRunning;
        if (people.Any(StopSearch))
            team?.Notify(CSMsgID.NtfPvpMatchCancel, cancelled);
        else if (account.Room is { HasBegun: false, Mode: not PVPMODE.Custom } match)
        {
            battles.CallOff(match);
            foreach (var member in people)
                member.Notify(CSMsgID.NtfPvpMatchCancel, cancelled);
            team?.Notify(CSMsgID.NtfTeamPvpEnd, new CSNtfTeamPvpEnd());
            team?.AskAgain();
        }
        if (team?.Find(team.Captain) is { Cast: not null })
            team.SetReady(account.Id, false); // else that captain would begin at once
        return RESULT.Success;
    }

    /// <summary>Leads a player who was cut off back into the match, or tells that it is lost.</summary>
    public override void AfterLogin(Account account)
    {
        StopSearch(account);
        if (!battles.TryReturn(account))
        {
            price.GiveBack(account);
            account.Notify(CSMsgID.NtfForbidInfo, new CSNtfForbidInfo { Title = "Common_Prompt", Content = "Server_MatchLost" });
        }
        if (account.Room is { } room && !room.IsAway(account.Id))
            account.Notify(CSMsgID.NtfPvpReconnect,
                new CSNtfPvpReconnect { PvpId = room.NumberOf(account.Id), PvpTCPSvrAddr = addresses.Links });
    }

    /// <summary>The captain searches for the whole team. A custom room has found its players already.</summary>
    RESULT Search(Account account, CSReqPvp request, CSRspPvp response)
    {
        var team = teams.Of(account);
        var people = team?.People.ToList() ?? [account];
        if (people.Any(IsBusy))
            return RESULT.TeamPvping;
        if (team != null && (team.Captain != account.Id || !team.IsReady || people.Any(member => member.Lobby == null)))
            return RESULT.TeamNotReady;
        if (request.Mode == PVPMODE.Custom)
        {
            if (team is not { IsRoom: true })
                return RESULT.PvpModeIllegal;
            if (!price.IsThere(team))
                return RESULT.PlayerLackTicket;
            if (Prepare(team) is not { } begin)
                return RESULT.Fail;
            account.Lobby!.AfterResponse += begin;
            return RESULT.Success;
        }
        if (team != null && (team.IsRoom || team.Players.Count() > tables.MostOf(request.Mode)))
            return RESULT.PvpModeIllegal;
        var kind = new MatchKind(request.Mode);
        if (request.Mode == PVPMODE.Melee)
            kind = kind with { WeekRule = tables.MeleeOf(account.Save.Extra.WeekIndex)?.Rule ?? 0 };
        if (request.TournamentId != 0)
        {
            if (team != null)
                return RESULT.PvpModeIllegal;
            var refusal = cups.CheckNow(account.Save, request.TournamentId, inRoom: false, out kind);
            if (refusal != RESULT.Success)
                return refusal;
        }
        if (data.Find(kind) == null)
            return RESULT.PvpModeIllegal;
        if (!penalties.MayPlay(people, request.Mode))
            return RESULT.PlayerBePunished;

        account.Lobby!.AfterResponse += () => Announce(people, kind, account.Id);
        SearchFor(account, searchTime, () => Begin(account, kind));
        return RESULT.Success;
    }

    /// <summary>Searches in the name of a captain who is of the cast.</summary>
    public void Search(Team team, Account member)
    {
        var kind = new MatchKind(team.Mode);
        Announce(team.People, kind, team.Captain);
        SearchFor(member, searchTime, () => Begin(member, kind));
    }

    /// <summary>The match of a group that has met. As after a search, clients show nothing else until it begins.</summary>
    public void Open(MatchKind kind, List<Participant> participants)
    {
        foreach (var account in participants.Select(participant => participant.Account).OfType<Account>())
            Announce([account], kind, account.Id);
        Open(kind, participants, []);
    }

    public bool IsBusy(Account account) => account.IsPlaying || IsSearching(account);

    /// <summary>For the team, if the player leads one.</summary>
    public bool IsSearching(Account account) => searches.ContainsKey(account);

    static void Announce(IEnumerable<Account> people, MatchKind kind, string captain)
    {
        var expected = new CSNtfPvpMatch { Mode = kind.Mode, ExceptSecs = ExpectedSeconds, Captain = captain };
        foreach (var account in people)
            account.Notify(CSMsgID.NtfPvpMatch, expected);
    }

    void SearchFor(Account account, TimeSpan time, Action end) => searches[account] = options.Clock.CreateTimer(_ => thread.Post(() =>
    {
        if (StopSearch(account)) // else it was cancelled in the last moment
            end();
    }), null, time, Timeout.InfiniteTimeSpan);

    bool StopSearch(Account account)
    {
        found.RemoveAll(match => match.Captain == account);
        if (!searches.Remove(account, out var search))
            return false;
        search.Dispose();
        return true;
    }

    void Begin(Account account, MatchKind kind)
    {
        var members = teams.Of(account) is { IsRoom: false } team ? team.Players : [new TeamMember(account.Id, account, null)];
        var players = Lineup.Fill(members, tables.CampSize(kind), cast, shown.Free(found.SelectMany(match => match.Cast)));
        if (!options.ConfirmMatches)
        {
            Open(kind, players, []);
            return;
        }
        var match = new FoundMatch(account, players, cast, () =>
        {
            StopSearch(account);
            Open(kind, players, []);
        });
        SearchFor(account, TimeSpan.FromSeconds(Math.Max(1, tables.Common.PvpConfirmMaxTime)), () => GiveUp(match, match.Missing));
        found.Add(match);
        foreach (var seat in match.ComputerPlayers)
            thread.PostLater(() => Confirm(match, seat), confirmTime * Random.Shared.NextDouble(), options.Clock);
        match.Announce(kind.Mode);
    }

    RESULT Confirm(Account account, CSReqPvpConfirm request, Nothing response)
    {
        if (found.Find(match => match.SeatOf(account) >= 0) is not { } match)
            return RESULT.Fail;
        account.Lobby!.AfterResponse += () =>
        {
            if (request.Confirm)
                Confirm(match, match.SeatOf(account));
            else if (StopSearch(match.Captain))
                GiveUp(match, [account]);
        };
        return RESULT.Success;
    }

    void GiveUp(FoundMatch match, IEnumerable<Account> missing)
    {
        match.GiveUp();
        foreach (var account in missing)
            account.Change(() =>
            {
                penalties.Punish(account, PUNISHMENTBEHAVIOR.MatchSuccessNotConfirm);
                return RESULT.Success;
            });
    }

    void Confirm(FoundMatch match, int seat)
    {
        if (found.Contains(match))
            match.Confirm(seat);
    }

    /// <returns>What begins the match of a room; null if it can't begin like this.</returns>
    public Action? Prepare(Team team)
    {
        var kind = maps.KindOf(team.Setting);
        var players = Lineup.Of(team.Players, tables.CampSize(kind));
        if (data.Find(kind) == null || players.LastOrDefault() is not { Camp: > 1 })
            return null;
        return () =>
        {
            var paid = price.Take(team, (int)players[^1].Camp, out var prizes);
            Open(kind, players, [.. team.Onlookers], paid, prizes);
        };
    }

    void Open(MatchKind kind, List<Participant> participants, List<TeamMember> onlookers,
        Dictionary<Account, CostEnterPvP>? paid = null, uint[]? prizes = null)
    {
        paid ??= [];
        var room = battles.Open(kind, participants, onlookers, paid, prizes ?? []);
        foreach (var account in participants.Select(participant => participant.Account)
            .Concat(onlookers.Select(member => member.Account)).OfType<Account>())
            account.Notify(CSMsgID.NtfPvp,
                new CSNtfPvp { PvpId = room.NumberOf(account.Id), PvpTCPSvrAddr = addresses.Links,
                    CostData = paid.GetValueOrDefault(account) });
    }
}
