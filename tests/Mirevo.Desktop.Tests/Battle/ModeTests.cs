namespace Mirevo.Desktop.Tests.Battle;

/// <summary>What only some matches have.</summary>
[Collection(nameof(Battle))]
public class ModeTests
{
    [Fact]
    public void SharedPieceStandsOnTheTeammatesBoard()
    {
        using var battle = new OfflineBattle(EMVGameMode.EGM_Double);
        var client = battle.Client;
        battle.Run(3);
        battle.Server.goNextStage();
        Assert.Equal([0, 0, 1, 1, 2, 2, 3, 3], client.Players.Select(player => player.team_index));
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7], client.Players.Select(player => player.rank)); // team mates stand one below the other

        client.Own.req_BuyChess(client.Self.shop_contents[0].handle);
        battle.Run(3);
        var piece = client.Self.current_bag[0][0].handle;
        client.Own.req_SharedCharacter(piece, 1);
        battle.Run(3);
        Assert.Equal(piece, client.Self.ShadowSlot[1].SrcHandle);
        var copy = Assert.Single(client.Pieces, other => other.info.isShadowTarget).info;
        Assert.Equal((1, (int)piece, 1), (copy.owner_idx, copy.share_src_handle, copy.share_slot_idx));
        Assert.Equal(["0 onShareSlotChanged 1", "0 piece onShared"], client.Log.TakeLast(3).Where(line => line.Contains("hare")));

        client.Own.req_DisSharedCharacter(piece, 1);
        battle.Run(3);
        Assert.DoesNotContain(client.Pieces, other => other.info.isShadowTarget || other.info.isShadowSrc);
        Assert.Contains("0 piece onDisShared", client.Log);
    }

    [Fact]
    public void TokensPayForTheShop()
    {
        const string rules = """
            function OnInit()
              game:SetEnableRefreshShopWithMoney(1)
              game:SetFobblesEnableNormalShopRefresh(0)
              game:SetMoneyType(1001) -- sweets
              game:SetRefreshShopMoneyCosts(100)
              game:SetMoneyDistributeRule({50, 30, 10, 0, 0, 0, 0, 0})
              game:SetPayRefreshShopCount({{1, 2}})
            end
            """;
        using var battle = new OfflineBattle(EMVGameMode.EGM_LuaMode, rules);
        battle.Run(3);
        battle.Server.goNextStage();
        var (game, self) = (battle.Client.Game, battle.Client.Self);
        Assert.Equal((true, 1001, 1000, 2), (game.gamble_enabled, game.money_type, self.current_ttq, self.pay_shop_refresh_count));

        battle.Client.Own.req_RefeshShopWithMoney();
        battle.Run(3);
        Assert.Equal((900, 1, 100), (self.current_ttq, self.pay_shop_refresh_count, game.jackpot));
    }

    [Fact]
    public void AVoteOnGivingUpShowsItsTimeAtOnce()
    {
        using var battle = new OnlineBattle([2, 3], mode: "Normal056");
        battle.Run(3);
        for (var phase = 0; phase < 4 * 8 && battle.Host.State.Round < 8; phase++)
            battle.Host.SkipPhase();
        Assert.Equal(8, battle.Host.State.Round);
        battle.Run(30);
        Assert.All(battle.Client.Players, player => // only mates look into each other's shops
            Assert.Equal(player.index is 2 or 3, player.shop_contents.Any(piece => piece.id != 0)));
        battle.Client.Own.req_Surrender(true);
        battle.Run(5);
        var mate = battle.Client.Players[3];
        Assert.True(mate.is_team_surrender);
        Assert.InRange(mate.team_surrender_remain_time, 40_000, 45_000);
    }

    [Fact]
    public void RefereePausesTheMatchForAll()
    {
        using var battle = new OnlineBattle(referees: 1);
        var referee = battle.Enter(8);
        battle.Run(300);
        Assert.Equal(ERoundPhase.RP_BUILD_FORMATION, battle.Client.Game.currentPhase);

        referee.Referee.req_Suspend();
        battle.Run(3);
        var left = battle.Client.Game.round_remain_time;
        battle.Run(100);
        Assert.Equal((true, left), (battle.Client.Core.GetGameData().suspend, battle.Client.Game.round_remain_time));

        referee.Referee.req_Continue();
        battle.Run(30);
        Assert.True(battle.Client.Game.round_remain_time < left);
        Assert.Equal(["onSuspend 1 0", "onResume 1 0"],
            battle.Client.Log.Where(line => line.StartsWith("onSuspend") || line.StartsWith("onResume")));
    }

    [Fact]
    public void NobodyPlaysAnothersSeat()
    {
        using var battle = new OnlineBattle([2, 5]);
        battle.Run(300);
        // The window shows the other player's board and sends that player's commands.
        battle.Client.Controllers[5].req_SetShopRefreshLock(true);
        battle.Client.Own.req_CheatCode(5, (int)CheatCode.SetLevel, 9, 0);
        battle.Run(5);
        Assert.All(battle.Host.State.Players, player => Assert.Equal((false, 1), (player.ShopLocked, player.Level)));

        battle.Client.Own.req_SetShopRefreshLock(true);
        battle.Run(5);
        Assert.True(battle.Client.Self.current_shop_lock);
    }
}
