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

    /// <summary>They are wider than a cell. The picture tells enough where a name would lie over something.</summary>
    [Fact]
    public void NamesShowWhereTheyHaveRoom()
    {
        const int Knife = 6001, Hero = 110011;
        using var match = new ShownMatch();
        match.Server.addChessToMap(match.Index, Hero, 6, 1);
        foreach (var column in (ReadOnlySpan<int>)[1, 2, 4, 6])
            match.Server.dropEquipment(match.Index, Knife, column, 1);
        match.Until(() => match.Player.currentItemHandleMap.Count == 4);
        foreach (var handle in match.Player.currentItemHandleMap.Keys)
            BattleWorld.instance!.groundItemSystem.PushShowGroundItem(handle, match.Player.playerCPPCore);
        match.Run(2);
        var items = match.All<GroundItemPerformerType>().Select(match.FigureOf).OfType<Node>().OrderBy(static item => item.Position.X);
        Assert.Equal([true, false, true, false], items.Select(static item => item.Get<GroundItem>()!.Label.ActiveSelf));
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
