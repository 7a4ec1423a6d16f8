using System.Text.Json;

namespace Mirevo.Client.Tests.Economy;

/// <summary>What the pass works out by itself, in the middle of a season: on level 8 of 30, with 640 stars towards the next one.</summary>
[Collection(nameof(Game))]
public sealed class PassRulesTests : IDisposable
{
    const uint Candy = 1000, Chest = 3287, Basic = 1, Advanced = 2;

    readonly LobbyGame _lobby = new();

    public PassRulesTests() => PassSamples.Fill(sellsPass: true);

    static BattlePassportMgr Pass => BattlePassportMgr.Instance;

    public void Dispose() => _lobby.Dispose();

    [Theory]
    [InlineData("7", 0, 0, new uint[] { 7 })]
    [InlineData("5-7", 3, 20, new uint[] { 5, 6, 7, 25, 26, 27, 45, 46, 47 })]
    [InlineData(" 2 - 3 ", 0, 0, new uint[] { 2, 3 })]
    [InlineData("9-4", 0, 0, new uint[0])]
    [InlineData("all", 0, 0, new uint[] { 1 })]
    public void TablesNameLevels(string range, uint repetitions, uint distance, uint[] levels) =>
        Assert.Equal(levels, LevelRange.Of(range, repetitions, distance));

    /// <summary>The server raises the level a moment later, so only what is left of the stars counts until then.</summary>
    [Theory]
    [InlineData(8, 100, 740)]
    [InlineData(8, 360, 0)]
    [InlineData(8, 2500, 140)]
    [InlineData(29, 900, 0)] // nothing is left to reach
    [InlineData(30, 900, 0)]
    public void StarsAreCountedAhead(uint level, uint gained, uint left)
    {
        Pass.UpdateAfterMatch(level, 640, 0);
        Pass.AddStarCnt(gained);
        Assert.Equal((level, left), (Pass.CurLv, Pass.CurStarCnt));
    }

    /// <summary>A reached level has its free award; the paid one comes with a pass. What was taken stays taken.</summary>
    [Fact]
    public void AwardsAreOpenStepByStep()
    {
        var row = Pass.GetBPLvAwardData(8)!;
        Assert.Equal((eBPLvAwdsState.CanGet, eBPLvAwdsState.Cannot), (row.GetBaseAwdState(8), row.GetChargeAwdState(8)));
        Assert.Equal((eBPLvAwdsState.Cannot, PASSPORTLEVALAWARD.LevelawardFree), (row.GetBaseAwdState(9), row.GetAllAwdState(8)));
        Pass.NotifiBuyChargeSucceed(Basic);
        Assert.Equal(PASSPORTLEVALAWARD.LevelawardAll, row.GetAllAwdState(8));
        row.SetGotUpTo(8, [new ChargeLevelSegment { MinLevel = 1, MaxLevel = 6 }]);
        Assert.Equal(PASSPORTLEVALAWARD.LevelawardCharge, row.GetAllAwdState(8));
        Assert.Equal((eBPLvAwdsState.Got, eBPLvAwdsState.Got), (row.GetBaseAwdState(6), row.GetChargeAwdState(6)));
        Assert.Equal((5u, 10u), (Pass.GetSkipTagertLv(), Pass.GetEnhancedLv()));
    }

    /// <summary>Each stage names the one before it; two rows of one group are the same. Without a first stage, nothing is shown.</summary>
    [Theory]
    [InlineData(new uint[] { 12, 11, 11, 0, 13, 12, 13, 12 }, new[] { 2, 1, 3, 3 }, 1)]
    [InlineData(new uint[] { 12, 11, 13, 12 }, new[] { 0, 0 }, null)]
    public void TasksFollowEachOther(uint[] groups, int[] stages, int? first)
    {
        var series = new BPTaskSeriesData();
        BPTaskData[] tasks = [.. groups.Chunk(2).Select(row => series.AddTaskData(new() { CondGroup = row[0], PreCondGroup = row[1] }))];
        series.SortTask();
        Assert.Equal(stages, tasks.Select(task => task.Stage));
        Assert.Equal(first is { } place ? tasks[place] : null, series.CurShowTask);
        Array.ForEach(tasks, static task => task.IsGot = true);
        Assert.Equal(first == null ? null : tasks[^1], series.CurShowTask);
    }

