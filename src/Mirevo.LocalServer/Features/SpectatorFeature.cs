using System.Security.Cryptography;

namespace Mirevo.LocalServer.Features;

/// <summary>Watching matches: those of the cast, and those of other people who allow it.</summary>
sealed partial class SpectatorFeature(BattleList battles, ShownMatches shown, CastCups cups, CupCalendar calendar, BattleData data,
    WatchTime time, WatchCompany company, TownsfolkFeature townsfolk, Invitations invitations, AccountList accounts, People people,
    Tables tables, Mailbox mails, Addresses addresses, ServerThread thread, TimeProvider clock) : Feature
{
    const uint LongestMatch = 2100; // seconds; the client takes older ones off its list
    const int Page = 12;

    public override void Register(Router router)
    {
        router.On<CSReqGetRecommendPvp, CSRspGetRecommendPvp>(List);
        router.OnLink<CSReqGetObserveInfo, CSRspGetObserveInfo>(Count);
        router.On<CSReqObserve, CSRspObserve>(Watch);
        router.OnLink<CSReqObserveLogin, CSRspObserveLogin>(Enter);
        router.OnLink<CSReqQuitObserve, CSRspQuitObserve>(Quit);
        router.On<CSReqObservePrivilege, CSRspObservePrivilege>((account, request, _) =>
        {
            account.Save.Extra.ObservePrivilege = request.ObservePrivilege;
            return RESULT.Success;
        });
        router.On<CSReqInviteObserve, CSRspInviteObserve>(Invite);
        router.On<CSReqRejectJoinTeam, CSRspRejectJoinTeam>(id: CSMsgID.ReqRejectObserve, handle: Refuse);
        router.On<CSReqObserveChatLogin, Nothing>((_, _, _) => RESULT.Success);
        router.On<CSReqGetThirdPvpInfo, CSRspGetThirdPvpInfo>((_, _, response) =>
        {
            response.Info.Add(cups.Announcements);
            return RESULT.Success;
        });
        router.On<CSReqHaveThirdPvp, CSRspHaveThirdPvp>((_, _, response) =>
        {
            response.Have = cups.Announcements.Any();
            cups.Prepare();
            return RESULT.Success;
        });
        router.On<CSReqGetObserveAward, CSRspGetObserveAward>(OpenBox);
    }

    /// <summary>Offers to go on watching where the connection was lost.</summary>
    public override void AfterLogin(Account account)
    {
        if (account.Watched is { } room && battles.Find(room.Id) == room)
            account.Notify(CSMsgID.NtfObserveStatus,
                new CSNtfObserveStatus { PvpId = room.WatchId, TcpAddr = addresses.Links, PlayerId = account.WatchedPlayer });
        else
            account.Watched = null;
    }

    RESULT List(Account account, CSReqGetRecommendPvp request, CSRspGetRecommendPvp response)
    {
        response.Type = request.Type;
        if (request.Type == OBSERVELISTTYPE.ObserveFollow)
            response.Recommends.Add(request.Ids.Distinct().Select(id => OfFollowed(account, id)).OfType<CSDTRecommendPvpInfo>());
        if (request.Type == OBSERVELISTTYPE.ObserveFollow)
            return RESULT.Success;
        var start = request.ModeIndex.GetValueOrDefault(request.Mode);
        var matches = request.Type == OBSERVELISTTYPE.ObserveTournament
            ? InCups(account).Concat(cups.Current.Select(Describe))
            : shown.Current.Where(match => request.Mode < 0 || request.Mode == (int)match.Mode).Select(Describe)
                .Where(match => match.PlayerInfo.Cup >= request.MinCup && match.PlayerInfo.Cup <= request.MaxCup);
        response.Recommends.Add(matches.Skip((int)Math.Min(start, int.MaxValue)).Take(Page));
        response.ModeIndex[request.Mode] = start + (uint)response.Recommends.Count;
        return RESULT.Success;
    }

    /// <summary>Without a match there is still an answer, so that the client doesn't ask again at once.</summary>
    CSDTRecommendPvpInfo? OfFollowed(Account watcher, string id)
    {
        if (people.Find(id) is not { } player)
            return null;
        if (accounts.Find(id) is { IsPlaying: true, Room: { } room } other)
            return Describe(player, room.WatchId, room.Mode, room.Created, other.Save.Extra.ObservePrivilege);
        if (shown.Of(id) is { } match)
            return Describe(player, match.Id, match.Mode, match.Start);
        return battles.FindWith(id) is { } joined && MayWatch(watcher, joined)
            ? Describe(player, joined.WatchId, joined.Mode, joined.Created) : Describe(player, 0, default, default);
    }

    /// <summary>Matches of a cup that people are in: whoever is out wants to see who wins.</summary>
    IEnumerable<CSDTRecommendPvpInfo> InCups(Account watcher)
    {
        foreach (var match in accounts.All.Where(static player => player is { IsPlaying: true, Room.Kind.Cup: > 0 })
            .GroupBy(static player => player.Room!))
        {
            if (watcher.IsPlaying && match.Key == watcher.Room || !match.All(player => MayWatch(watcher, player)))
                continue;
            var (room, player) = (match.Key, match.First());
            var described = Describe(people.Find(player.Id)!, room.WatchId, room.Mode, room.Created);
            described.Tournament = CupOf(room);
            yield return described;
        }
    }

    /// <summary>Null for a match of no cup.</summary>
    TournamentDesc? CupOf(BattleRoom room) => room.Kind.Cup == 0 ? shown.Find(room.WatchId)?.Cup : calendar.Describe(room.Kind);

    CSDTRecommendPvpInfo Describe(ShownMatch match)
    {
        var described = Describe(people.Describe(match.Face), match.Id, match.Mode, match.Start);
        (described.ThirdPvpID, described.Tournament) = (match.Announcement, match.Cup);
        return described;
    }

    CSDTRecommendPvpInfo Describe(CSDTPlayerBaseInfo player, ulong id, PVPMODE mode, DateTimeOffset start,
        OBSERVEPRIVILEGE privilege = default) => new()
        {
            PlayerInfo = new()
            {
                Id = player.Id,
                Name = player.UsrName,
                HeadPic = player.HeadPic,
                HeadPicFrame = player.HeadPicFrame,
                Scene = player.Scene,
                ChessPlayer = people.AvatarOf(player.Id),
                Cup = tables.CupOf(player.MMR),
                ObservePrivilege = privilege,
            },
            PvpId = id,
            Mode = mode,
            StartTime = start.ToUnixTimeSeconds(),
            ObserveCount = WatchersOf(id),
        };

    /// <summary>Players ask on the link to their match too.</summary>
    RESULT Count(Link link, CSReqGetObserveInfo request, CSRspGetObserveInfo response)
    {
        if (link is { Account: null, Seat: null })
            return RESULT.Fail;
        response.Info.Add(request.PvpIds.Distinct().Select(id => new CSDTObserveInfo
        {
            PvpId = id,
            ObserveCount = WatchersOf(id, link.Account ?? link.Seat!.Account),
            Result = Find(id, link.Account ?? link.Seat!.Account) == null && shown.Find(id) == null ? RESULT.PvpNotExist : RESULT.Success,
        }));
        return RESULT.Success;
    }

    uint WatchersOf(ulong id, Account? asker = null) => Find(id, asker) is { } room
        ? ShownMatch.WatchersOf(id) + (uint)(room.WatcherCount + company.CountIn(room))
        : shown.Find(id) != null ? ShownMatch.WatchersOf(id) : 0;

    /// <summary>Players ask by another number than those who watch them.</summary>
    BattleRoom? Find(ulong id, Account? asker) => battles.FindToWatch(id) ?? OwnMatch(asker, id);

    static BattleRoom? OwnMatch(Account? player, ulong number) =>
        player?.Room is { } room && room.NumberOf(player.Id) == number ? room : null;

    RESULT Watch(Account account, CSReqObserve request, CSRspObserve response)
    {
        if (account.IsPlaying)
            return RESULT.TeamPvping;
        time.Save(account);
        var result = Choose(account, request.PvpId, request.PlayerId);
        if (result != RESULT.Success)
            return result;
        account.Save.WatchedMatches++;
        response.TcpAddr = addresses.Links;
        return RESULT.Success;
    }

    RESULT Choose(Account account, ulong id, string player)
    {
        var room = battles.FindToWatch(id);
        if (room == null && shown.Find(id) is { } match && data.Find(new(match.Mode)) != null)
            room = battles.Show(match, account.Save);
        if (room == null)
            return RESULT.PvpNotExist;
        if (!MayWatch(account, room))
            return RESULT.DoNotObserve;
        (account.Watched, account.WatchedPlayer) = (room, player);
        return RESULT.Success;
    }

    /// <summary>Whether all people in the match agree.</summary>
    bool MayWatch(Account watcher, BattleRoom room) =>
        accounts.All.Where(player => player.IsPlaying && player.Room == room).All(player => MayWatch(watcher, player));

    static bool MayWatch(Account watcher, Account player) => player.Save.Extra.ObservePrivilege switch
    {
        OBSERVEPRIVILEGE.ObserveAll => true,
        OBSERVEPRIVILEGE.ObserveMutualFollow => player.Save.Follows.ContainsKey(watcher.Id) && watcher.Save.Follows.ContainsKey(player.Id),
        _ => false,
    };

    RESULT Enter(Link link, CSReqObserveLogin request, CSRspObserveLogin response)
    {
        if (accounts.Find(request.PlayerId) is not { } account)
            return RESULT.AuthenticFail;
        if (account.Lobby == null || account.Watched == null && battles.IsWatchInterrupted(request.PvpId))
        {
            link.Close("the watcher, or the match, has yet to come back"); // without an answer the client tries again
            return RESULT.Fail;
        }
        if (account.OpenId != request.OpenId || account.IsPlaying)
            return RESULT.AuthenticFail;
        if (account.Watched == null && Choose(account, request.PvpId, "") is not RESULT.Success and var refusal) // the server was away
            return refusal;
        if (account.Watched is not { } room || room.WatchId != request.PvpId)
            return RESULT.AuthenticFail;
        if (battles.Find(room.Id) != room)
            return RESULT.PvpNotExist;
        if (!link.TryOpen(LinkRole.Battle))
            return RESULT.Fail;
        var key = RandomNumberGenerator.GetBytes(CsMsgCryptor.KeyLength);
        response.PvpId = room.WatchId;
        response.TcpKey = ByteString.CopyFrom(key);
        response.Mode = room.Mode;
        response.MeleeRule = room.Kind.MeleeRule;
        response.CustomSubMode = room.Kind.SubMode;
        if (room.Kind.Map != 0)
            response.WSSetting = new() { MapId = room.Kind.Map, SubMapId = room.Kind.Variant };
        if (CupOf(room) is { } cup)
            (response.IsTournamentPvp, response.TNClassRound) = (true, cup.TNClassRound);
        response.MaxGameSecs = LongestMatch;
        response.CreateTime = room.Created.ToUnixTimeSeconds();
        response.Players.Add(room.Players);
        response.ReadyPlayers.Add(room.Players.Select(player => player.Id));
        link.ChangeKey(key);
        link.AfterResponse += () =>
        {
            link.Seat = new BattleSeat(room, room.Watch(account.Id, link), account);
            time.Begin(account, link);
        };
        return RESULT.Success;
    }

    /// <summary>Comes on the link to the match, or in the lobby when the player doesn't return to it.</summary>
    RESULT Quit(Link link, CSReqQuitObserve request, CSRspQuitObserve response)
    {
        if (link.Seat is { Plays: false } seat)
        {
            seat.Room.Leave(seat.Index, link);
            (seat.Account.Watched, link.Seat) = (null, null);
            time.Save(seat.Account);
        }
        else if (link.Account is { } account)
            account.Watched = null;
        return RESULT.Success;
    }
}
