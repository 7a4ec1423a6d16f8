/*
 * Opens the mall's windows with made-up data, so they can be looked at without a server. Each
 * entry of All first fills the bag and the departments, if its window needs them, and then opens
 * the window on a fixed item. Fill walks through the departments and turns configured items into
 * offers, and Offer derives price, sale, recommendation and group from an item's rank and
 * department. All of this goes into the shared BagDataMgr, NoticeManager and FunctionSkip.
 */
namespace Mirevo.Client.Economy;

sealed class MallSamples : WindowSamples
{
    /// <summary>
    /// Added to the current server time to get the end of a sale, so the countdown has something to
    /// show whenever the sample runs.
    /// </summary>
    const long SaleTime = 200_000;

    /// <summary>A department without a door.</summary>
    const uint Trials = 10;

    /// <summary>
    /// The entries do their work when invoked, not when the dictionary is built. Fill must come
    /// before UIHallMall.Find, which looks for an offer by item ID; where ListMallConsume is read
    /// from the result, a missing offer would throw.
    /// </summary>
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHallMall)] = () => { Fill(); UIHallMall.ShowUI(null); },
        [nameof(UIHallMallGeneral)] = () => { Fill(); UIHallMallGeneral.ShowUI(BagDataMgr.Instance.GetMallTab(2)); },
        ["UIHallMallGeneral.Skins"] = () => { FillWithHeroes(); UIHallMallGeneral.ShowUI(BagDataMgr.Instance.GetMallTab(8)); },
        [nameof(UIHallMallFragment)] =
            () => { Fill(); UIHallMallFragment.ShowUI(BagDataMgr.Instance.GetMallTab((uint)eFuncBoxType.Fragment)); },
        [nameof(UIHallMallChessSkinAwardShow)] = () => { Fill(); UIHallMallChessSkinAwardShow.ShowUI(UIHallMall.Find(3287)); },
        [nameof(UIHallChessSkinAwardShow)] = () => UIHallChessSkinAwardShow.ShowUI(GoodsData.Create(3287, 1)),
        [nameof(UIHallMallAwardShow)] = () => { Fill(); UIHallMallAwardShow.ShowUI(UIHallMall.Find(10074)); },
        ["UIHallMallAwardShow.Skin"] = () => { FillWithHeroes(); UIHallMallAwardShow.ShowUI(UIHallMall.Find(38231)); },
        ["UIHallRandomBox.Offer"] = () => { Fill(); UIHallRandomBox.ShowUI(UIHallMall.Find(3286)); },
        [nameof(UIHallMallScenePreview)] = () => { Fill(); UIHallMallScenePreview.ShowUI(UIHallMall.Find(10516)); },
        [nameof(UIPopupMallTips)] = () => { Fill(); UIPopupMallTips.OpenUI(UIHallMall.Find(10074)!.ListMallConsume[0], 1, null); },
        ["UIPopupMallTips.Skin"] = () => { FillWithHeroes(); UIPopupMallTips.OpenUI(UIHallMall.Find(38231)!.ListMallConsume[0], 1, null); },
        [nameof(UIPopupMallBuy)] =
            () => { Fill(); UIPopupMallBuy.OpenUI(UIHallMall.Find(3286)!.ListMallConsume[0], 10, Text("HallMall_6")); },
        [nameof(UIPopupBuyBox)] = () => { Fill(); UIPopupBuyBox.OpenUI(UIHallMall.Find(3286)!.ListMallConsume[0], 10); },
        [nameof(UIPopupMallConsume)] = () => { Fill(); UIPopupMallConsume.OpenUI(UIHallMall.Find(3286)!.ListMallConsume[0], 20, null); },
        [nameof(UIPopupTeamMall)] = () => { Fill(); UIPopupTeamMall.OpenUI(UIHallMall.Find(10090003)!.ListMallConsume[0]); },
        [nameof(UIPopupGoodAccess)] = () =>
        {
            Fill();
            var frame = GoodsData.Create(13005, 1)!;
            // Registers three ways to get the frame under its ID before the popup opens. Only the
            // second comes with a box, 3287.
            foreach (var (window, box) in new (string, GoodsData?)[] { (nameof(UIHallMallGeneral), null),
                (nameof(UIHallMall), GoodsData.Create(3287, 1)), (nameof(UIHallSeason), null) })
                FunctionSkip.DicSkipData.ListOf(frame.ID).Add(SkipAccessData.Creat(frame, box, window, "", 0, ""));
            UIPopupGoodAccess.OpenUI(frame, mallGo: true, showTips: true, "", 0, null);
        },
        [nameof(UIHallCharge)] = () => UIHallCharge.ShowUI(null),
        [nameof(UIPopupFastCharge)] = () => UIPopupFastCharge.OpenUI(250, null),
        [nameof(UIPopupCandyTips)] = () => UIPopupCandyTips.OpenUI(700, 0, () => { }, Text("HallMall_6"), Text("HallStoreNoCandy")),
        [nameof(UIPopupMallFilter)] = () => UIPopupMallFilter.OpenUI([0, 1000, 1001], 0, 0, (_, _) => { }),
    };

    /// <summary>Skins name them.</summary>
    static void FillWithHeroes()
    {
        // Comes before Fill, so that the heroes' rows are there when the skins on offer need a
        // name.
        ConfigManagerProcessor.LoadAllConfig();
        Fill();
    }

    /// <summary>A mall without a server: everything with a rank, at prices by rank.</summary>
    static void Fill()
    {
        // Items 1000 and 1001 are the two currencies that Offer asks for, so these counts decide
        // what the samples can afford: 3300 covers a price of 2400 but not one of 4800.
        var bag = BagDataMgr.Instance;
        bag.AddGoods(new CSDTItem { Id = 1000, Count = 3300 });
        bag.AddGoods(new CSDTItem { Id = 1001, Count = 120 });
        bag.AddGoods(new CSDTItem { Id = 10007, Count = 1 });
        (uint Tab, ITEMTYPE Type)[] tabs = [(2, ITEMTYPE.ChessPlayerModel), (3, ITEMTYPE.Scene), (6, ITEMTYPE.HeadPicFrame),
            (7, ITEMTYPE.RandChest), (8, ITEMTYPE.ChessSkin), (Trials, ITEMTYPE.ExperienceCard), (9, ITEMTYPE.HeadPic)];
        // Each type of item gets its own department. The numbers matter beyond the order, since
        // Offer tests them for recommendations, repeated purchases, reductions and groups.
        foreach (var (tab, type) in tabs)
        {
            bag.ListMallData.Add(new MallTabData { Id = tab, Title = $"Mall_Tab_{tab}", Type = MALLTABTYPE.TabGeneral });
            // A type without rows gives an empty department. Rows of rank White or below are left
            // out, as are those with an AchieveExplain.
            var rows = (CfgDataMgr.Instance.GetItemBaseDatasByType(type)
                ?? []).Where(row => row is { Quality: > ITEMQUALITY.White, AchieveExplain: "" }).ToList();
            Util.OperateCD.IsOperate($"MallTabId{tab}", 0); // nobody would answer
            new MallTabFiller(bag.Offers, tab).Fill(rows.Select(row => Offer(row, tab)));
        }
    }

    static CSDTMallGoodsData Offer(ItemData row, uint tab)
    {
        // The subtraction binds before the shift, so the price doubles with each rank: 600 for
        // rank 1, 1200 for 2, 2400 for 3.
        var price = 600u << (int)row.Quality - 1;
        // Of the departments in Fill, only 2 and 3 are below 4, so only their orange items get a
        // banner and a recommendation.
        var isBest = row.Quality == ITEMQUALITY.Orange && tab < 4;
        if (isBest)
            NoticeManager.Instance.AddBanner(new CSDTBanner { Id = row.Id, BannerType = BANNERTYPE.Mall,
                MallGoodsId = row.Id, ShowBeginTime = 1 });
        // Purple items are on sale. A 0 here means no sale, and below it also clears Flag and
        // SellCountLimit, so a limit of 2 pieces comes with a sale only.
        var sale = row.Quality == ITEMQUALITY.Purple ? Util.GetSvrUtcTime() + SaleTime : 0;
        // Two prices are set. At 600 the first is 600 of item 1000, with 420 in Para as the sale
        // price, and the second is 60 of item 1001. MoneyOff equals one piece, so in department 7
        // ten pieces at 600 cost 6000 - 600 = 5400. Trials are grouped by whole thousands of their
        // ID: 38231 and 38999 would both fall into group 38.
        return new CSDTMallGoodsData
        {
            MallGoods = new MallGoodsData
            {
                Flag = sale == 0 ? 0u : 3, OnSaleEndTime = sale, SellCountLimit = sale == 0 ? 0u : 2,
                Id = row.Id, MallTabId = tab, Sort = (uint)row.Quality, ShowBeginTime = 1, Recommend = isBest ? tab : 0,
                Recommend2Nd = 1, Recommend3Rd = isBest ? 1u : 0, RepeatedBuy = tab >= 7, GroupId = tab == Trials ? row.Id / 1000 : 0,
                MoneyOffCount = tab == 7 ? 10u : 0, MoneyOff = price, Contents = { new Award { Id = row.Id, Count = 1 } },
                Consumes = { new Consume { Id = 1000, Count = price, Para = { price * 7 / 10 } } },
                Consumes2Nd = { new Consume { Id = 1001, Count = price / 10 } },
            },
        };
    }
}
