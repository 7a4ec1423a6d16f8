/*
 * Checks which goods may be used up for composing, and that only the server's answer changes the
 * bag. The constructor adds a single recipe, one Material for one Product, to the crafting
 * manager; the tests fill the bag and ask that manager. Answers are handed in through the network
 * with Pretend, as if the server had sent them.
 */
namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class ComposingTests : IDisposable
{
    const uint Material = 13005, Product = 13007, Worth = 10;

    readonly LobbyGame _lobby = new();
    /// <summary>
    /// The manager holds this same object, so a test can change RepeatCompose after the constructor
    /// has added it.
    /// </summary>
    readonly ComposeData _recipe = new() { ComposeId = 1, Id = Product, Material = { new ComposeMaterial { Id = Material } } };

    public ComposingTests()
    {
        Crafting._recipes.Datas.Add(_recipe);
        // Gives the material a known value, from which the expected sums follow: three copies with
        // one kept back are worth 2 * 10 = 20.
        CfgDataMgr.Instance.GetItemBaseData(Material)!.ComposeValue = Worth;
    }

    static BagDataMgr Bag => BagDataMgr.Instance;

    static ComposeGoodsManager Crafting => ComposeGoodsManager.Instance;

    public void Dispose() => _lobby.Dispose();

    /// <summary>One frame always stays, and what is borrowed can't be used up.</summary>
    [Theory]
    [InlineData(3, false, false, false, 20)]
    [InlineData(1, false, false, false, 0)]
    [InlineData(5, true, false, false, 0)]
    [InlineData(3, false, true, false, 0)]
    [InlineData(3, false, true, true, 20)]
    public void OnlySpareCopiesCanBeUsedUp(uint count, bool isBorrowed, bool hasProduct, bool canRepeat, int worth)
    {
        // A time of survival marks the copies as borrowed, while 0 means that they are the
        // player's own.
        Bag.AddGoods(new CSDTItem { Id = Material, Count = count, SurviveTime = isBorrowed ? Util.GetSvrUtcTime() + 1000 : 0 });
        if (hasProduct)
            Bag.AddGoods(new CSDTItem { Id = Product, Count = 1 });
        _recipe.RepeatCompose = canRepeat;
        Assert.Equal(worth, Crafting.GetBagIsCanComposeByComposeData(Product));
    }

    [Fact]
    public void TheAnswerDecidesWhatComesAndGoes()
    {
        Bag.AddGoods(new CSDTItem { Id = Material, Count = 3 });
        // Both conditions ask for three, once by the id and once by the kind. They hold with the
        // three copies here, and fail when the answer has taken two of them.
        Cond[] enough = [new() { Type = CONDTYPE.GainItemById, Para = { 3, (int)Material } },
            new() { Type = CONDTYPE.GainItemByType, Para = { 3, (int)ITEMTYPE.HeadPicFrame } }];
        Assert.True(Crafting.CheckIsReachConds(enough));
        Crafting.ReqComposeGoods(_recipe.ComposeId, [], 1);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspCompose, new CSRspCompose
        {
            Consumes = { new Consume { Id = Material, Count = 2 } }, Awards = { new Award { Id = Product, Count = 1 } },
        });
        Assert.Equal((1, 1), (Bag.GetGoodsCount(Material), Bag.GetGoodsCount(Product)));
        Assert.False(Crafting.CheckIsReachConds(enough));
    }

    /// <summary>Each copy out of ten boxes asks for what they become together.</summary>
    [Fact]
    public void WhatIsAskedForIsNotAskedForAgainBeforeTheAnswer()
    {
        for (var crafted = 1; crafted <= 2; crafted++)
        {
            // Three equal requests are made before an answer comes, and three answers follow. The
            // product must grow by only one in each round. The second round shows that an answer
            // frees the recipe for another request.
            for (var copy = 0; copy < 3; copy++)
                Crafting.ReqComposeGoods(_recipe.ComposeId, [], 1);
            for (var answer = 0; answer < 3; answer++)
                HallConnector.Instance.Network.Pretend(CSMsgID.RspCompose,
                    new CSRspCompose { Awards = { new Award { Id = Product, Count = 1 } } });
            Assert.Equal(crafted, Bag.GetGoodsCount(Product));
        }
    }
}
