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
}
