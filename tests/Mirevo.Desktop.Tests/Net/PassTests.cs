namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class PassTests
{
    const uint Candy = 1000, Donuts = 1001;

    /// <summary>A new player has the free road at once. Levels cost what was said, also the second time; awards come once.</summary>
    [Fact]
    public void LevelsCanBeBoughtAndTheirAwardsTakenOnce()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        var (pass, bag) = (BattlePassportMgr.Instance, BagDataMgr.Instance);
        Assert.Equal(1u, pass.CurLv);
        var (candy, donuts, price) = (bag.GetGoodsCount(Candy), bag.GetGoodsCount(Donuts), pass.GetBuyLvConsume(1));
        Assert.InRange(price, 1u, (uint)donuts);

        pass.ReqBuyBPLv(2, null);
        game.Until(() => pass.CurLv == 2);
        Assert.Equal(donuts - price, bag.GetGoodsCount(Donuts));

        game.Settle();
        pass.ReqBuyBPLv(2, null); // clicked twice
        pass.ReqBuyBPLv(pass.MaxLv, null); // far too dear
        game.Settle();
        Assert.Equal((2u, donuts - price), (pass.CurLv, bag.GetGoodsCount(Donuts)));

        for (var time = 0; time < 2; time++)
        {
            pass.ReqGetBPLvAward(0, PASSPORTLEVALAWARD.LevelawardAll);
            game.Until(() => bag.GetGoodsCount(Candy) != candy);
            game.Settle();
            Assert.Equal(candy + 140, bag.GetGoodsCount(Candy));
            Assert.False(pass.CheckCanGotAwards());
        }
    }
}