    /// <summary>Whoever has paid before sees a pass at that price first. The end of a range lies outside.</summary>
    [Theory]
    [InlineData("100-300", 299, Basic)]
    [InlineData("100-300", 300, Advanced)]
    [InlineData("300", 300, Basic)]
    [InlineData("300", 301, Advanced)]
    public void TheFirstOfferFitsTheLastPurchase(string range, uint paid, uint shown)
    {
        var type = CfgDataMgr.Instance.GetPassportTypeDataByTypeId(Basic)!;
        type.LastBuyConsumes = range;
        Pass.InitByLogin(new CSDTPassport { Period = 1, Type = PASSPORTTYPE.PassportFree, LastBuyConsumes = paid }, seasonStart: false);
        var first = Pass.GetShowBuyPassportDefaultView();
        type.LastBuyConsumes = "";
        Assert.Equal(shown, first);
    }

    [Theory]
    [InlineData("""{"code": 0, "message": "success", "data": {"group_id": "3"}}""", "3")]
    [InlineData("""{"code": "x", "message": "success", "data": {"group_id": 3}, "more": []}""", "3")]
    [InlineData("""{"message": "busy"}""", null)]
    [InlineData("""["success"]""", null)]
    public void ARecommendationIsReadOrLeftOut(string answer, string? group)
    {
        var service = new RecommendConfig();
        if (answer.StartsWith('['))
            Assert.Throws<JsonException>(() => service.Read(answer));
        else
            service.Read(answer);
        Assert.Equal((group != null, group), (service.isSuccess, service.datas.GetValueOrDefault("group_id")));
    }

    [Theory]
    [InlineData(100, 80, 0, 80, "-20%")]
    [InlineData(100, 80, 20, 60, "-20%")]
    [InlineData(30, null, 50, 0, "")]
    [InlineData(100, null, 0, 100, "")]
    public void SalesAndCouponsLowerThePrice(uint full, int? sale, uint coupon, uint now, string mark)
    {
        var price = new Consume { Id = Candy, Count = full };
        if (sale is { } reduced)
            price.Para.Add(reduced);
        var prop = CfgDataMgr.Instance.GetPropInfoCfgInfo(Chest)!;
        prop.DeductionNum = coupon;
        var shown = new PassPrice(new() { Consumes = { price }, OnSaleBeginTime = sale == null ? "" : "2026-01-01 00:00:00" },
            coupon == 0 ? null : new GoodsDataDeduction(new ItemData { Id = Chest }, 1));
        Assert.Equal((now, mark, now != full), (shown.Now, shown.SaleText, shown.IsReduced));
        prop.DeductionNum = 0;
    }

    /// <summary>Weeks begin on a weekday at midnight. The one that runs now is the fourth.</summary>
    [Theory]
    [InlineData(2, 5, 1)]
    [InlineData(7, 5, 6)] // it has begun today
    [InlineData(2, 7, 15)]
    public void AClosedWeekSaysWhenItOpens(int daysAhead, uint week, int days)
    {
        Util.SetSvrUtcTime(Util.GetSvrUtcTime() / 86400 * 86400 + 43200); // noon: at midnight there are full days
        var weekday = ((int)Util.GetSvrUtcDate().DayOfWeek + daysAhead) % 7;
        (SelfPlayerInfo.PlayerInfo.RefreshTimeWeekly, SelfPlayerInfo.PlayerInfo.ServerRefreshTime) = (weekday == 0 ? 7 : weekday, 0);
        UIHallBattlePassport.ShowUI(AttachTab.UIHallBPWeekTaskView);
        var page = UIHallBattlePassport.Instance.Node.GetBelow<UIHallBPWeekTaskView>()!;
        page.SetCurWeek(week);
        Assert.StartsWith($"Week {week} opens in {days}d", page.RefresTxt.Content);
        Assert.False(page.SVF.Node.ActiveSelf);
    }

    /// <summary>An open pass counts its stars itself; the highest level stays the highest.</summary>
    [Theory]
    [InlineData(false, 9, 9, 50)]
    [InlineData(true, 9, 9, 640)]
    [InlineData(false, 99, 30, 50)]
    [InlineData(false, 8, 8, 640)] // told twice
    public void TheServerRaisesTheLevel(bool isOpen, uint told, uint level, uint stars)
    {
        if (isOpen)
            UIHallBattlePassport.ShowUI(null);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfUpgradeBattleStage,
            new CSNtfUpgradeBattleStage { Level = told, BattleStar = 50 });
        Assert.Equal((level, stars), (Pass.CurLv, Pass.CurStarCnt));
    }
}
