namespace Mirevo.Desktop.Tests.Table;

[Collection(nameof(Game))]
public class FigureTests
{
    /// <summary>On the bench, on the board, in a fight at home and abroad: players see faces, while the fight keeps the true directions.</summary>
    [Fact]
    public void NobodyTurnsHisBackToThePlayer()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.Run(1);
        AssertFaces();
        foreach (var isHome in (ReadOnlySpan<bool>)[true, false])
        {
            do match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BATTLE);
            while (match.Player.playerCPPCore.isCurrentHome != isHome);
            for (var moment = 0; moment < 5; moment++)
            {
                match.Run(.7f);
                AssertFaces();
            }
        }
        Assert.Contains(match.All<CharacterPerformerType>(), fighter => Ahead(match.Entities.Get<Rotate>(fighter).rotate).Z > .5f);

        void AssertFaces()
        {
            var bodies = match.All<CharacterPerformerType>().Select(match.FigureOf).OfType<Node>().Select(figure => figure.GetBelow<SkinRenderer>()!.Node).ToArray();
            Assert.NotEmpty(bodies);
            Assert.All(bodies, body => Assert.InRange(Ahead(body.Rotation).Z, -1.01f, -.3f));
        }

        static Vector3 Ahead(Quaternion turn) => Vector3.Transform(Vector3.UnitZ, turn);
    }
}
