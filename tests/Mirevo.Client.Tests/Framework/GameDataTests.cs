/*
 * Checks game data helpers: merging awards, filling texts, recording where items can be got,
 * opening windows by name and limiting purchases. TestTexts supplies the few phrases needed.
 * FunctionSkip keeps its sources in a static dictionary, so Dispose clears it, and the class
 * belongs to the Game collection to keep its tests from running side by side.
 */
namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class GameDataTests : IDisposable
{
    readonly TestTexts _texts =
        new(("Mode_Type_1", "Classic"), ("Mode_Type_3", "Duo"), ("HallMall_26", "off the shelf"), ("HallMall_9", "limit"));

    public void Dispose()
    {
        FunctionSkip.DicSkipData.Clear();
        _texts.Dispose();
    }

    [Fact]
    public void EqualAwardsAreAddedUp()
    {
        // The plain awards with Id 1 add up to 2 + 3 = 5 at the place of the first. The one with
        // an InstanceId stays separate.
        var awards = new List<Award> { new() { Id = 1, Count = 2 }, new() { Id = 2, Count = 1 }, new() { Id = 1, Count = 3 },
            new() { Id = 1, Count = 1, InstanceId = "x" } };
        Assert.Equal([(1u, 5u), (2, 1), (1, 1)], Util.AwardMerge(awards)!.Select(award => (award.Id, award.Count)));
    }

    [Fact]
    public void ConditionsWithoutAPhraseShowTheirNumbers()
    {
        // A null entry follows the two numbers here, while a bare condition gives an empty result.
        Assert.Equal([5, -1, null], Util.CondParamConvert(new Cond { Para = { 5, -1 }, Mode = " 13 " }));
        Assert.Empty(Util.CondParamConvert(new Cond()));
    }

    [Fact]
    public void PlaceholdersAreFilledInOrder()
    {
        Util.SetSvrUtcTime(0);
        // Placeholders are replaced one after another, so a value may contain a later one: $name
        // brings in ($cup), which then becomes (x).
        var param = new Dictionary<string, string> { ["$name"] = "Ann ($cup)", ["$cup"] = "x", ["$none"] = "lost" };
        Assert.Equal("Hello Ann (x)!", Util.FormatString("Hello $name!", param));
        Assert.Equal("$name", Util.FormatString("$name", null));
        // Parts that are no number are dropped.
        Assert.Equal([1, 2], Util.ToIntList("1,x,2", ','));
        Assert.Equal(("a/b", "a"), (Util.RemoveLastStr("a/b/", "/"), Util.RemoveLastStr("a", "/")));
    }

    [Fact]
    public void ItemsKnowWhereTheyCanBeGot()
    {
        var hat = GoodsData.Create(new ItemData { Id = 7, JumpSwitch = true }, 1)!;
        // The repeated source is kept once. Item 8 has no JumpSwitch and is not recorded. The
        // chest is recorded under the hat it contains, with itself as BoxData.
        FunctionSkip.FunSkipData(hat, "UIHallMall", 1);
        FunctionSkip.FunSkipData(hat, "UIHallMall", 1);
        FunctionSkip.FunSkipData(hat, "UIHallMall", 2);
        FunctionSkip.FunSkipData(hat, "UIHallActivity", 3, "Feast");
        FunctionSkip.FunSkipData(GoodsData.Create(new ItemData { Id = 8 }, 1), "UIHallMall", 1);
        FunctionSkip.FunSkipData(new Chest(hat), "UIHallSeason", 0);
        Assert.Equal(["7UIHallMall1", "7UIHallMall2", "7UIHallActivity3", "7UIHallSeason0"], Sources(7));
        Assert.Equal(9u, FunctionSkip.DicSkipData[7][3].BoxData!.ID);
        Assert.False(FunctionSkip.DicSkipData.ContainsKey(8));

        FunctionSkip.RemoveSkipData(hat, "UIHallMall", 2);
        // The number 0 removes the activity entry although it was stored with 3.
        FunctionSkip.RemoveSkipData("UIHallActivity", 0);
        Assert.Equal(["7UIHallMall1", "7UIHallSeason0"], Sources(7));
    }

    [Fact]
    public void WindowsOpenByNameAndNothingElseDoes()
    {
        WindowRegistry.Find(nameof(Window), typeof(GameDataTests).Assembly)!(5);
        Assert.Equal(5, Window.Opened);
        Assert.Null(WindowRegistry.Find(nameof(NoWindow), typeof(GameDataTests).Assembly));
        // The name of a real type that is no window must neither open anything nor throw.
        FunctionSkip.OpenUI("System.IO.File", "x"); // only logged
    }

    /// <summary>
    /// Already bought plus wanted may reach the limit but not pass it: 4 + 1 fits 5, 5 + 1 does
    /// not. A limit of 0 means none, yet a count of 0 is refused even then.
    /// </summary>
    [Theory]
    [InlineData(1, 5, 4, null)]
    [InlineData(1, 5, 5, "HallMall_9")]
    [InlineData(0, 0, 0, "HallMall_9")]
    [InlineData(3, 0, 9, null)]
    public void OffersHaveLimits(int count, uint limit, uint bought, string? reason)
    {
        var offer = new MallConsume { MallGoodsData = new CSDTMallGoodsData { BuyCount = bought,
            MallGoods = new MallGoodsData { ShowBeginTime = 1, RepeatedBuy = true, SellCountLimit = limit } } };
        // The reason is a text key, not the phrase. A missing offer is refused whatever the count.
        Assert.Equal(reason, MallPurchase.Refusal(offer, count));
        Assert.Equal("HallMall_26", MallPurchase.Refusal(null, count));
    }

    static IEnumerable<string> Sources(uint id) => FunctionSkip.DicSkipData[id].Select(source => source.IdCard);

    class Chest(GoodsData content) : GoodsDataBox(new ItemData { Id = 9, JumpSwitch = true }, 1)
    {
        public override List<GoodsData> AwardDatas(bool isrepeat) => [content];
    }

    class Window
    {
        public static object? Opened;
        public static void OpenUI(object? arg) => Opened = arg;
    }

    /// <summary>
    /// Differs from Window in the parameter type of OpenUI, which is enough for Find to return
    /// null.
    /// </summary>
    class NoWindow
    {
        public static void OpenUI(string arg) { }
    }
}
