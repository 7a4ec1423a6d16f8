/*
 * Offers, under a name for each window or variant, an action that opens a battle pass window on
 * made-up data. Most actions first call Fill, which adds goods to the bag and gives
 * BattlePassportMgr a season state as if the player had just logged in, and only then open the
 * window. Samples with paid offers call Sell in between. All of this goes into shared singletons,
 * so what one sample leaves behind is still there when the next one runs.
 */
namespace Mirevo.Client.Economy;

sealed class PassSamples : WindowSamples
{
    const uint Candy = 1000, Donuts = 1001, PassCoins = 1004, TaskCard = 3002;

    /// <summary>
    /// Shared by the samples for level awards and for awards not unlocked; the latter wraps each
    /// entry in an AppendAward.
    /// </summary>
    static readonly Award[] _got = [new() { Id = Candy, Count = 140 }, new() { Id = PassCoins, Count = 20 }];

    /// <summary>
    /// Builds a new dictionary on each access, but nothing is filled or opened until an action is
    /// invoked. Entries are set through the indexer, so a repeated name would silently replace the
    /// earlier entry instead of throwing.
    /// </summary>
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHallBattlePassport)] = () => { Fill(); UIHallBattlePassport.ShowUI(null); },
        ["UIHallBattlePassport-paid"] = () => { Fill(sellsPass: true); Sell(); UIHallBattlePassport.ShowUI(null); },
        ["UIHallBattlePassport-week"] = () => { Fill(sellsPass: true); UIHallBattlePassport.ShowUI(AttachTab.UIHallBPWeekTaskView); },
        ["UIHallBattlePassport-closed"] = () =>
        {
            Fill();
            UIHallBattlePassport.ShowUI(AttachTab.UIHallBPWeekTaskView);
            // Needs the window from the line before. Fill reports WeekIndex 4, and this picks 5.
            // If the view isn't found below the window, the selection simply stays as it was.
            UIHallBattlePassport.Instance.Node.GetBelow<UIHallBPWeekTaskView>()?.SetCurWeek(5);
        },
        ["UIHallBattlePassport-season"] = () => { Fill(sellsPass: true); UIHallBattlePassport.ShowUI(AttachTab.UIHallBPSeasonTaskView); },
        ["UIHallBattlePassport-shop"] = () => { Fill(); UIHallBattlePassport.ShowUI(AttachTab.UIHallBPShopView); },
        [nameof(UIBPBuyLVPanel)] = () => { Fill(); UIBPBuyLVPanel.OpenUI(BattlePassportMgr.Instance.CurLv + 4); },
        [nameof(UIPopupPassportExchange)] =
            () => { Fill(); UIPopupPassportExchange.Show(BattlePassportMgr.Instance.GetShopDatas().First()); },
        [nameof(UIBattlePassportAwardShow)] = () => UIBattlePassportAwardShow.ShowUI(GoodsData.Create(10101, 1)),
        ["UIBattlePassportAwardShow-again"] = () => UIBattlePassportAwardShow.ShowUI(GoodsData.Create(15500, 1)),
        [nameof(UIBuyPassport)] = () => { Fill(sellsPass: true); UIBuyPassport.ShowUI(null); },
        [nameof(UIPopupUpgradePassport)] = () =>
        {
            Fill(sellsPass: true);
            // The exclamation marks only quiet the compiler: types 1 and 2 have to exist in the
            // tables for the period that Fill sets, or null is passed on.
            UIPopupUpgradePassport.OpenUI(BattlePassportMgr.Instance.GetBattlePassportDataByTypeID(1)!,
                BattlePassportMgr.Instance.GetBattlePassportDataByTypeID(2)!);
        },
        [nameof(UIPopupTaskCard)] = () =>
        {
            // Adds one card while the task below asks for two, so a bag without other cards is one
            // short. The task is built by hand, which is why this sample does without Fill.
            BagDataMgr.Instance.AddGoods(new CSDTItem { Id = TaskCard, Count = 1 });
            UIPopupTaskCard.OpenUI(new(new PassportTaskData { TaskCardConsumes = { new Consume { Id = TaskCard, Count = 2 } } }));
        },
        [nameof(UIPopupPassportOpen)] = () => { Fill(); UIPopupPassportOpen.CreateInstance(); },
        ["UIPopupPassportOpen-awards"] = () =>
        {
            Fill();
            UIPopupPassportOpen.CreateInstance();
            // Acts on the instance created just before, so the two calls can't be swapped.
            UIPopupPassportOpen.Instance.OnClickNext();
        },
        [nameof(UIPopupPassportLvAward)] = () => { Fill(sellsPass: true); UIPopupPassportLvAward.OpenUI("specialtip_last", _got); },
        [nameof(UIPopupPassOffers)] = () => { Fill(sellsPass: true); Sell(); UIPopupPassOffers.OpenUI(); },
        ["UIPopupPassportEnhancedAward-offers"] = () => { Fill(sellsPass: true); Sell(); UIPopupPassportEnhancedAward.Open(30); },
        [nameof(UIPopupPassportEnd)] = () => { Fill(sellsPass: true); UIPopupPassportEnd.ShowPassportEnd(); },
        [nameof(UIPopupPassportEnhancedAward)] = () => { Fill(sellsPass: true); UIPopupPassportEnhancedAward.Open(30); },
        [nameof(UIPopupBattleportNotUnlockAward)] = () =>
        {
            // Has to come first, because Show asks the manager whether the pass is valid and what
            // was missed, and falls back to the common award popup if that is nothing.
            Fill(sellsPass: true);
            UIPopupBattleportNotUnlockAward.Show([.. _got.Select(static award => new AwardConsumeHandler.AppendAward { award = award })]);
        },
    };

    /// <summary>Both kinds of passes are offered for real money.</summary>
    public static void Sell()
    {
        var (events, now) = (ActivityManager.Instance, Util.GetSvrUtcTime());
        var offers = new CSNtfPassportOpen { Passport = new() };
        // Made into an array, so the same groups serve for the offers, for the announcement and
        // for the loop at the end.
        ActivityGroup[] groups =
        [
            .. new[] { (68u, ACTIVITYTYPE.ActivityPassportType2), (69u, ACTIVITYTYPE.ActivityPassportType3) }.Select(static offer =>
                new ActivityGroup { Group = new() { Id = offer.Item1, Type = offer.Item2, Open = true, Zone = "0" } }),
        ];
        // Each offer began just before now and ends two days later, so it is running when the
        // window opens.
        offers.Passport.BuyPassportActivity.Add(groups.Select(group => new CSDTBuyPassportActivity
        {
            GroupId = group.Group.Id, Type = group.Group.Type, BeginTime = now - 1, EndTime = now + 2 * Util.DAY_MILLION_SECONDS,
        }));
        // Announced before the loop, which looks each activity up by its type and would fail on
        // null if there were none.
        events.NtfActivityGroupsChanged(groups, all: true);
        // Each activity receives the whole message with both offers, not only its own.
        foreach (var group in groups)
            events.GetFromATLoginBindHXPlayer((int)group.Group.Type)!.UpdatePassportActivity(offers);
    }

    /// <summary>In the middle of a season.</summary>
    public static void Fill(bool sellsPass = false)
    {
        // The time is read once, so begin and end are measured from the same moment: 25 days gone
        // and 31 left make 56 days, or 8 weeks. Day 26 lies in the fourth week, which agrees with
        // WeekIndex 4.
        var (bag, now) = (BagDataMgr.Instance, Util.GetSvrUtcTime());
        foreach (var (id, count) in new[] { (Candy, 4200u), (Donuts, 260u), (PassCoins, 45u), (TaskCard, 1u) })
            bag.AddGoods(new CSDTItem { Id = id, Count = count });
        // Both switches are set before InitByLogin, so the manager already finds them. They stay
        // in the shared configuration until something sets them again.
        GlobalConfig.Instance.BattlePassport.SellsPass = sellsPass;
        GlobalConfig.Instance.BattlePassport.TagAutoGetAwards = false; // nobody would answer
        // The type is the free one and no TypeIds are given, so PassTypes starts without owned
        // passes. BuyData makes PassShop count offer 2 as bought once and the others as not
        // bought.
        BattlePassportMgr.Instance.InitByLogin(new CSDTPassport
        {
            Period = 1, Type = PASSPORTTYPE.PassportFree, Level = 8, Star = 640, WeekIndex = 4, WeekBattleStar = 1240,
            BeginTime = now - 25 * Util.DAY_MILLION_SECONDS, EndTime = now + 31 * Util.DAY_MILLION_SECONDS, IsRecommend = true,
            LevelAwards = { 1, 2, 3, 4, 5, 6 },
            DailyRefreshTasks = { new CSDTPassportTask { Id = 1, Progress = 1 } },
            WeeklyFreeTasks = { new CSDTPassportTask { Id = 401, Progress = 1 },
                new CSDTPassportTask { Id = 403, Progress = 6, GetAward = true } },
            WeeklyChargeTasks = { new CSDTPassportTask { Id = 409, Progress = 2 } },
            SeasonTasks = { new CSDTPassportTask { Id = 2001, Progress = 10, GetAward = true },
                new CSDTPassportTask { Id = 2002, Progress = 17 } },
            BuyData = { new CSDTExchangePassportGoodsData { Id = 2, Count = 1 } },
        }, seasonStart: false);
    }
}
