namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class MallPriceTests : IDisposable
{
    const uint Candy = 1000, Box = 3286;

    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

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

    /// <summary>What is only lent must be paid for.</summary>
    [Theory]
    [InlineData(0, 0, 1800, "")]
    [InlineData(2, 0, 900, "900")]
    [InlineData(1, 2_000_000_000, 1800, "")]
    public void ASetCostsLessForWhatThePlayerHas(int owned, long until, int price, string reductions)
    {
        const uint set = 3289, first = 12013;
        LobbyGame.Login(login =>
        {
            for (var i = 0u; i < owned; i++)
                login.Items.Add(new CSDTItem { Id = first + i, Count = 1, SurviveTime = until });
        });
        var row = new MallGoodsData { Id = 1, Contents = { new Award { Id = set, Count = 1 } } };
        var offer = MallConsume.Creat(1, new CSDTMallGoodsData { MallGoods = row }, new Consume { Id = Candy, Count = 1800 }, 0, 0, 0, 0)!;
        Assert.Equal((price, reductions),
            (offer.GetMallGoodsPrice(1), string.Join(' ', offer.Reductions(1).Select(line => line.Amount))));
    }

    [Theory]
    [InlineData(1800, false), InlineData(900, true)]
    public void OnlyWhatCanBePaidIsAskedFor(uint candy, bool isSale)
    {
        LobbyGame.Login(login => login.Items.Add(new CSDTItem { Id = Candy, Count = 10 }));
        var row = new MallGoodsData { Id = 1, Contents = { new Award { Id = 3289, Count = 1 } }, ShowBeginTime = 1 };
        var cost = new Consume { Id = Candy, Count = candy, Para = { isSale ? 500 : 0 } };
        var offer = MallConsume.Creat(1, new CSDTMallGoodsData { MallGoods = row }, cost, 0, 0, 1, Util.GetSvrUtcTime() + 60)!;
        new MallPurchase(offer, 1).Start();
        Assert.Equal((true, false, false), (UIPopupTips.HasInstance, UIPopupCandyTips.HasInstance, UIPopupMallConsume.HasInstance));
    }

    /// <param name="coupons">
    /// Each as the share that is still paid, in hundredths of a percent, the amount that comes off, and how many there are if several.
    /// </param>
    [Theory]
    [InlineData(100, 2, "8000/0 9000/0", 170)]
    [InlineData(100, 1, "0/20 8000/0", 80)]
    [InlineData(100, 3, "0/30", 270)]
    [InlineData(100, 3, "0/30/2", 240)]
    [InlineData(100, 1, "0/100", 100)]
    [InlineData(100, 2, "9000/30", 170)]
    [InlineData(2999, 1, "6999/0", 2099)]
    public void EachPieceTakesItsBestCoupon(int price, int count, string coupons, int total)
    {
        uint[] rows = [3001, Box];
        var owned = coupons.Split(' ').Select((text, place) =>
        {
            var numbers = text.Split('/').Select(int.Parse).ToArray();
            var coupon = new GoodsDataMallDeduction(new ItemData { Id = rows[place] }, numbers is [_, _, var several] ? several : 1);
            (coupon.PropData!.DeductionRate, coupon.PropData.DeductionNum) = ((uint)numbers[0], (uint)numbers[1]);
            return coupon;
        });
        var chosen = Coupons.Choose(owned, price, count);
        Assert.Equal(total, (count - chosen.Count) * price + chosen.Sum(coupon => Coupons.PriceWith(coupon, price)));
    }
}
