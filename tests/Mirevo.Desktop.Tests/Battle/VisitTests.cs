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
        for (var round = 4; round == 4 || player.playerCPPCore.isCurrentHome; round++) match.GoTo(round, ERoundPhase.RP_BATTLE);
        match.Until(() => player.totalCharacters.Count > 4);
        Assert.All(player.totalCharacters, fighter =>
        {
            var (place, shown) = (match.Entities.Get<Position>(fighter).position, BattleLogicHelper.GetAreaScenePosition(fighter, match.Entities));
            var cell = SceneTemplatesArea.Instance.GetGrid((int)MathF.Floor(shown.X + 4), (int)MathF.Floor(shown.Z + 4))!;
            Assert.Equal((MathF.Round(place.X), MathF.Round(place.Z)), (cell.GridX, cell.GridY));
        });

        match.Until(() => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.1f);
        Assert.Equal((0, 0), (SceneTemplatesArea.Instance.GetGrid(0, 0)!.GridX, SceneTemplatesArea.Instance.GetGrid(0, 0)!.GridY));
    }

    /// <summary>A lost connection ends the client's match in the midst of a fight, and the next one begins in the same fight.</summary>
    [Fact]
    public void WhoComesBackIntoAFightSeesItAsBefore()
    {
        const int Round = 4;
        using var match = new ShownMatch("match-team");
        match.GoTo(Round, ERoundPhase.RP_BATTLE);
        AssertIsSeen();

        BattleWorld.instance!.Dispose();
        match.Until(() => BattleWorld.instance == null);
        Assert.True(MatchShow.Build("match-team"));
        match.Server.setRound(Round, false);
        for (var phase = ERoundPhase.RP_BUILD_FORMATION; phase != ERoundPhase.RP_BATTLE; phase++) match.Server.goNextStage();
        match.Until(() => BattleLogicHelper.Context is { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BATTLE });
        AssertIsSeen();

        void AssertIsSeen()
        {
            match.Run(1);
            var turned = BattleWorld.instance!.battleClientData.playerInvertMap;
            Assert.All(BattleLogicHelper.PlayerList, player => Assert.Equal(!player.playerCPPCore.isCurrentHome, turned[(int)player.ID]));
            Assert.All(match.Player.Team!.PlayerList, player => Assert.NotEqual(0, player.battleAreaLogic.videoPlayer.swigCPtr));
        }
    }
}
