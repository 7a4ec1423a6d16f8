using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>Tells how a match stands, or how it ended, in the records of the client.</summary>
static class MatchReport
{
    /// <summary>Results number items from here, and name pieces by their models.</summary>
    const uint FirstItem = 6000, FirstPiece = 110_000, FirstModel = 1_000_000, ModelsOfPiece = 100;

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
    public static CSNtfPvpStatus StatusOf(BattleRoom room, string person, CSDTPvpCampResult result) => new()
    {
        PvpId = room.NumberOf(person),
        Status = 1,
        Mode = room.Mode,
        MeleeRule = room.Kind.MeleeRule,
        CustomSubMode = room.Kind.SubMode,
        TournamentId = room.Kind.Cup,
        TournamentGameId = room.Kind.CupGame,
        CampResult = result,
    };

    /// <summary>How it ended for all.</summary>
    public static CSNtfPvpEnd EndOf(BattleRoom room, string person, CSDTPvpCampResult result) =>
        new() { PvpId = room.NumberOf(person), Mode = room.Mode, CampResult = result };

    /// <summary>What the pot held at the end, and who won how much of it. Null for a match without one.</summary>
    public static CSRspGetEvalAward? PotOf(MatchHost match, IReadOnlyList<PvpPlayerData> players)
    {
        if (match.PotMoney == 0)
            return null;
        var pot = new CSRspGetEvalAward { TotalJackpot = Money(match.State.Jackpot) };
        foreach (var player in match.State.Players)
            pot.PvpIncomes[players[player.Index].Id] = Money(player.TokensToWin);
        return pot;

        CSDTEvalAward Money(int amount) => new() { Awards = { new Award { Id = (uint)match.PotMoney, Count = (uint)amount } } };
    }

    static CSDTPvpPlayerStat Describe(PlayerState player, PvpPlayerData data, MatchHost match)
    {
        var result = match.ResultOf(player.Index);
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
            Province = data.Province,
            CurShowItems = { data.CurShowItems },
            // Some modes end while several players stand. They are out too: the client shows no place before.
            IsDeath = player.IsDead || match.IsOver && player.Rank > 0,
            LeaveInAdvance = player.Surrendered || player.HasLeft,
            Hp = (uint)result.Hp,
            ChessPlayerLvl = (uint)result.Level,
            Round = (uint)result.Rounds,
            WinRound = (uint)result.Wins,
            FailRound = (uint)result.Losses,
            DrawRound = (uint)result.Draws,
            Money = (uint)result.Gold,
            TotalValue = (uint)result.TotalValue,
            KillNum = (uint)result.Kills,
            DeathNum = (uint)result.Deaths,
            SurviveTime = (uint)result.SurvivedSeconds,
            ChessList = { result.Lineup.Where(piece => !piece.IsLent).Select(piece => ModelOf(piece.Id)) },
            ShareChessList = { result.Lineup.Where(piece => piece.IsLent).Select(piece => ModelOf(piece.Id)) },
            ShowChessList = { result.Lineup.Select(Describe) },
            Fetters = { result.Synergies.Select(buff => new CSDTFetters { ResId = (uint)buff.SynergyId, EffectNum = (uint)buff.Tier }) },
            PvpMvp = new() { HurtMax = (uint)result.MostDamageDealt, BearHurtMax = (uint)result.MostDamageTaken },
        };
    }

    /// <summary>What a piece of a result carried, by the rows of both.</summary>
    public static IEnumerable<(int Piece, int Item)> Carried(Contest piece) => piece.Equip.Select(
        item => ((int)(FirstPiece + (piece.ChessId - FirstModel) / ModelsOfPiece), (int)(FirstItem + item)));

    public static uint ModelOf(int piece) => FirstModel + ((uint)piece - FirstPiece) * ModelsOfPiece;

    static Contest Describe(LineupPiece piece) => new()
    {
        ChessId = ModelOf(piece.Id),
        X = (uint)piece.X,
        Y = (uint)piece.Y,
        Equip = { piece.Items.Where(item => item.Id != 0).Select(item => (uint)item.Id - FirstItem) },
        ChessmanCardTag = piece.IsLent ? 1u : 0,
    };
}
