namespace Mirevo.Desktop.Tests.Table;

[Collection(nameof(Game))]
public class GhostTests
{
    [Fact]
    public void CreepsAreSeenWhileBuildingAndOnlyThen()
    {
        using var match = new ShownMatch();
        match.Run(1);
        var creeps = BattleLogicHelper.Context.creeps.Select(creep => new Vector3(7 - creep.x, 0, 7 - creep.y)).ToList();
        Assert.NotEmpty(creeps);
        Assert.Equal(creeps.Order(_placeOrder), Ghosts(match).Order(_placeOrder));

        match.GoTo(1, ERoundPhase.RP_PREPARE_BATTLE);
        match.Run(.1f);
        Assert.Empty(match.All<ForeastChess>());

        match.GoTo(2, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(1);
        Assert.Equal(BattleLogicHelper.Context.creeps.Count, Ghosts(match).Count);
    }

    /// <summary>The last two see what the other one does, as a duel of wits. Before that nobody does.</summary>
    [Fact]
    public void TheLastTwoSeeEachOther()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.GoTo(4, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        Assert.Empty(Ghosts(match));

        for (var round = 5; BattleForecastEnemySystem.NoNeedShowForcastChess(); round++)
        {
            foreach (var player in BattleLogicHelper.PlayerList)
                match.Server.setPlayerHp((int)player.ID, player.ID < 2 ? 100 : 0);
            match.GoTo(round, ERoundPhase.RP_BUILD_FORMATION);
        }
        while (BattleLogicHelper.Context.is_creep_round)
            match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        var other = BattleLogicHelper.GetPlayer((uint)match.Player.playerCPPCore.current_enemy)!;
        Assert.Equal(other.GetBattleCardCount(false), Ghosts(match).Count);

        var piece = other.playerCPPCore.current_formation.SelectMany(row => row).First(piece => piece.handle != 0).handle;
        var free = Enumerable.Range(0, 8).First(x => other.playerCPPCore.current_formation[0][x].handle == 0);
        BattleWorld.instance!.cppCoreDefine!.clientPlayerControllers![other.ID].req_MoveCharacterToMap(piece, (byte)free, 0);
        match.Run(.5f);
        Assert.Contains(new Vector3(7 - free, 0, 7), Ghosts(match));

        match.Server.removeChess((int)other.ID, piece);
        match.Run(.5f);
        Assert.Equal(other.GetBattleCardCount(false), Ghosts(match).Count);
    }

    static readonly Comparer<Vector3> _placeOrder = Comparer<Vector3>.Create((a, b) => (a.X, a.Z).CompareTo((b.X, b.Z)));

    static List<Vector3> Ghosts(ShownMatch match) =>
        [.. match.All<ForeastChess>().Where(ghost => match.Entities.Get<AreaOwner>(ghost).index == match.Index)
            .Select(ghost => match.Entities.Get<Position>(ghost).position)];
}
