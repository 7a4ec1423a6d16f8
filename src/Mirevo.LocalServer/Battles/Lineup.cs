using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>Fills the places of a match: the player first, then computer players out of the cast.</summary>
static class Lineup
{
    const int Places = 8;

    public static List<PvpPlayerData> Create(LocalSave player, PVPMODE mode, int seed)
    {
        var campSize = mode is PVPMODE.TeamBattle or PVPMODE.TeamBattleRank ? 2 : 1;
        var players = new List<PvpPlayerData> { Describe(player) };
        players.AddRange(CastList.Pick(Places - 1, seed).Select((member, index) => Describe(member, index + 1, player)));
        for (var index = 0; index < players.Count; index++)
        {
            players[index].Index = (uint)index;
            players[index].Camp = (uint)(index / campSize + 1);
        }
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
