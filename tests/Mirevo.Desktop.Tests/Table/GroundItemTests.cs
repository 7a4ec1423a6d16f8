namespace Mirevo.Desktop.Tests.Table;

[Collection(nameof(Game))]
public class GroundItemTests
{
    /// <summary>What a creep leaves hops out of it and lies on its cell. One click picks it up.</summary>
    [Fact]
    public void ACreepLeavesAnItem()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.GoTo(1, ERoundPhase.RP_BATTLE);
        Entity item = default;
        match.Until(() => (item = match.All<MoveData>().FirstOrDefault(moved => match.IsOn<GroundItemPerformerType>(moved))) != default);
        var highest = 0f;
        match.Until(() =>
        {
            highest = Math.Max(highest, match.Entities.Get<Position>(item).position.Y);
            return !match.Entities.Has<MoveData>(item) && match.FigureOf(item) != null;
        });
        Assert.True(highest > .5f);
        match.Run(.1f);
        Assert.Equal(0, match.FigureOf(item)!.Position.Y);

        match.Press(match.FigureOf(item)!.Position);
        match.Until(() => match.Player.playerCPPCore.bag_items.Count == 1);
        match.Run(.2f);
        Assert.Null(match.FigureOf(item));
        Assert.Empty(match.All<GroundItem>());
    }

    /// <summary>A fighter may fall before the list of items tells what it leaves; some leave nothing.</summary>
    [Fact]
    public void UnknownItemsAreForgotten()
    {
        using var match = new ShownMatch();
        BattleWorld.instance!.groundItemSystem.PushShowGroundItem(4711, match.Player.playerCPPCore);
        BattleWorld.instance!.groundItemSystem.PushShowGroundItem(5, 9, match.Player.playerCPPCore);
        match.Run(1.5f);
        Assert.Empty(match.Complaints);
        Assert.Empty(match.All<GroundItem>());
    }
}
