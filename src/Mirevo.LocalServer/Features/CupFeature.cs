namespace Mirevo.LocalServer.Features;

/// <summary>Cups: signing up, going on or not, and what they give.</summary>
sealed class CupFeature(CupSignUp signUp, CupBook book, CupDraw draw, CupRooms rooms, CupNews news, BattleList battles,
    AccountList accounts, ServerThread thread, Mailbox mailbox, Announcements announcements) : Feature
{
    const int MostPlayers = 20;

    public override void Register(Router router)
    {
        battles.Closed += draw.End;
        draw.Drawn += Tell;
        draw.Decided += OnDecided;
        rooms.Missed += OnMissed;
        router.On<CSReqEnrollTournament, CSRspEnrollTournament>((account, request, response) =>
        {
            var result = signUp.Enter(account.Save, request.TournamentId, request.ClassId, response.Consumes);
            if (result == RESULT.Success)
                Announcements.EndBegin(account, request.TournamentId);
            return result;
        });
        router.On<CSReqTournamentPointAward, CSRspTournamentPointAward>(
            (account, request, response) => book.Claim(account.Save, request, response.Award));
        router.On<CSReqChallengeAgain, CSRspChallengeAgain>((account, request, _) =>
        {
            List<Award> rest = [];
            var result = book.Leave(account.Save, request.TournamentId, rest);
            Send(account, rest);
            return result;
        });
        router.On<CSReqGetEnrollPlayers, CSRspGetEnrollPlayers>((_, request, response) =>
        {
            foreach (var id in book.SignedUp(request.TournamentId))
                response.Players[id] = 1;
            return RESULT.Success;
        });
        router.On<CSReqGetTNRoomState, CSRspGetTNRoomState>((account, request, response) =>
        {
            response.State = account.Room != null
                ? TeamState.Pvp : rooms.IsOpen(account, request.TournamentID) ? TeamState.Idle : TeamState.Dismissed;
            return RESULT.Success;
        });
        router.On<CSReqPlayersTournamentInfo, CSRspPlayersTournamentInfo>((_, request, response) =>
        {
            response.Infos.Add(request.Ids.Distinct().Take(MostPlayers)
                .Select(id => new CSDTPlayerTournamentInfo { Id = id, Score = book.PointsOf(id) }));
            return RESULT.Success;
        });
    }

    public override void AfterLogin(Account account)
    {
        rooms.Leave(account);
        foreach (var cup in account.Save.Cups.Keys.Where(cup => !draw.IsPlayedOn(cup)).ToList())
            Conclude(account, cup); // the end of the server also ends what the cast played
    }

    public override void TellDay(Account account, bool isNewWeek)
    {
        account.Change(() =>
        {
            Send(account, book.TakeRest(account.Save));
            if (book.BeginMonth(account.Save) is var (place, prizes))
                mailbox.Send(account, "Mail_Cup", prizes, new Dictionary<string, string> { ["$place"] = $"{place}" },
                    prizes.Count > 0 ? "Mail_Cup_Prize" : null);
            return RESULT.Success;
        });
        Tell(account);
    }

    public override void Tick()
    {
        rooms.Tick();
        news.Tick();
    }

    public override void MatchEnded(Account account, PlayedMatch match)
    {
        var (status, camps) = (match.Status, match.Status.CampResult.Camp);
        if (status.TournamentId == 0)
            return;
        var place = status.LeaveInAdvance ? camps.Count : match.Rank + 1;
        if (place == 1 && book.WinnerBefore(account.Save, status.TournamentId, status.TournamentGameId) is { } winner)
            mailbox.Send(account, "Mail_CupSecond", values: new Dictionary<string, string> { ["$name"] = winner });
        status.Award.Add(book.Count(account.Save, status.TournamentId, status.TournamentGameId, place));
        if (book.IsCutOff(account.Save, status.TournamentId))
            mailbox.Send(account, "Mail_CupOver");
        Send(account, book.TakeRest(account.Save)); // the cup may have ended in the middle of the match
        ShowPoints(account.Save.LastAwards, status);
        thread.Post(() => // after the result, which the client counts by itself
        {
            TellResult(account, status.TournamentId);
            if (account.Room is not { } room || room.Kind.Cup != status.TournamentId)
                return;
            List<Account> people = [.. room.People.Select(accounts.Find).OfType<Account>()];
            if (people.TrueForAll(player => player.Save.RewardedPvpId >= room.Id)) // the results of all of them count
                draw.Leave(people, room.Kind, status.CampResult);
        });
    }

    /// <summary>There is nothing more to watch for those who are out.</summary>
    void OnDecided(TournamentData cup, IReadOnlyList<Account> players, string? winner)
    {
        if (winner != null)
            announcements.TellWinner($"{cup.ChampionshipType}", winner, players);
        foreach (var account in players)
        {
            if (winner != null)
                account.Change(() =>
                {
                    account.Save.CupWinners[cup.TournamentId] = winner;
                    return RESULT.Success;
                });
            Conclude(account, cup.TournamentId);
            Tell(account);
        }
    }

    static void Conclude(Account account, ulong cup)
    {
        if (account.Save.Cups.GetValueOrDefault(cup) is { Out: true, Status: not TOURNAMENTSTATUS.End } entry)
            account.Change(() =>
            {
                entry.Status = TOURNAMENTSTATUS.End;
                return RESULT.Success;
            });
    }

    /// <summary>Whoever doesn't come is out: the others can't wait, and won't meet again.</summary>
    void OnMissed(Account account, MatchKind kind)
    {
        account.Change(() =>
        {
            book.Miss(account.Save, kind.Cup, kind.CupGame);
            mailbox.Send(account, "Mail_CupMissed");
            return RESULT.Success;
        });
        TellResult(account, kind.Cup);
    }

    /// <summary>The places come first: clients show them as soon as they hear that the player is out.</summary>
    void TellResult(Account account, ulong cup)
    {
        Tell(account);
        if (book.EndOfRoom(account.Save, cup) is { } end)
            account.Notify(CSMsgID.NtfTngameEnd, end);
        if (account.Save.Cups.GetValueOrDefault(cup) is { Out: true } lost)
            account.Notify(CSMsgID.NtfTournamentOut, new CSNtfTournamentOut { Id = lost.Id, RoundId = lost.Round });
        if (book.WonBy(account.Save, cup) is { } won)
            announcements.TellWinner($"{won.ChampionshipType}", account.Save.UsrName);
    }

    /// <summary>Before the rest: the results show what comes first.</summary>
    void ShowPoints(CSRspGetEvalAward shown, CSNtfPvpStatus status)
    {
        foreach (var camp in status.CampResult.Camp)
        {
            if (book.PointsFor(status.TournamentGameId, (int)camp.Rank + 1) is not [.., var points])
                continue;
            shown.RobotAwards.GetValueOrDefault(camp.Rank)?.Awards.Insert(0, points);
            foreach (var player in camp.PlayerStat)
                shown.PlayerAwards.GetValueOrDefault(player.Id)?.Awards.Insert(0, points);
        }
    }

    void Send(Account account, List<Award> rest)
    {
        if (rest.Count > 0)
            mailbox.Send(account, "Mail_CupRest", rest);
    }

    void Tell(Account account) => account.Notify(CSMsgID.NtfCurrentTournaments, book.Describe(account));
}
