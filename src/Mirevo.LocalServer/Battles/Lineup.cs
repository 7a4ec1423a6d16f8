using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>Makes the records of those who take part in a match.</summary>
static class Lineup
{
    const int Places = 8;

    /// <summary>A team sits together; computer players take the other places.</summary>
    public static List<Participant> Fill(IEnumerable<TeamMember> team, int campSize)
    {
        var members = team.Select(member => (member.Account, member.Cast)).ToList();
        members.AddRange(CastList.Pick(Places + members.Count, Random.Shared.Next()).Where(cast => members.All(member => member.Cast != cast))
            .Take(Places - members.Count).Select(cast => ((Account?)null, (CastMember?)cast)).ToList());
        return [.. members.Select((member, index) => new Participant(member.Account, member.Cast, (uint)(index / campSize + 1)))];
    }

    /// <summary>The seats of a room decide who plays together. Camps are numbered without gaps.</summary>
    public static List<Participant> Of(IEnumerable<TeamMember> room, int campSize)
    {
        var camps = room.GroupBy(member => member.Slot / campSize).OrderBy(camp => camp.Key);
        return [.. camps.SelectMany((camp, index) => camp.Select(member => new Participant(member.Account, member.Cast, (uint)index + 1)))];
    }

    public static List<PvpPlayerData> Describe(IReadOnlyList<Participant> participants)
    {
        var host = participants.First(participant => participant.Account != null).Account!.Save;
        var players = participants.Select((participant, index) =>
            participant.Account != null ? Describe(participant.Account.Save) : Describe(participant.Cast!, index, host)).ToList();
        for (var index = 0; index < players.Count; index++)
            (players[index].Index, players[index].Camp) = ((uint)index, participants[index].Camp);
        return players;
    }

    public static Seat[] Seats(IEnumerable<PvpPlayerData> players) =>
        [.. players.Select(player => new Seat { Uid = player.IsRobot ? "" : player.Id, Team = (int)player.Camp - 1 })];

    static PvpPlayerData Describe(LocalSave player) => new()
    {
        Id = player.Id,
        UsrName = player.UsrName,
        Lvl = player.Base.Level,
        MMR = player.Stat.MMR,
        TMMR = player.Stat.TMMR,
        HeadPic = player.Base.HeadPic,
        SceneSkin = player.Base.Scene,
        ChessPlayerSkin = player.Base.ChessPlayer,
        DamageEffect = player.Base.DamageEffect,
        Country = player.Base.Country,
        CurShowItems = { player.Base.CurShowItems },
        Settings = { player.Settings },
        CurChessPlr = new() { Id = player.Base.ChessPlayer },
    };

    /// <summary>Its looks are those that the player's own game is sure to have.</summary>
    static PvpPlayerData Describe(CastMember member, int number, LocalSave player) => new()
    {
        Id = $"AI_{number}",
        UsrName = member.Name,
        IsRobot = true,
        Lvl = member.Level,
        MMR = member.Score,
        TMMR = member.Score,
        HeadPic = player.Base.HeadPic,
        SceneSkin = player.Base.Scene,
        ChessPlayerSkin = player.Base.ChessPlayer,
        Country = member.Country,
        CurChessPlr = new() { Id = player.Base.ChessPlayer },
    };
}
