using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>Tells how a match stands, or how it ended, in the records of the client.</summary>
static class MatchReport
{
    public static CSDTPvpCampResult Of(MatchHost match, IReadOnlyList<PvpPlayerData> players) => new()
    {
        Camp =
        {
            match.State.Players.GroupBy(player => player.Team).OrderBy(team => team.First().Rank).Select(team => new CSDTCampData
            {
                Camp = players[team.First().Index].Camp,
                Rank = (uint)team.First().Rank,
                // The client takes a match as decided once everybody is out but the winners.
                WinType = match.IsOver && team.First().Rank == 0 ? WINTYPE.Win : WINTYPE.Fail,
                PlayerStat = { team.Select(player => Describe(player, players[player.Index], match)) },
            }),
        },
    };

    /// <summary>What one person hears of the end, without the rewards.</summary>
    public static CSNtfPvpStatus StatusOf(BattleRoom room, CSDTPvpCampResult result) => new()
    {
        PvpId = room.Id,
        Status = 1,
        Mode = room.Mode,
        MeleeRule = room.Kind.MeleeRule,
        CustomSubMode = room.Kind.SubMode,
        CampResult = result,
    };

    static CSDTPvpPlayerStat Describe(PlayerState player, PvpPlayerData data, MatchHost match)
    {
        var damage = match.RecordsOf(player.Index).SelectMany(record => record.Damage).ToList();
        return new()
        {
            Id = data.Id,
            UsrName = data.UsrName,
            IsRobot = data.IsRobot,
            PlayerIndex = data.Index,
            HeadPic = data.HeadPic,
            ChessPlayer = data.ChessPlayerSkin,
            MMR = data.MMR,
            Country = data.Country,
            CurShowItems = { data.CurShowItems },
            // Some modes end while several players stand. They are out too: the client shows no place before.
            IsDeath = player.IsDead || match.IsOver && player.Rank > 0,
            LeaveInAdvance = player.Surrendered,
            Hp = (uint)player.Hp,
            ChessPlayerLvl = (uint)player.Level,
            Round = (uint)player.AliveRounds,
            WinRound = (uint)player.Wins,
            FailRound = (uint)player.Losses,
            DrawRound = (uint)player.Draws,
            Money = (uint)player.Gold,
            KillNum = (uint)damage.Sum(piece => piece.Kills),
            ChessList = { player.Lineup.Select(piece => (uint)piece.Id) },
            ShowChessList = { player.Lineup.Select(Describe) },
            Fetters = { player.LineupBuffs.Select(buff => new CSDTFetters { ResId = (uint)buff.SynergyId, EffectNum = (uint)buff.Tier }) },
            PvpMvp = new()
            {
                HurtMax = (uint)damage.Select(piece => piece.Dealt).DefaultIfEmpty().Max(),
                BearHurtMax = (uint)damage.Select(piece => piece.Taken).DefaultIfEmpty().Max(),
            },
        };
    }

    static Contest Describe(LineupPiece piece) => new()
    {
        ChessId = (uint)piece.Id,
        X = (uint)piece.X,
        Y = (uint)piece.Y,
        Equip = { piece.Items.Where(item => item.Id != 0).Select(item => (uint)item.Id) },
    };
}
