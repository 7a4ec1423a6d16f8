namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class MallPriceTests : IDisposable
{
    const uint Candy = 1000, Box = 3286;

    readonly LobbyGame lobby = new();

    public void Dispose() => lobby.Dispose();

    [Theory]
    [InlineData(0, 0, 300, "")]
    [InlineData(60, 0, 180, "120")]
    [InlineData(0, 50, 250, "50")]
    [InlineData(60, 50, 130, "120 50")]
    public void BillAddsUpToThePrice(int salePrice, uint moneyOff, int price, string reductions)
    {
        LobbyGame.Login();
        var now = Util.GetSvrUtcTime();
        var row = new MallGoodsData { Id = 1, Contents = { new Award { Id = Box, Count = 1 } } };
        var cost = new Consume { Id = Candy, Count = 100, Para = { salePrice } };
        var offer = MallConsume.Creat(1, new CSDTMallGoodsData { MallGoods = row }, cost, 3, moneyOff, now - 60, now + 60)!;
        Assert.Equal(price, offer.GetMallGoodsPrice(3));
        Assert.Equal(reductions, string.Join(' ', offer.Reductions(3).Select(line => line.Amount)));
    }
}
