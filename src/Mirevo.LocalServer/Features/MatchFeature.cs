namespace Mirevo.LocalServer.Features;

/// <summary>Finds a match: the other players are of the computer, so it takes as long as it feels right.</summary>
sealed class MatchFeature(Tables tables, BattleData data, BattleList battles, TeamList teams, Searches searches, Admission admission,
    CastGuests guests, MapCatalogue maps, EntryPrice price, People cast, ShownMatches shown, CupBook cups, PenaltyFeature penalties,
    ServerThread thread, ServerOptions options, Addresses addresses) : Feature
{
    static readonly TimeSpan _searchTime = TimeSpan.FromSeconds(1.5);
    /// <summary>In which computer players confirm.</summary>
    static readonly TimeSpan _confirmTime = TimeSpan.FromSeconds(2);
    const uint ExpectedSeconds = 5;

    public override void Register(Router router)
    {
        router.On<CSReqPvp, CSRspPvp>(Search);
        router.On<Nothing, Nothing>(id: CSMsgID.ReqPvpMatchCancel, handle: Cancel);
        router.On<CSReqPvpConfirm, Nothing>(Confirm);
        battles.Closed += (people, _, _) =>
        {
            AskCast();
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
        if (account.Room is { HasBegun: false, Kind.Cup: > 0 })
            return RESULT.TournamentPvpRunning;
        if (searches.Of(account) is { } search)
        {
            if (team == null)
                searches.End(search); // the answer says so
            else
                searches.Cancel(search, account.Id);
        }
        else if (account.Room is { HasBegun: false, Mode: not PVPMODE.Custom } match)
        {
            battles.CallOff(match);
            AskCast();
            foreach (var member in team?.People ?? [account])
                member.Notify(CSMsgID.NtfPvpMatchCancel, new CSNtfPvpMatchCancel { Id = account.Id });
            team?.Notify(CSMsgID.NtfTeamPvpEnd, new CSNtfTeamPvpEnd());
        }
        if (team?.Find(team.Captain) is { Cast: not null })
            team.SetReady(account.Id, false); // else that captain would begin at once
        return RESULT.Success;
    }

    /// <summary>Leads a player who was cut off back into the match, or tells that it is lost.</summary>
    public override void AfterLogin(Account account)
    {
        if (searches.Of(account) is { } search)
            searches.Cancel(search, account.Id); // the player's program no longer knows of it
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
        if (team?.Captain == account.Id)
            guests.Hurry(team);
        List<Account> people = team == null ? [account] : [.. team.People];
        var refusal = Admit(people, team, request.Mode);
        if (refusal != RESULT.Success)
            return refusal;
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
            refusal = cups.CheckNow(account.Save, request.TournamentId, inRoom: false, out kind);
            if (refusal != RESULT.Success)
                return refusal;
        }
        if (data.Find(kind) == null)
            return RESULT.PvpModeIllegal;
        account.Lobby!.AfterResponse += () => Announce(people, kind, account.Id);
        SearchFor(people, kind);
        return RESULT.Success;
    }

    /// <summary>Searches in the name of a captain who is of the cast. Whoever mayn't play isn't ready any more.</summary>
    public void Search(Team team)
    {
        List<Account> people = [.. team.People];
        if (Admit(people, team, team.Mode) != RESULT.Success)
        {
            people.ForEach(member => team.SetReady(member.Id, false));
            return;
        }
        var kind = new MatchKind(team.Mode);
        Announce(people, kind, team.Captain);
        SearchFor(people, kind);
    }

    /// <summary>The match of a group that has met. As after a search, clients show nothing else until it begins.</summary>
    public void Open(MatchKind kind, List<Participant> participants)
    {
        foreach (var account in participants.Select(participant => participant.Account).OfType<Account>())
            Announce([account], kind, account.Id);
        Open(kind, participants, []);
    }

    RESULT Admit(List<Account> people, Team? team, PVPMODE mode)
    {
        var refusal = team == null ? admission.Check(people, mode) : admission.Check(team, mode);
        if (refusal == RESULT.PlayerBePunished)
            penalties.TellWaiting(people);
        return refusal;
    }

    static void Announce(IEnumerable<Account> people, MatchKind kind, string captain)
    {
        var expected = new CSNtfPvpMatch { Mode = kind.Mode, ExceptSecs = ExpectedSeconds, Captain = captain };
        foreach (var account in people)
            account.Notify(CSMsgID.NtfPvpMatch, expected);
    }

    void SearchFor(IReadOnlyList<Account> people, MatchKind kind)
    {
        var search = searches.Begin(people);
        searches.After(_searchTime, search, () => Find(search, kind));
    }

    void Find(Search search, MatchKind kind)
    {
        var first = search.People[0];
        var members = teams.Of(first)?.Players ?? [new TeamMember(first.Id, first, null)];
        var players = Lineup.Fill(members, tables.CampSize(kind), cast, shown.Free(searches.AwaitedCast));
        if (!options.ConfirmMatches)
        {
            Begin();
            return;
        }
        var match = search.Found = new FoundMatch(first, players, cast, Begin);
        searches.After(TimeSpan.FromSeconds(Math.Max(1, tables.Common.PvpConfirmMaxTime)), search,
            () => GiveUp(search, match, match.Missing));
        foreach (var seat in match.ComputerPlayers)
            thread.PostLater(() => Confirm(search, match, seat), _confirmTime * Random.Shared.NextDouble(), options.Clock);
        match.Announce(kind.Mode);

        void Begin()
        {
            if (search.People.FirstOrDefault(static member => member.Lobby == null) is { } gone)
            {
                searches.Cancel(search, gone.Id);
                AwaitReady(gone);
                return;
            }
            searches.End(search);
            Open(kind, players, []);
        }
    }

    RESULT Confirm(Account account, CSReqPvpConfirm request, Nothing response)
    {
        if (searches.Of(account) is not { Found: { } match } search)
            return RESULT.Fail;
        account.Lobby!.AfterResponse += () =>
        {
            if (request.Confirm)
                Confirm(search, match, match.SeatOf(account));
            else
                GiveUp(search, match, [account]);
        };
        return RESULT.Success;
    }

    void GiveUp(Search search, FoundMatch match, IEnumerable<Account> missing)
    {
        if (!searches.End(search))
            return;
        match.GiveUp();
        foreach (var account in missing)
        {
            AwaitReady(account);
            account.Change(() =>
            {
                penalties.Punish(account, PUNISHMENTBEHAVIOR.MatchSuccessNotConfirm);
                return RESULT.Success;
            });
        }
    }

    /// <summary>The team doesn't search again with somebody who has missed a match, until he is ready.</summary>
    void AwaitReady(Account missing)
    {
        if (teams.Of(missing) is { } team && team.Captain != missing.Id)
            team.SetReady(missing.Id, false);
    }

    void Confirm(Search search, FoundMatch match, int seat)
    {
        if (searches.IsRunning(search))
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
            var paid = price.Take(team, out var prizes);
            Open(kind, players, [.. team.Onlookers], paid, prizes);
        };
    }

    void Open(MatchKind kind, List<Participant> participants, List<TeamMember> onlookers,
        Dictionary<Account, CostEnterPvP>? paid = null, Prizes? prizes = null)
    {
        paid ??= [];
        var room = battles.Open(kind, participants, onlookers, paid, prizes ?? Prizes.None);
        var people = participants.Select(participant => participant.Account).Concat(onlookers.Select(member => member.Account))
            .OfType<Account>().ToList();
        foreach (var account in people)
            account.Notify(CSMsgID.NtfPvp,
                new CSNtfPvp { PvpId = room.NumberOf(account.Id), PvpTCPSvrAddr = addresses.Links,
                    CostData = paid.GetValueOrDefault(account) });
        AskCast();
        foreach (var team in people.Select(teams.Of).OfType<Team>().Distinct())
            team.AskAgain(); // now, as whoever is out early may get ready for the next one
    }

    /// <summary>
    /// Friends of the cast are ready unless they play, which they do to the end of a match. They can be in several teams. The rooms of cups
    /// ask theirs.
    /// </summary>
    void AskCast()
    {
        var busy = battles.ComputerPlayers.ToHashSet();
        foreach (var team in teams.All.Where(static team => team.Captain != ""))
            foreach (var friend in team.Members.FindAll(static member => member is { Cast: not null, IsAi: false }))
                if (friend.IsReady == busy.Contains(friend.Id))
                    team.SetReady(friend.Id, !friend.IsReady);
    }
}
