namespace Mirevo.Client.Tests.Economy;

/// <summary>What a faulty server or shop can send.</summary>
[Collection(nameof(Game))]
public sealed class OddGoodsTests : IDisposable
{
    const uint Candy = 1000, Donuts = 1001, Frame = 13005, Board = 10501, Box = 3286, LargePass = 35;

    readonly LobbyGame _lobby = new();

    static BagDataMgr Bag => BagDataMgr.Instance;

    public void Dispose() => _lobby.Dispose();

    [Fact]
    public void TheBagSurvivesOddAwards()
    {
        AwardConsumeHandler.AddAward(
        [
            new Award { Id = 999_999_999, Count = 1 }, new Award { Id = Candy, Count = uint.MaxValue },
            new Award { Id = Candy, Count = uint.MaxValue }, new Award { Id = Frame, Count = 0 },
            new Award { Id = Frame, Count = 2, InstanceId = "one" },
        ]);
        Assert.Equal((0, int.MaxValue, 0, 2),
            (Bag.GetGoodsCount(999_999_999), Bag.GetGoodsCount(Candy), Bag.GetGoodsCount(Frame), Bag.GetGoodsCount(Frame, "one")));
    }

    /// <summary>A second trial never shortens the first, and a purchase ends both.</summary>
    [Fact]
    public void TrialsAddUpAndPurchasesStay()
    {
        var now = Util.GetSvrUtcTime();
        foreach (var days in new[] { 3, 1 })
            AwardConsumeHandler.AddAward([new Award { Id = Board, Count = 1, SurviveTime = now + days * 86400 }]);
        Assert.Equal(now + 3 * 86400, Bag.GetGoodsData(Board)!.ExpireTime);
        AwardConsumeHandler.AddAward([new Award { Id = Board, Count = 1 }]);
        Assert.Equal((1, 0L), (Bag.GetGoodsData(Board)!.Count, Bag.GetGoodsData(Board)!.ExpireTime));
    }

    /// <summary>Whoever has a part of a series can still borrow the rest.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void ATrialIsForWhatIsMissing(int skins, bool isUseless)
    {
        const uint Trial = 38231003, First = 38231;
        for (var skin = 0u; skin < skins; skin++)
            AwardConsumeHandler.AddAward([new Award { Id = First + skin, Count = 1 }]);
        Assert.Equal((isUseless, !isUseless),
            (CardRequests.IsUseless(Trial), Bag.NeedPopupwardsShow(GoodsData.Create(Trial, 1)!, debug: false)));
    }

    public static TheoryData<MallGoodsData, int?, OfferState?> Offers => new()
    {
        { new() { Id = 1, ShowBeginTime = 1, Consumes = { Price(100) } }, null, null },
        { new() { Id = 2, ShowBeginTime = 1, Contents = { new Award { Id = 999_999_999, Count = 1 } }, Consumes = { Price(100) } }, null,
            null },
            { new() { Id = 3, ShowBeginTime = 1, Contents = { One(Frame) } }, 0, OfferState.NoPrice },
        { new() { Id = 4, ShowBeginTime = 1, Contents = { One(Frame) }, Consumes = { new Consume { Id = 999_999_999, Count = 5 } },
            Consumes2Nd = { Price(100) } }, 1, OfferState.ForSale },
            { new() { Id = 5, ShowBeginTime = 1, ShowEndTime = 2, Contents = { One(Frame) }, Consumes = { Price(100) } },
                1, OfferState.TakenDown },
            { new() { Id = 6, Contents = { One(Frame) }, Consumes = { Price(100) } }, 1, OfferState.TakenDown },
        { new() { Id = 7, ShowBeginTime = 1, Contents = { One(Box) }, Consumes = { Price(100) }, MoneyOff = 10 }, 1, OfferState.ForSale },
    };

    /// <param name="prices">Null if there is no offer at all.</param>
    [Theory]
    [MemberData(nameof(Offers))]
    public void OddOffersAreLeftOutOrCantBeBought(MallGoodsData row, int? prices, OfferState? state)
    {
        var offer = MallGoods.CreatMallGoods(new CSDTMallGoodsData { MallGoods = row }, null);
        Assert.Equal(prices, offer?.ListMallConsume.Count);
        Assert.Equal(state, offer?.State);
        if (offer?.ListMallConsume is [var price, ..])
            Assert.Equal(200, price.GetMallGoodsPrice(2));
    }

    [Fact]
    public void AnOrderArrivesOnce()
    {
        var donuts = Bag.GetGoodsCount(Donuts);
        foreach (var (order, pack) in new[] { ("a", 1u), ("a", 1u), ("b", 999_999u), ("c", LargePass) })
            HallConnector.Instance.Network.Pretend(CSMsgID.NtfPay,
                new CSNtfPay { OrderId = order, GoodsId = pack, DiamondAwards = { new Award { Id = Donuts, Count = 60 } } });
        Assert.Equal(donuts + 180, Bag.GetGoodsCount(Donuts));
        Assert.False(BattlePassportMgr.Instance.GetIsBuyByTypeId(2)); // the donuts came in its place
    }

    /// <summary>The platform that keeps the donuts is always right.</summary>
    [Theory]
    [InlineData(120u)]
    [InlineData(90u)]
    public void DonutsFollowTheirKeeper(uint balance)
    {
        AwardConsumeHandler.AddAward([new Award { Id = Donuts, Count = 100 }]);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfFennicDiamond, new CSNtfFennicDiamond { Diamond = balance });
        Assert.Equal((int)balance, Bag.GetGoodsCount(Donuts));
    }

    static Award One(uint id) => new() { Id = id, Count = 1 };

    static Consume Price(uint count) => new() { Id = Candy, Count = count };
}
