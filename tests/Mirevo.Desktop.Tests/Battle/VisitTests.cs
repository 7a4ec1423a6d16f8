using Mirevo.Client.Battle;

namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class VisitTests
{
    const int Hero = 110013;

    /// <summary>Visitors see the table from the other side, and press what they see.</summary>
    [Fact]
    public void EachCellIsWhereItsPieceIsShown()
    {
        using var match = new ShownMatch("match:7");
        var (server, player) = (BattleLogicHelper.LocalServer, ShownMatch.Player);
        server.setPlayerLevel((int)player.ID, 4, 0);
        for (var x = 1; x < 5; x++) server.addChessToMap((int)player.ID, Hero, x, 3);
        while (BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_BATTLE || player.playerCPPCore.isCurrentHome)
        {
            server.goNextStage();
            match.Run(.1f);
        }
        match.Until(() => player.totalCharacters.Count > 4);
        var entities = World.Default!.Entities;
        Assert.All(player.totalCharacters, fighter =>
        {
            var (place, shown) = (entities.Get<Position>(fighter).position, BattleLogicHelper.GetAreaScenePosition(fighter, entities));
            var cell = SceneTemplatesArea.Instance.GetGrid((int)MathF.Floor(shown.X + 4), (int)MathF.Floor(shown.Z + 4))!;
            Assert.Equal((MathF.Round(place.X), MathF.Round(place.Z)), (cell.GridX, cell.GridY));
        });

        match.Until(() => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.1f);
        Assert.Equal((0, 0), (SceneTemplatesArea.Instance.GetGrid(0, 0)!.GridX, SceneTemplatesArea.Instance.GetGrid(0, 0)!.GridY));
    }
}
