namespace Mirevo.Client.Battle;

/// <summary>Orders the recommended line-ups by how near a player is to them.</summary>
static class LineUpAdvice
{
    const int CopiesPerStar = 3;

    /// <summary>The best first.</summary>
    public static List<RecommendData> Ranked(ChessPlayerBridge player)
    {
        var offered = CfgDataMgr.Instance.RecommandList((uint)BattleLogicHelper.CreateInfo!.PvpMode) ?? [];
        var (owned, chances) = (OwnedCopies(player), Chances(player));
        var ranked = offered.Select(
            (lineUp, place) => (lineUp, Place: place, Score: Score(lineUp.ChessArray, owned, chances) / Effort(lineUp.Difficulty)))
            .OrderByDescending(entry => entry.Score).ThenBy(entry => entry.Place).Select(entry => entry.lineUp).ToList();
        ranked.ForEach(lineUp => lineUp.ToChessmanCards());
        return ranked;
    }

    /// <summary>Pieces that the player has count fully, others the more, the sooner the shop will have their missing copies.</summary>
    /// <param name="pieces">Such as 1024200 for hero 1024 with two stars.</param>
    /// <param name="owned">Copies by hero.</param>
    /// <param name="chances">
    /// How likely a place of the shop has a certain hero, by hero. Heroes that the match doesn't have are missing.
    /// </param>
    public static double Score(uint[] pieces, IReadOnlyDictionary<uint, int> owned, IReadOnlyDictionary<uint, double> chances)
    {
        var sum = 0d;
        foreach (var piece in pieces)
        {
            var (hero, stars) = (piece / 1000, piece % 1000 / 100);
            if (chances.TryGetValue(hero, out var chance))
                sum += Math.Pow(chance, Math.Max(0, CopiesOf((int)stars) - owned.GetValueOrDefault(hero)));
        }
        return sum;
    }

    static double Effort(float difficulty) => (difficulty - 1) / GlobalConfig.Instance.RecommendArgs + 1;

    static int CopiesOf(int stars) => (int)Math.Pow(CopiesPerStar, Math.Max(0, stars - 1));

    static Dictionary<uint, int> OwnedCopies(ChessPlayerBridge player)
    {
        var owned = new Dictionary<uint, int>();
        foreach (var piece in UIBattleHelper.GetOwnPieces(player))
            if (piece.Res is { } hero)
                owned[hero.CardResId] = owned.GetValueOrDefault(hero.CardResId) + CopiesOf(UIStarUpMountElement.StarsOf(hero));
        return owned;
    }

    static Dictionary<uint, double> Chances(ChessPlayerBridge player)
    {
        var rules = BattleLogicHelper.ModeCfg.Common.Chess;
        var odds = rules.GetLvPickProb(player.playerCPPCore.current_level);
        var heroes = rules.GetModeChessList().Select(id => BattleChessCardResManager.Instance.GetResById((uint)id)).OfType<ChessCardRes>()
            .DistinctBy(hero => hero.CardResId).ToArray();
        var counts = heroes.CountBy(hero => (int)hero.Quality).ToDictionary();
        return heroes.ToDictionary(hero => hero.CardResId,
            hero => odds[(int)hero.Quality] / BattleChessConfig.Percent / 100d / counts[(int)hero.Quality]);
    }
}
