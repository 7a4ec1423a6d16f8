namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class VisitTests
{
    /// <summary>Visitors see the table from the other side, and press what they see.</summary>
    [Fact]
    public void EachCellIsWhereItsPieceIsShown()
    {
        using var match = new ShownMatch("match");
        match.PlaceArmy();
        var player = match.Player;
        for (var round = 4; round == 4 || player.playerCPPCore.isCurrentHome; round++)
            match.GoTo(round, ERoundPhase.RP_BATTLE);
        match.Until(() => player.totalCharacters.Count > 4);
        Assert.All(player.totalCharacters, fighter =>
        {
            var (place, shown) =
                (match.Entities.Get<Position>(fighter).position, BattleLogicHelper.GetAreaScenePosition(fighter, match.Entities));
            var cell = SceneTemplatesArea.Instance.GetGrid((int)MathF.Floor(shown.X + 4), (int)MathF.Floor(shown.Z + 4))!;
            Assert.Equal((MathF.Round(place.X), MathF.Round(place.Z)), (cell.GridX, cell.GridY));
        });

        match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.1f);
        Assert.Equal((0, 0), (SceneTemplatesArea.Instance.GetGrid(0, 0)!.GridX, SceneTemplatesArea.Instance.GetGrid(0, 0)!.GridY));
    }

    /// <summary>Nobody counts them during a fight, and the board is the same afterwards.</summary>
    [Fact]
    public void WhoComesBackAfterAFightFindsThePiecesCounted()
    {
        using var match = new ShownMatch("match");
        match.PlaceArmy();
        match.GoTo(4, ERoundPhase.RP_AFTER_BATTLE);
        match.Return("match", isLoaded: static () => true);
        match.Run(.2f);
        match.GoTo(5, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(1);
        Assert.Equal("4/4", UIBattleInfoPanel.Instance.Text_ChessmanCount.Content);
    }

    [Fact]
    public void AClientThatMissesTheFightShowsNobodyTwice()
    {
        using var match = new ShownMatch("match");
        match.PlaceArmy();
        match.GoTo(4, ERoundPhase.RP_AFTER_BATTLE);
        match.Run(1);
        var places = match.All<SinglePerformerData>().Select(match.FigureOf).OfType<Node>().Where(static figure => figure.ActiveInTree)
            .Select(static figure => figure.Position).ToList();
        Assert.Equal(places.Distinct().Count(), places.Count);
    }

    /// <summary>After a lost connection the client builds the match anew, and the fight may begin while it does.</summary>
    [Theory]
    [InlineData(ERoundPhase.RP_PREPARE_BATTLE)]
    [InlineData(ERoundPhase.RP_BATTLE)]
    public void WhoComesBackIntoAFightSeesItAsBefore(ERoundPhase phase)
    {
        using var match = new ShownMatch("match-team");
        match.PlaceArmy();
        match.GoTo(4, phase);
        match.Return("match-team", isLoaded: () => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BATTLE);
        match.Run(1);
        var turned = BattleWorld.instance!.battleClientData.playerInvertMap;
        Assert.All(BattleLogicHelper.PlayerList, player =>
        {
            Assert.Equal(!player.playerCPPCore.isCurrentHome, turned[(int)player.ID]);
            Assert.Equal([player.ID, player.battleAreaLogic.EnemyId],
                player.battleAreaLogic.ChessPlayers.Select(avatar => avatar.Player.ID));
            Assert.Equal(player.playerCPPCore.battle_results.Count < 4, player.IsFighting);
        });
        Assert.All(match.Player.Team!.PlayerList, player => Assert.NotEqual(0, player.battleAreaLogic.videoPlayer.swigCPtr));
    }

    /// <summary>After the server's end a match waits for its players. Who is there first sees the same fight as who comes last.</summary>
    [Fact]
    public void AFightStandsStillWithItsMatch()
    {
        using var match = new ShownMatch("match");
        match.PlaceArmy();
        match.GoTo(4, ERoundPhase.RP_BATTLE);
        match.Until(() => Damage() > 0);
        var context = BattleWorld.instance!.cppCoreDefine!;
        (var server, context.frameProcessor) = (context.frameProcessor, null);
        match.Run(1); // news may take so long
        var before = Damage();
        match.Run(4);
        Assert.Equal(before, Damage());
        context.frameProcessor = server;
        match.Until(() => Damage() > before);

        long Damage() => match.Player.CacheData.ChessmanStatDict.Values.Sum(static piece => (long)piece.TotalDamage);
    }

    /// <summary>Who is out, or watches somebody who is, would look at an empty board.</summary>
    [Fact]
    public void WhoeverIsOutSeesHowTheBestOfTheOthersPlays()
    {
        using var match = new ShownMatch("match");
        for (var round = 2; !match.Player.playerCPPCore.is_dead; round++)
            match.GoTo(round, ERoundPhase.RP_AFTER_BATTLE);
        match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.2f);
        Assert.Equal(0, BattleLogicHelper.LockPlayer!.playerCPPCore.rank);
        Assert.False(UIBattleInfoPanel.Instance.GuideButton_ReadChessBook.Node.ActiveSelf);
    }

    /// <summary>The fight is about to begin: the watched board changes at once, and only that one is there.</summary>
    [Fact]
    public void WhoLooksAtAVisitorLateInThePreparationSeesTheBoard()
    {
        using var match = new ShownMatch("match");
        match.PlaceArmy();
        match.GoTo(4, ERoundPhase.RP_PREPARE_BATTLE);
        match.Run(1.2f);
        var other = BattleLogicHelper.PlayerList.First(player => player != match.Player && !player.playerCPPCore.isCurrentHome);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(other);
        match.Run(1);
        Assert.Equal([other], BattleLogicHelper.PlayerList.Where(player => player.battleAreaLogic.Visible));
    }

    [Fact]
    public void ItemsStillLieThereForWhoComesBack()
    {
        using var match = new ShownMatch("match");
        match.PlaceArmy();
        match.GoTo(1, ERoundPhase.RP_BATTLE);
        match.Until(() => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_AFTER_BATTLE);
        match.Run(.5f);
        Assert.NotEmpty(match.All<GroundItem>());
        match.Return("match", isLoaded: static () => true);
        match.Run(2);
        Assert.NotEmpty(match.All<GroundItem>());
    }

    /// <summary>There is no round for which they would come back: the match ends over an empty board if they leave.</summary>
    [Theory]
    [InlineData("another round follows", false)]
    [InlineData("the last round", true)]
    [InlineData("nobody else is left", true)]
    public void NobodyGoesHomeFromTheLastFight(string when, bool isLast)
    {
        using var match = new ShownMatch("match");
        match.PlaceArmy();
        var mostRivals = when == "nobody else is left" ? 1 : 7;
        for (var round = 4; round == 4 || match.Player.playerCPPCore.isCurrentHome || BattleLogicHelper.Context.is_creep_round
            || Rivals().Count > mostRivals; round++)
        {
            foreach (var rival in Rivals()) // whoever loses is out, but for the last one
                match.Server.setPlayerHp((int)rival.ID, Rivals().Count > mostRivals ? 1 : 100);
            match.GoTo(round, ERoundPhase.RP_BATTLE);
        }
        var rules = BattleLogicHelper.ModeCfg.Common;
        var usual = rules.MaxRound;
        try
        {
            if (when == "the last round")
                rules.MaxRound = (int)BattleLogicHelper.Context.currentRound;
            if (when == "nobody else is left")
                match.Server.setPlayerHp((int)Rivals()[0].ID, 1);
            match.Until(() => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_AFTER_BATTLE);
            match.Run(.04f);
            Assert.Equal(!isLast, UIBattleInfoPanel.Instance.Rect_WaitBattleOver.ActiveSelf); // "The next round begins soon"
            var least = 1f;
            while (BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_AFTER_BATTLE)
            {
                least = Smallest(match, match.Player, least);
                match.Run(.04f);
            }
            Assert.Equal(isLast, least > .5f);
        }
        finally { rules.MaxRound = usual; }

        List<ChessPlayerBridge> Rivals() => BattleLogicHelper.PlayerList.FindAll(other => other != match.Player && !other.IsOut);
    }

    /// <summary>The own visitors go home after a defeat; on the board beside it the mate has won.</summary>
    [Fact]
    public void OnlyTheOwnVisitorsLeave()
    {
        using var match = new ShownMatch("match-team");
        var mate = match.Player.Teammate!;
        match.Server.setPlayerLevel((int)mate.ID, 8, 0);
        for (var x = 0; x < 8; x++)
            foreach (var player in BattleLogicHelper.PlayerList)
                if (player == mate || player != match.Player && x < 2)
                    match.Server.addChessToMap((int)player.ID, 110013 + 60 * (x % 4), x, 3);
        for (var round = 4; round == 4 || !match.Player.playerCPPCore.isCurrentHome || BattleLogicHelper.Context.is_creep_round; round++)
            match.GoTo(round, ERoundPhase.RP_BATTLE);
        match.Until(() => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_AFTER_BATTLE);
        Assert.Equal((false, true), (HasWon(match.Player), HasWon(mate)));
        var (own, others) = (1f, 1f);
        while (BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_AFTER_BATTLE)
        {
            (own, others) = (Smallest(match, match.Player, own), Smallest(match, mate, others));
            match.Run(.04f);
        }
        Assert.True(own < .3f && others > .5f, $"{own} {others}");

        static bool HasWon(ChessPlayerBridge player) => player.playerCPPCore.battle_results[^1].isWinner;
    }

    static float Smallest(ShownMatch match, ChessPlayerBridge player, float least) =>
        player.totalCharacters.Select(match.FigureOf).OfType<Node>()
            .Where(static figure => figure.ActiveInTree).Aggregate(least, static (size, figure) => Math.Min(size, figure.LocalScale.X));
}
