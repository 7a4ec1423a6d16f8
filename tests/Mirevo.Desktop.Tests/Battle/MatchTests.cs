namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class MatchTests
{
    [Fact]
    public void OfflineMatchRunsToItsEnd()
    {
        SwigMemoryCounter.Instance.Check();
        using (var battle = new OfflineBattle())
        {
            battle.Run(3);
            var player = new TestPlayer(battle.Client);
            for (var phases = 0; !battle.IsOver; phases++)
            {
                Assert.True(phases < 4 * 50, "The match does not end.");
                PlayPhase(battle, player);
                battle.Server.goNextStage();
                battle.Run(2);
            }

            var (game, players) = (battle.Client.Game, battle.Client.Players);
            Assert.Empty(battle.Errors);
            Assert.Equal(ERoundPhase.RP_GAME_OVER, game.currentPhase);
            Assert.Equal(Enumerable.Range(0, 8), players.Select(other => other.rank).Order());
            Assert.All(players,
                other =>
                    Assert.Equal(Enumerable.Range(1, other.battle_results.Count), other.battle_results.Select(result => result.round)));
            Assert.Equal(game.currentRound, players.Single(other => other.rank == 0).battle_results.Count);
            Assert.True(players.Single(other => other.rank == 7).battle_results.Count < game.currentRound, "Who is out fights no more.");
            Assert.Equal(["buy", "craft", "equip", "field", "learn", "offer", "pick", "refresh", "sell"], player.Done.Order());
            Assert.All(battle.Client.Replays, fight => PlayFight(fight.Log));
        }
        Assert.Equal(0, SwigMemoryCounter.Instance.Count);
    }

    [Fact]
    public void CallbacksComeInTheOrderThatTheClientBuildsOn()
    {
        using var battle = new OfflineBattle();
        var player = new TestPlayer(battle.Client);
        while (battle.Client.Game.swigCPtr == 0 || battle.Client.Game.currentRound < 5)
        {
            battle.Run(25);
            if (battle.Client.Game.currentPhase == ERoundPhase.RP_BUILD_FORMATION)
                player.Play();
        }

        var log = battle.Client.Log;
        Assert.Equal([.. Enumerable.Repeat("createPlayer", 8), .. Enumerable.Range(0, 8).Select(i => $"{i} onCreate {i}")], log.Take(16));
        var phase = "";
        for (var i = 0; i < log.Count; i++)
        {
            if (log[i].StartsWith("onNewPhase"))
                phase = log[i]["onNewPhase ".Length..];
            // The winner's avatar strikes in this phase, and the result must be there before the hit points go.
            if (log[i].Contains("onNewbattleResult"))
                Assert.Equal("RP_BATTLE", phase);
            if (log[i].Contains("onHpModify"))
                Assert.Contains(log.Take(i), line => line.StartsWith(log[i][..2] + "onNewBattleReport"));
            if (log[i].Contains("onConsumed"))
                Assert.Contains(log.Take(i), line => line.StartsWith(log[i][..2] + "onNewUpgrade"));
            if (log[i].StartsWith("removeChess"))
                Assert.Contains(" piece on", log[i - 1]);
        }
    }

    [Fact]
    public void AJumpToAnotherRoundBeginsANewPhase()
    {
        using var battle = new OfflineBattle();
        battle.Run(3);
        battle.Server.goNextStage();
        var before = battle.Client.Log.Count;
        battle.Server.setRound(6, false);
        battle.Run(2);
        Assert.Contains("onNewPhase RP_BUILD_FORMATION", battle.Client.Log.Skip(before));
    }

    [Fact]
    public void TestPanelsSetLevelsAndDropItemsWhereTheySay()
    {
        const int Item = 6001, Nothing = 1;
        using var battle = new OfflineBattle();
        battle.Run(3);
        battle.Server.goNextStage();
        battle.Server.setPlayerLevel(0, 5, 3);
        battle.Server.dropEquipment(0, Item, 2, 6);
        battle.Server.dropEquipment(0, Nothing, 2, 6);
        battle.Server.dropEquipment(0, Item, 2, 8);
        battle.Run(2);
        var self = battle.Client.Self;
        Assert.Equal((5, 3), (self.current_level, self.current_exp));
        var dropped = Assert.Single(self.ground_items, item => item.id != 0);
        Assert.Equal((Item, 2, 6), ((int)dropped.id, dropped.x, dropped.y));
    }

    [Fact]
    public void ReturningPlayerFindsTheMatchAsItStands()
    {
        using var battle = new OnlineBattle();
        var player = new TestPlayer(battle.Client);
        for (var second = 0; second < 60; second++)
        {
            battle.Run(25);
            player.Play();
        }
        var before = Describe(battle.Client);
        battle.Enter(OnlineBattle.Seat);
        battle.Run(2);
        Assert.Equal(before, Describe(battle.Client));

        // Others' shops are nobody's business.
        Assert.All(battle.Client.Players, other => Assert.Equal(other.index == 2, other.shop_contents.Any(piece => piece.id != 0)));
    }

    [Fact]
    public void ClientsCountOnOnlyWhileTheMatchDoes()
    {
        using var battle = new OnlineBattle();
        battle.Run(150); // the first round
        var passed = Passed();
        battle.Wait(TimeSpan.FromSeconds(2));
        Assert.Equal(passed + 2, Passed(), .1);
        battle.Host.StandStill();
        battle.Step(TimeSpan.Zero);
        passed = Passed();
        battle.Wait(TimeSpan.FromSeconds(2));
        Assert.Equal(passed, Passed());
        battle.Run(50);
        Assert.Equal(passed + 2, Passed(), .1);

        float Passed() => battle.Client.Game.round_last_time;
    }

    static void PlayPhase(OfflineBattle battle, TestPlayer player)
    {
        for (var turn = 0; turn < 4 && battle.Client.Game.currentPhase == ERoundPhase.RP_BUILD_FORMATION; turn++)
        {
            player.Play();
            battle.Run(2);
        }
    }

    static void PlayFight(byte[] log)
    {
        using var replay = new TestReplay(log);
        replay.PlayToEnd();
    }

    static string Describe(TestClient client) => string.Join("\n", client.Players.Select(player =>
        $"{player.index}: {player.current_hp} hp, {player.current_gold} gold, level {player.current_level}, " +
        string.Join(" ", player.current_formation.Concat(player.current_bag).SelectMany(row => row).Select(piece => piece.id))));
}
