using Mirevo.Client.Battle;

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
}
