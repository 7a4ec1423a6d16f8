namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class FaultTests
{
    [Fact]
    public void DamagedMessagesChangeNothing()
    {
        using var battle = new OnlineBattle();
        battle.Run(400);
        var sound = battle.Latest;
        var callbacks = battle.Client.Log.Count;

        foreach (var damaged in Damage(sound))
        {
            Assert.ThrowsAny<Exception>(() => battle.Deliver(damaged));
            Assert.False(battle.Host.Receive(2, damaged));
        }
        Assert.Equal(callbacks, battle.Client.Log.Count);
        Assert.DoesNotContain(battle.Client.Log, line => line.StartsWith("log "));

        battle.Deliver(sound); // a repeated one makes the client ask for the whole match
        battle.Run(400);
        Assert.Equal(battle.Host.State.Players[2].Gold, battle.Client.Self.current_gold);
    }

    [Fact]
    public void MoreCommandsThanAMessageHoldsAllArrive()
    {
        using var battle = new OnlineBattle();
        battle.Run(300);
        for (var i = 0; i < 600; i++)
            battle.Client.Own.req_SetShopRefreshLock(i % 2 == 0);
        battle.Client.Own.req_SetAutoUpgrade(!battle.Client.Self.auto_upgrade);
        var wished = !battle.Client.Self.auto_upgrade;
        battle.Run(5);
        Assert.Equal(wished, battle.Client.Self.auto_upgrade);
    }

    /// <summary>The client takes the first of its players that has hit points for its own.</summary>
    [Fact]
    public void WhoReturnsBetweenTheLastBlowAndTheEndStillHasAPlayer()
    {
        using var battle = new OnlineBattle(mayCheat: true);
        battle.Run(3);
        var self = battle.Host.State.Players[OnlineBattle.Seat];
        battle.Client.Own.req_CheatCode(self.Index, (int)CheatCode.SetHP, 1, 0);
        while (!battle.Host.IsOver && self.Hp != 0)
            battle.Run(1);
        var client = battle.Enter(self.Index);
        for (var frame = 0; frame < 10 && client.Players.Count == 0; frame++)
            battle.Run(1);
        Assert.False(self.IsDead);
        Assert.Equal(1, client.Self.current_hp);
        battle.Run(30);
        Assert.Equal(0, client.Self.current_hp);
    }

    [Fact]
    public void DamagedFightsAreRefused()
    {
        var log = FirstFight();
        foreach (var damaged in Damage(log))
            Assert.ThrowsAny<Exception>(() => new TestReplay(damaged));
    }

    [Fact]
    public void FightReplaysAlikeAfterRewinding()
    {
        using var replay = new TestReplay(FirstFight());
        replay.PlayToEnd();
        var (steps, first) = (replay.Steps, replay.Log.ToArray());
        Assert.Contains(first, line => line.Contains("loses"));
        replay.Rewind();
        Assert.Equal(0, replay.Living);
        replay.PlayToEnd();
        Assert.Equal((steps, string.Join("\n", first)), (replay.Steps, string.Join("\n", replay.Log)));
    }

    [Fact]
    public void ShotsOutliveTheirEndSoThatTheirLastEffectIsSeen()
    {
        using var replay = new TestReplay(FirstFight());
        replay.PlayToEnd();
        Assert.Contains(30, replay.ShotsStayed);
        Assert.All(replay.ShotsStayed, steps => Assert.Equal(30, steps));
    }

    [Fact]
    public void ErrorInACallbackComesOutOfTheCallThatLedToIt()
    {
        using var battle = new OfflineBattle();
        battle.Run(3);
        battle.Client.OnPhase = phase => throw new InvalidOperationException($"no window for {phase}");
        var error = Assert.Throws<InvalidOperationException>(battle.Server.goNextStage);
        Assert.Equal("no window for RP_BUILD_FORMATION", error.Message);

        battle.Client.OnPhase = null;
        battle.Run(10);
        battle.Server.goNextStage();
        Assert.Equal("onNewPhase RP_PREPARE_BATTLE", battle.Client.Log.Last(line => line.StartsWith("onNewPhase")));
    }

    static byte[] FirstFight()
    {
        using var battle = new OfflineBattle();
        battle.Run(3);
        battle.Server.goNextStage();
        battle.Client.Own.req_BuyChess(battle.Client.Self.shop_contents[0].handle);
        battle.Client.Own.req_AutoFormationOn(true);
        battle.Run(3);
        battle.Server.goNextStage();
        battle.Run(3);
        return Assert.Single(battle.Client.Replays).Log;
    }

    /// <summary>Cut off at some places, and with single bits turned all over.</summary>
    static IEnumerable<byte[]> Damage(byte[] sound)
    {
        for (var length = 0; length < sound.Length; length += 1 + sound.Length / 20)
            yield return sound[..length];
        for (var i = 0; i < sound.Length; i += 1 + sound.Length / 50)
        {
            var flipped = (byte[])sound.Clone();
            flipped[i] ^= (byte)(1 << i % 8);
            yield return flipped;
        }
    }
}
