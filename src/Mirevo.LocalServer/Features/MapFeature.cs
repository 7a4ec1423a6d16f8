namespace Mirevo.LocalServer.Features;

/// <summary>Players' maps: what somebody likes and keeps, and the way to others who want to play the same.</summary>
sealed class MapFeature(MapCatalogue maps, MapOpinions opinions, TeamList teams, AccountList accounts, CastRoomFeature rooms,
    CastGuests guests, Tables tables, TimeProvider clock) : Feature
{
    const int DefaultMost = 50;
    const string Full = "no more empty favourite slot";
    const int HoursBetweenVisits = 5;

    public override void Register(Router router)
    {
        router.On<CSReqWorkshopMatch, CSRspWorkshopMatch>(FindRoom);
        router.On<CSReqFavouriteWorkshopMap, CSRspFavouriteWorkshopMap>(Keep);
        router.On<CSReqShortcutMapsOP, CSRspShortcutMapsOP>((account, request, response) =>
        {
            var (shortcuts, favourites) = (account.Save.ShortcutMaps, account.Save.FavouriteMaps);
            foreach (var map in request.MapIDs)
                if (request.OP == ShortcutMapsOP.MoveOut)
                    shortcuts.Remove(map);
                else if (request.OP == ShortcutMapsOP.MoveIn && favourites.Contains(map) && !shortcuts.Contains(map))
                    shortcuts.Add(map);
            response.Success = true;
            return RESULT.Success;
        });
        router.On<CSReqScoreWorkshopMap, CSRspScoreWorkshopMap>(Vote);
        router.On<CSReqMapsVisitedByFriends, CSRspMapsVisitedByFriends>((account, request, response) =>
        {
            foreach (var map in request.MapIDs.Distinct().Where(id => maps.Find(id) != null))
                response.Maps[map] = new VisitMapPlayers { Players = { account.Save.Follows.Keys.Select(friend => VisitOf(friend, map))
                    .OfType<VisitMapPlayer>().OrderByDescending(visit => visit.VisitTime) } };
            return RESULT.Success;
        });
    }

    public override void FillLogin(Account account, CSRspLogin login)
    {
        login.FavouriteWSMaps.Add(account.Save.FavouriteMaps);
        login.ShortcutWSMaps.Add(account.Save.ShortcutMaps);
        login.ScoredWSMaps.Add(account.Save.MapVotes);
    }

    /// <summary>The whole team goes there. Its other people hear of the room and follow by themselves.</summary>
    RESULT FindRoom(Account account, CSReqWorkshopMatch request, CSRspWorkshopMatch response)
    {
        if (maps.Find(request.MapId) is not { } map
            || (request.SubMapId == 0 ? map.Variants[0] : map.Find(request.SubMapId)) is not { } variant)
            return RESULT.WorkshopMapNotFound;
        var team = teams.Of(account);
        if (team is { IsRoom: false } && team.Captain != account.Id)
            return RESULT.TeamNotReady;
        if (team is { IsRoom: false })
            guests.Hurry(team);
        var members = team is { IsRoom: false } ? team.Members : [];
        if (members.Any(member => member.Account is { IsPlaying: true }))
            return RESULT.TeamPvping;
        if (rooms.Find(new WorkshopSetting { MapId = map.Id, SubMapId = variant.Id }, Math.Max(1, members.Count), account) is not { } room)
            return RESULT.WorkshopNoSuitableRoom;
        foreach (var friend in members.Where(member => member.Cast != null).ToList())
        {
            teams.Remove(team!, friend);
            teams.SitDown(room, friend.Cast!);
        }
        foreach (var other in members.Select(member => member.Account).OfType<Account>().Where(other => other != account))
            other.Notify(CSMsgID.NtfWorkshopMatchResult, new CSNtfWorkshopMatchResult { Success = true, TeamID = room.Id });
        (response.Success, response.TeamID) = (true, room.Id);
        return RESULT.Success;
    }

    RESULT Keep(Account account, CSReqFavouriteWorkshopMap request, CSRspFavouriteWorkshopMap response)
    {
        var (map, favourites, shortcuts) = (request.MapID, account.Save.FavouriteMaps, account.Save.ShortcutMaps);
        var most = tables.Common.WorkShopCollectionMaximum is > 0 and var limit ? (int)limit : DefaultMost;
        if (!request.IsFavourite)
        {
            if (favourites.Remove(map))
                opinions.Change((int)map, count => count.Saved--);
            shortcuts.Remove(map);
        }
        else if (maps.Find(map) == null)
            return RESULT.WorkshopMapNotFound;
        else if (favourites.Count >= most)
        {
            account.Lobby!.Current.Answer.ErrMsg = Full;
            return RESULT.Fail;
        }
        else if (!favourites.Contains(map))
        {
            favourites.Add(map);
            shortcuts.Add(map);
            opinions.Change((int)map, count => count.Saved++);
        }
        response.Success = true;
        return RESULT.Success;
    }

    /// <summary>One vote each, which can be changed.</summary>
    RESULT Vote(Account account, CSReqScoreWorkshopMap request, CSRspScoreWorkshopMap response)
    {
        if (maps.Find(request.MapID) == null)
            return RESULT.WorkshopMapNotFound;
        var vote = account.Save.MapVotes.FirstOrDefault(vote => vote.MapID == request.MapID);
        if (vote?.IsLike == request.IsLike)
            return RESULT.Success;
        var taken = vote == null ? 0 : 1;
        if (vote == null)
            account.Save.MapVotes.Add(vote = new ScoredMap { MapID = request.MapID });
        vote.IsLike = request.IsLike;
        opinions.Change((int)request.MapID,
            count => (count.Good, count.Bad) = request.IsLike ? (count.Good + 1, count.Bad - taken) : (count.Good - taken, count.Bad + 1));
        return RESULT.Success;
    }

    /// <summary>The cast plays some maps and not others.</summary>
    VisitMapPlayer? VisitOf(string friend, uint map)
    {
        var now = Calendar.Now(clock);
        if (CastList.Find(friend) is { } member)
            return (member.Number + map) % 3 == 0
                ? new() { PlayerID = friend,
                    VisitTime = now - TimeSpan.SecondsPerHour * (1 + member.Number * map % 7 * HoursBetweenVisits) } : null;
        return accounts.Find(friend)?.Save.PlayedMaps.TryGetValue(map, out var time) == true
            ? new() { PlayerID = friend, VisitTime = time } : null;
    }
}
