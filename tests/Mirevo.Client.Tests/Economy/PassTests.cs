namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class PassTests : IDisposable
{
    const uint AllLevels = 2, FirstMatchOfTheDay = 1, PaidTask = 409, SecondStage = 2002, Candy = 1000, Donuts = 1001;

    readonly LobbyGame _lobby = new();

    static BattlePassportMgr Pass => BattlePassportMgr.Instance;

    public void Dispose() => _lobby.Dispose();

    /// <summary>The bar after a match starts where the pass stood before, whatever levels lie between.</summary>
    [Theory]
    [InlineData(8, 640, 100, 8, 540)]
    [InlineData(8, 640, 640, 8, 0)]
    [InlineData(8, 640, 2700, 5, 940)]
    [InlineData(1, 30, 500, 1, 0)] // more than there ever was
    public void WhatAMatchGaveCanBeTakenBack(uint level, uint stars, uint gained, uint levelBefore, uint starsBefore)
    {
        PassSamples.Fill();
        var before = Pass.GetPassportStartData(level, stars, gained);
        Assert.Equal((levelBefore, starsBefore), before);
        if (gained < 2800 && levelBefore > 1)
            Assert.Equal((level, stars),
                Pass.GetPassportLvByStar(Pass.GetPassportStarByLv(before.Level, before.Stars, isSelf: false) + gained));
    }

    /// <summary>
    /// Unless passes are sold, nothing offers them; once bought, one unlocks what it says, also when the server tells it twice.
    /// </summary>
    [Fact]
    public void APaidPassUnlocksItsAwards()
    {
        PassSamples.Fill();
        UIBuyPassport.OpenUI();
        _lobby.Run(1);
        Assert.False(UIBuyPassport.HasInstance);

        PassSamples.Fill(sellsPass: true);
        var missed = Pass.UpdatePassportEndAwards();
        Assert.NotEmpty(missed);
        Assert.False(Pass.GetAwardIsUnlock(1));
        var told = 0;
        Pass.BuyPassportSucceedNtf.Add(_ => told++);
        Pass.NotifiBuyChargeSucceed(AllLevels);
        Pass.NotifiBuyChargeSucceed(AllLevels);
        Assert.Equal(1, told);
        Assert.True(Pass.IsCharge && Pass.GetAwardIsUnlock(Pass.MaxLv));
        Assert.Empty(Pass.PassportTypeDatas);
    }

    [Fact]
    public void TheLastDayIsCountedLikeAClock()
    {
        PassSamples.Fill(sellsPass: true);
        Util.SetSvrUtcTime(Util.GetSvrUtcTime() + (long)Pass.TimeLeft.TotalSeconds - (3 * 3600 + 5 * 60 + 9));
        Assert.StartsWith("0d 03:05:0", Pass.PassportTimeRemainingStr(isBuyView: true));
    }

    /// <summary>
    /// While the server offers passes for real money, the purchase window leads to them. Whoever has begun to pay can't buy one with
    /// candy as well, and whoever has one is offered none.
    /// </summary>
    [Fact]
    public void PassesAreOfferedForRealMoney()
    {
        PassSamples.Fill(sellsPass: true);
        UIBuyPassport.ShowUI(null);
        Assert.False(UIBuyPassport.Instance.BtnOffers.ActiveSelf);
        UIBuyPassport.DestroyInstance();
        _lobby.Run(.1f);
        PassSamples.Sell();
        UIBuyPassport.ShowUI(null);
        _lobby.Run(1);
        _lobby.Content.Click(UIBuyPassport.Instance.BtnOffers);
        _lobby.Run(1);
        var sales = UIPopupPassOffers.Instance.Sales;
        Assert.Equal(("3,000", "300", "600"),
            (sales.Whole.MoneyBtn.PriceText.Content, sales.Whole.DiamondBtn.PriceText.Content, sales.Pack.DiamondBtn.PriceText.Content));

        var product = sales.Whole.Offer!.ChargeData = ShopMgr.Instance.GetChargeDataById(34)!;
        sales.Whole.OnClickCharge();
        PayManager.Instance.UnfinishPays.Add(product.ChannelInfo);
        _lobby.Content.Click(sales.Whole.MoneyBtn.PriceText);
        _lobby.Run(.5f);
        Assert.False(UIPopupCandyTips.HasInstance);
        PayManager.Instance.UnfinishPays.Remove(product.ChannelInfo);
        SelfPlayerInfo.UserId = "CARL";
        _lobby.Content.Click(sales.Whole.MoneyBtn.PriceText);
        _lobby.Run(.5f);
        Assert.True(UIPopupCandyTips.HasInstance);

        Pass.NotifiBuyChargeSucceed(AllLevels);
        _lobby.Run(.5f);
        UIPopupPassOffers.OpenUI();
        Assert.False(UIPopupPassOffers.HasInstance);
    }

    /// <summary>
    /// The pass costs 3,000 candy; a donut is worth ten, and the player has 260. Where donuts are sold, candy is for the mainland.
    /// </summary>
    [Theory]
    [InlineData(true, "CARL", 3000, null)]
    [InlineData(true, "CARL", 400, "HallStoreNoCandy")]
    [InlineData(true, "CARL", 399, "BattlePassport_10")]
    [InlineData(true, "EMMA", 3000, "BattlePassport_10")]
    [InlineData(false, "EMMA", 3000, null)]
    [InlineData(false, "EMMA", 2999, "BattlePassport_10")]
    public void CandyIsTakenFromThoseWhoMayPayWithIt(bool sellsDonuts, string player, uint candy, string? refusal)
    {
        LobbyGame.Login(login => (login.Id, login.DiamondCoefficient) = (player, 10));
        PassSamples.Fill(sellsPass: true);
        PassSamples.Sell();
        UIPopupPassOffers.OpenUI();
        _lobby.Run(.5f);
        var (bag, channel) = (BagDataMgr.Instance, GlobalConfig.Instance.GetChannelConfig());
        bag.ConsumeGoods(new Consume { Id = Candy, Count = (uint)bag.GetGoodsCount(Candy) - candy });
        bag.ConsumeGoods(new Consume { Id = Donuts, Count = (uint)bag.GetGoodsCount(Donuts) - 260 });
        channel.PayOpen = sellsDonuts;
        UIPopupPassOffers.Instance.Sales.Whole.OnClickMoneyBtn();
        channel.PayOpen = true;
        Assert.Equal((refusal == null, refusal == null ? null : Localization.GetText(refusal)),
            (UIPopupCandyTips.HasInstance, UIPopupTips.HasInstance ? UIPopupTips.Instance.Msg.Content : null));
    }

    /// <summary>Whoever has too few donuts for an offer is led to where he can buy some, and no window is left above that.</summary>
    [Fact]
    public void AnOfferLeadsToTheMissingDonuts()
    {
        PassSamples.Fill(sellsPass: true);
        PassSamples.Sell();
        UIBuyPassport.OpenUI();
        _lobby.Run(1);
        UIPopupPassOffers.OpenUI();
        _lobby.Run(1);
        UIPopupPassOffers.Instance.Sales.Whole.OnClickDiomandBtn();
        _lobby.Run(.5f);
        UIPopupDialog.Close(ButtonType.Yes);
        _lobby.Run(1);
        Assert.Equal((true, false, false), (UIHallCharge.IsVisable, UIPopupPassOffers.HasInstance, UIBuyPassport.HasInstance));
    }

    /// <summary>Whichever pass is in front, both are equally far from the middle of the window.</summary>
    [Fact]
    public void ThePassesTogetherAreInTheMiddle()
    {
        PassSamples.Fill(sellsPass: true);
        UIBuyPassport.ShowUI(null);
        _lobby.Run(1);
        var window = UIBuyPassport.Instance;
        Assert.Equal(0, Middle(), .5f);
        _lobby.Content.Click(window.BtnLeft);
        _lobby.Run(1);
        Assert.Equal(0, Middle(), .5f);

        float Middle() => PlaceOf(window.ui_animation) + (PlaceOf(window.UIPassportAdvance) + PlaceOf(window.UIAdvanceSuper)) / 2;

        static float PlaceOf(Component part) => ((RectNode)part.Node).AnchoredPosition.X;
    }

    /// <summary>However many others lie beside it.</summary>
    [Fact]
    public void TheFrontPassIsWhole()
    {
        PassSamples.Fill(sellsPass: true);
        var type = Pass.PassportTypeDatas[0];
        Pass.PassportTypeDatas.Add(type);
        Pass.PassportTypeSegmentDic.Add(1, [type]);
        UIBuyPassport.ShowUI(BattlePassportType.Advance_Segment);
        _lobby.Run(1);
        var window = UIBuyPassport.Instance;
        var frame = window.UIDrag.RectNode;
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var card in window.ui_animation.Tabs)
        {
            card.GetWorldCorners(corners);
            foreach (var corner in corners)
                Assert.InRange(frame.PointToLocal(corner).X, frame.Rect.Min.X, frame.Rect.Max.X);
            window.OnClickRight();
            _lobby.Run(1);
        }
    }

    /// <summary>Each card can be brought to the front, and asks for its price there.</summary>
    [Fact]
    public void EveryPassCanBeBoughtWithTheMouse()
    {
        PassSamples.Fill(sellsPass: true);
        GlobalConfig.Instance.BattlePassport.SellsPass = true;
        UIBuyPassport.ShowUI(null);
        _lobby.Run(1);
        var window = UIBuyPassport.Instance;
        _lobby.Content.Click(window.BtnLeft);
        _lobby.Run(1);
        Assert.Equal(default, ((RectNode)window.UIPassportAdvance.Node).AnchoredPosition);
        _lobby.Content.Click(window.UIPassportAdvance.TxtCurrentPrice);
        _lobby.Run(.5f);
        Assert.True(UIPopupUpgradePassport.HasInstance);
        _lobby.Content.Click(UIPopupUpgradePassport.Instance.Better.TxtCurrentPrice);
        _lobby.Run(.5f);
        Assert.True(UIPopupCandyTips.HasInstance || UIPopupTips.HasInstance);
        Pass.NotifiBuyChargeSucceed(AllLevels);
        _lobby.Run(.5f);
        Assert.Equal((false, true), (UIPopupUpgradePassport.HasInstance, window.UIBuySucceedPopup.ActiveSelf));
    }

    /// <summary>The later levels stay grey until the player owns those before them, and are offered next then.</summary>
    [Fact]
    public void PartsOfThePassAreBoughtInOrder()
    {
        var (early, late) = (CfgDataMgr.Instance.GetBattlePassportDataByTypeID(1)!, CfgDataMgr.Instance.GetBattlePassportDataByTypeID(2)!);
        var kinds = (early.Type, late.Type);
        Divide("1-10", "11-30", (PASSPORTTYPE.PassportAdvanceSegment, PASSPORTTYPE.PassportAdvanceSegment), "1");
        try
        {
            PassSamples.Fill(sellsPass: true);
            UIBuyPassport.ShowUI(BattlePassportType.Advance_Segment);
            _lobby.Run(1);
            var parts = UIBuyPassport.Instance.UIAdvanceSegment;
            Assert.Equal((early, false), (parts.Offer.PassportData, parts.Offer.BtnBuy.mIsGray));
            _lobby.Content.Click(parts.PnlMenuRoot.Children.Last(tab => tab.ActiveSelf));
            Assert.Equal((late, true), (parts.Offer.PassportData, parts.Offer.BtnBuy.mIsGray));
            _lobby.Content.Click(parts.Offer.TxtCurrentPrice);
            _lobby.Run(.5f);
            Assert.True(UIPopupTips.HasInstance && !UIPopupCandyTips.HasInstance);

            Pass.NotifiBuyChargeSucceed(1);
            Assert.Equal((true, false), (Pass.GetAwardIsUnlock(10), Pass.GetAwardIsUnlock(11)));
            UIBuyPassport.ShowUI(null);
            Assert.Equal((late, false), (parts.Offer.PassportData, parts.Offer.BtnBuy.mIsGray));
        }
        finally
        {
            Divide("", "", kinds, "");
        }

        void Divide(string first, string second, (PASSPORTTYPE, PASSPORTTYPE) types, string needed)
        {
            ((early.Type, late.Type), late.PreCondTypeId) = (types, needed);
            CfgDataMgr.Instance.GetPassportTypeDataByTypeId(1)!.UnlockLevel = first;
            CfgDataMgr.Instance.GetPassportTypeDataByTypeId(2)!.UnlockLevel = second;
        }
    }

    [Fact]
    public void TheLevelsStayWhereThePlayerHasLeftThem()
    {
        PassSamples.Fill(sellsPass: true);
        UIHallBattlePassport.ShowUI(null);
        _lobby.Run(1);
        var list = UIHallBattlePassport.Instance.Node.GetBelow<UIHallBPAwardView>()!.SVF;
        list.WidthSkipToIndex((int)Pass.MaxLv);
        _lobby.Run(1);
        var last = list.StartIdx;
        foreach (var tab in (string[])["BattlePassport_2", "BattlePassport_1"])
        {
            var name = Localization.GetText(tab);
            _lobby.Content.Click(UIHallBattlePassport.Instance.UICommonMenu.Node.GetAllBelow<Text>().First(text => text.Content == name));
            _lobby.Run(1);
        }
        Assert.Equal(last, list.StartIdx);
    }

    /// <summary>Also after the player has looked at something else.</summary>
    [Fact]
    public void TheBestAwardStandsOnTheStage()
    {
        PassSamples.Fill(sellsPass: true);
        UIHallBattlePassport.ShowUI(null);
        for (var look = 0; look < 2; look++)
        {
            _lobby.Run(1);
            Assert.True(UIHallBattlePassport.Instance.Node.GetBelow<GoodsShow>()!.Stage.ActiveSelf);
            UIHallBattlePassport.IsVisable = false;
            _lobby.Run(1);
            UIHallBattlePassport.IsVisable = true;
        }
    }

    /// <summary>The pass ended while the link was lost: the next login doesn't tell of any.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APassCanEndUnseen(bool isBuying)
    {
        PassSamples.Fill(sellsPass: true);
        UIHallBattlePassport.OpenUI();
        _lobby.Run(1);
        if (isBuying)
            UIBuyPassport.OpenUI();
        _lobby.Run(1);
        Assert.Equal((true, isBuying), (UIHallBattlePassport.HasInstance, UIBuyPassport.IsVisable));
        Pass.Login(new CSRspLogin());
        _lobby.Run(1);
        UIHallBattlePassport.OpenUI();
        _lobby.Run(1);
        Assert.Equal((0u, false, false), (Pass.Period, UIHallBattlePassport.HasInstance, UIBuyPassport.HasInstance));
    }

    /// <summary>
    /// An offer of the shop takes the stage; another page gives it back. The best awards lead to their level from everywhere.
    /// </summary>
    [Fact]
    public void WhatIsChosenTakesTheStage()
    {
        PassSamples.Fill();
        UIHallBattlePassport.ShowUI(AttachTab.UIHallBPShopView);
        _lobby.Run(1);
        var window = UIHallBattlePassport.Instance;
        var show = window.Node.GetBelow<UIPassportShowArea>()!;
        var (best, offer) = (show.TxtName.Content, window.Node.GetBelow<UIBPShopItem>()!);
        _lobby.Content.Click(offer.BtnBg);
        _lobby.Run(.5f);
        Assert.Equal(offer.TxtName.Content, show.TxtName.Content);
        Assert.True(offer.EffectGo.ActiveSelf);

        _lobby.Content.Click(show.Featured.Children.Last(cell => cell.ActiveSelf));
        _lobby.Run(1);
        Assert.Contains(window.Node.GetAllBelow<UIBattlePassportAwardItem>(), level => level.SelectObj.ActiveInTree);

        _lobby.Content.Click(window.UICommonMenu.Node.GetAllBelow<UICommonMenuItem>().Last(item => item.Node.ActiveInTree).Node);
        _lobby.Run(1);
        Assert.Equal(best, show.TxtName.Content);

        Pass.SelectAward(10, 0);
        Pass.Logout();
        Assert.Equal((0u, null), (Pass.CurSelectLv, Pass.GetSelectAward())); // another player may log in
    }

    /// <summary>Whoever has too few donuts is asked first, and keeps what he has.</summary>
    [Fact]
    public void MoreDonutsAreAQuestion()
    {
        var row = CfgDataMgr.Instance.GetBattlePassportShopDatas()[0];
        var price = row.Consumes[0].Clone();
        try
        {
            (row.Consumes[0].Id, row.Consumes[0].Count) = (1001, 261);
            PassSamples.Fill();
            UIPopupPassportExchange.Show(Pass.GetShopDatas().First());
            _lobby.Run(1);
            _lobby.Content.Click(UIPopupPassportExchange.Instance.NumText);
            _lobby.Run(1);
            Assert.False(UIHallCharge.HasInstance || UIPopupFastCharge.HasInstance);
            _lobby.Content.Click(UIPopupDialog.Instance.Node.GetAllBelow<Text>().First(text => text.Content == "Yes"));
            _lobby.Run(1);
            Assert.Equal((true, 260), (UIHallCharge.HasInstance, BagDataMgr.Instance.DonutsShowValue));
        }
        finally
        {
            row.Consumes[0] = price;
        }
    }

    /// <summary>Else nobody would know where the red dot of the tab comes from.</summary>
    [Fact]
    public void AllWeeksAreInSight()
    {
        PassSamples.Fill();
        UIHallBattlePassport.ShowUI(AttachTab.UIHallBPWeekTaskView);
        _lobby.Run(1);
        var weeks = UIHallBattlePassport.Instance.Node.GetBelow<UIHallBPWeekTaskView>()!.WekBtnScrollRect;
        Assert.Equal(8, weeks.Content!.GetAllBelow<UIBPWeekBtn>().Count());
        Assert.InRange(weeks.Content!.Size.X, 1, weeks.RectNode.Size.X);
    }

    /// <summary>It stands on the button that collects it, and not among those of the week. The next day it begins anew.</summary>
    [Fact]
    public void TheTaskOfTheDayStandsAlone()
    {
        PassSamples.Fill();
        UIHallBattlePassport.ShowUI(AttachTab.UIHallBPWeekTaskView);
        _lobby.Run(1);
        var page = UIHallBattlePassport.Instance.Node.GetBelow<UIHallBPWeekTaskView>()!;
        var today = Pass.GetTaskData(FirstMatchOfTheDay)!;
        Assert.DoesNotContain(today, (IEnumerable<BPTaskData>)page.SVF.ItemsParams!);
        Assert.Equal((today.Des, "Today (1/1)", true),
            (page.TxtDailyTask.Content, page.TxtDailyProcess.Content, page.GoDailyRedPoint.ActiveSelf));
        today.IsGot = true;
        Pass.TaskFinishDlg.Invoke();
        _lobby.Run(.1f);
        Assert.True(page.GoDailyGot.ActiveSelf && page.GrayDailyAward.mIsGray);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPassDay, new CSNtfPassDayBody());
        _lobby.Run(.1f);
        Assert.Equal(("Today (0/1)", false), (page.TxtDailyProcess.Content, page.GoDailyGot.ActiveSelf));
        _lobby.Content.Click(page.GrayDailyAward.Node);
        Assert.True(UIPopupTips.HasInstance);
    }

    /// <summary>The stars of a task can raise the level, while the player looks at another page.</summary>
    [Fact]
    public void ANewLevelIsPointedOut()
    {
        PassSamples.Fill();
        foreach (var level in (uint[])[7, 8])
            Pass.GetBPLvAwardData(level)!.SetGot(level, PASSPORTLEVALAWARD.LevelawardFree);
        UIHallBattlePassport.ShowUI(AttachTab.UIHallBPSeasonTaskView);
        _lobby.Run(1);
        var rewards = UIHallBattlePassport.Instance.UICommonMenu.Node.GetBelow<UICommonMenuItem>()!.Node.Get<UILink>()!.Get("red_point")!;
        Assert.False(rewards.ActiveSelf);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfUpgradeBattleStage, new CSNtfUpgradeBattleStage { Level = 9 });
        _lobby.Run(.1f);
        Assert.True(rewards.ActiveSelf);
    }

    /// <summary>
    /// What an old pass still gave is in the bag at once. A login can come before the lobby has shown it, and brings it too.
    /// </summary>
    [Fact]
    public void TheLastAwardsOfAPassCountOnce()
    {
        PassSamples.Fill();
        var candy = BagDataMgr.Instance.GetGoodsCount(Candy);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPassportClose, new CSNtfPassportClose
        {
            ClosePeriod = Pass.Period,
            PassportLevelAwards = { new Award { Id = Candy, Count = 70 }, new Award { Id = Candy, Count = 70 } },
        });
        Assert.Equal(candy + 140, BagDataMgr.Instance.GetGoodsCount(Candy));
        Scheduler.Instance.StartRoutine(PopupManager.Instance.ShowPopupTips());
        _lobby.Run(2);
        Assert.Equal((true, candy + 140), (UIPopupAward.HasInstance, BagDataMgr.Instance.GetGoodsCount(Candy)));
    }

    /// <summary>With the pass, it waits for him again.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APaidTaskIsPointedOutUntilItWasSeen(bool isClicked)
    {
        PassSamples.Fill(sellsPass: true);
        Pass.GetTaskData(FirstMatchOfTheDay)!.IsGot = true;
        Progress(PaidTask, 2);
        Assert.True(Pass.CheckCanGotWeekTask());
        UIHallBattlePassport.ShowUI(AttachTab.UIHallBPWeekTaskView);
        _lobby.Run(1);
        var page = UIHallBattlePassport.Instance.Node.GetBelow<UIHallBPWeekTaskView>()!;
        var (mark, row) = (MarkOfWeek(4), page.Node.GetAllBelow<UIBattlePassportWeakTaskItem>().Single(row => row.goRedPoint.ActiveSelf));
        Assert.True(mark.ActiveSelf);
        if (isClicked)
            _lobby.Content.Click(row.txtDes);
        else
            page.SetCurWeek(3);
        Assert.Equal((false, false, false), (row.goRedPoint.ActiveSelf, mark.ActiveSelf, Pass.CheckCanGotWeekTask()));
        _lobby.Run(1);
        Assert.Equal(isClicked, UIBuyPassport.HasInstance);
        Pass.NotifiBuyChargeSucceed(AllLevels);
        Assert.True(Pass.CheckCanGotWeekTask());

        Node MarkOfWeek(int week) =>
            page.Node.GetAllBelow<UIBPWeekBtn>().Where(button => button.Node.ActiveSelf).ElementAt(week - 1).RedObj;
    }

    /// <summary>Rows don't move away below the mouse. The next stage comes with the next look.</summary>
    [Fact]
    public void ACollectedTaskStaysWhereItIs()
    {
        PassSamples.Fill();
        Progress(SecondStage, 30);
        UIHallBattlePassport.ShowUI(AttachTab.UIHallBPSeasonTaskView);
        _lobby.Run(1);
        var row = RowOf("2/3")!;
        var title = row.txtTitle.Content;
        Pass.GetTaskData(SecondStage)!.IsGot = true;
        Pass.TaskFinishDlg.Invoke();
        _lobby.Run(.1f);
        Assert.Equal((title, true), (row.txtTitle.Content, row.goFinish.ActiveSelf));
        Pass.DataChgDlg.Invoke();
        _lobby.Run(.1f);
        Assert.NotNull(RowOf("3/3"));

        static UIBattlePassportWeakTaskItem? RowOf(string stage) => UIHallBattlePassport.Instance.Node
            .GetAllBelow<UIBattlePassportWeakTaskItem>().FirstOrDefault(row => row.txtStage.Content == stage);
    }

    [Theory]
    [InlineData(0, 7, 99)]
    [InlineData(5, 3, 2)]
    [InlineData(5, 5, 0)]
    [InlineData(5, 9, 0)] // the table was changed
    public void OffersHaveLimits(uint limit, uint bought, int left) =>
        Assert.Equal(left, new BPShopData(new() { BuyLimit = limit }) { BuyNumber = bought }.Left);

    /// <summary>Two pages, then the pass itself. A period without pages has nothing to say.</summary>
    [Fact]
    public void ANewPassIntroducesItself()
    {
        PassSamples.Fill();
        UIPopupPassportOpen.CreateInstance();
        _lobby.Run(1);
        var window = UIPopupPassportOpen.Instance;
        _lobby.Content.Click(window.Panel_1.Find("BtnNext")!);
        _lobby.Run(.5f);
        Assert.Equal((false, true), (window.Panel_1.ActiveSelf, window.Panel_2.ActiveSelf));
        Assert.Equal(3, window.PanelsObj[1].GetAllBelow<UIGoodsItem>().Count());
        Pass.OnPassportPeriodEnd.Invoke();
        Assert.False(UIPopupPassportOpen.HasInstance);

        var period = CfgDataMgr.Instance.GetPassportPeriodData(Pass.Period)!;
        string[] pages = [.. period.PopupADS];
        period.PopupADS.Clear();
        UIPopupPassportOpen.CreateInstance();
        _lobby.Run(.5f);
        period.PopupADS.Add(pages);
        Assert.False(UIPopupPassportOpen.HasInstance);
    }

    /// <summary>The award that led the player there stands in large beside the others until he chooses another.</summary>
    [Fact]
    public void BoughtLevelsShowTheirAwards()
    {
        PassSamples.Fill();
        Pass.SelectAward(10, 0);
        var wanted = Pass.GetSelectAward()!.Name;
        UIBPBuyLVPanel.OpenUI(Pass.CurSelectLv);
        _lobby.Run(1);
        var window = UIBPBuyLVPanel.Instance;
        Assert.Equal(wanted, window.TxtAward.Content);
        var other = window.Awards.GetAllBelow<UIBPBuyLvItem>().First(item => item.Node.ActiveSelf && !item.SelectObj.ActiveSelf);
        _lobby.Content.Click(other.tran.Children[0]);
        _lobby.Run(.5f);
        Assert.True(other.SelectObj.ActiveSelf);
        Assert.NotEqual(wanted, window.TxtAward.Content);

        window.inputCount.Text = "";
        window.OnInputFieldChange("");
        Assert.Equal(("2", "10"), (window.inputCount.Text, window.TxtUpLv.Content)); // the level that was asked for
    }

    /// <summary>Banners and effects that end can be played again.</summary>
    [Theory]
    [InlineData(15500)]
    [InlineData(11750)]
    public void WhatHasEndedCanBeginAgain(uint goods)
    {
        PassSamples.Fill();
        UIBattlePassportAwardShow.ShowUI(GoodsData.Create(goods, 1));
        _lobby.Run(.2f);
        var button = UIBattlePassportAwardShow.Instance.Show.btnPlay!;
        Assert.False(button.ActiveSelf);
        _lobby.Run(6);
        Assert.True(button.ActiveSelf);
        Assert.DoesNotContain(UIBattlePassportAwardShow.Instance.Node.GetAllBelow<UIWinToolTips>(),
            static banner => banner.Node.ActiveInTree);
        _lobby.Content.Click(button);
        _lobby.Run(.2f);
        Assert.False(button.ActiveSelf);
    }

    /// <summary>Of thirty levels only those exist that are in sight.</summary>
    [Fact]
    public void LevelsOutOfSightCostNothing()
    {
        PassSamples.Fill(sellsPass: true);
        UIHallBattlePassport.ShowUI(null);
        _lobby.Run(1);
        Assert.InRange(UIHallBattlePassport.Instance.Node.GetAllBelow<UIBattlePassportAwardItem>().Count(), 6, 12);
    }

    /// <summary>Of tasks that follow each other, the player sees one; progress for unknown tasks changes nothing.</summary>
    [Fact]
    public void TheNextStageComesOnceTheAwardIsTaken()
    {
        PassSamples.Fill();
        Assert.Contains(Pass.GetCurSeasonTaskDatas(), task => task.Id == SecondStage);
        Progress(SecondStage, 30);
        Progress(999_999, 5);
        Assert.True(Pass.GetTaskData(SecondStage)!.CanGot);
        Assert.True(Pass.CheckCanGotSeasonTask());
        Pass.GetTaskData(SecondStage)!.IsGot = true;
        Assert.DoesNotContain(Pass.GetCurSeasonTaskDatas(), task => task.Id == SecondStage);
        Assert.False(Pass.CheckCanGotSeasonTask());
    }

    /// <summary>After the awards come the old ranks. From there the player goes on to the new season, unless there is a pause.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(0)]
    public void ASeasonEndsStepByStep(uint next)
    {
        SeasonMgr.Instance.cloneRankSeason = CloneRankSeason.CreatRankSeason(new() { OldIndex = 1, NewIndex = next, OldMaxMMR = 960 });
        UIHallSeasonEnd.OpenUI();
        var window = UIHallSeasonEnd.Instance;
        window.OnClickGetAward();
        _lobby.Run(1);
        Assert.Equal((next > 0, next == 0), (window.BtnOk2.ActiveSelf, window.BtnOk.ActiveSelf));
        if (next == 0)
            return;
        _lobby.Content.Click(window.BtnOk2);
        _lobby.Run(1);
        Assert.False(window.BtnOk2.ActiveSelf || window.BtnOk.ActiveSelf); // the reels roll
        _lobby.Run(3);
        Assert.True(window.BtnOk.ActiveSelf);
    }

    /// <summary>The game ended before the lobby could show the new season: the next start shows it, once.</summary>
    [Fact]
    public void ASeasonThatNobodySawIsShownLater()
    {
        var seasons = SeasonMgr.Instance;
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfOffSeasonToNewSeason, new CSNtfOffSeasonToNewSeason { Id = 3 });
        Assert.Equal(3u, seasons.cloneRankSeason!.rankSeasonEval!.NewIndex);
        seasons.Logout();
        Assert.True(seasons.CheckRankSeasonByIOAndData);
        Assert.Equal(3u, seasons.cloneRankSeason!.rankSeasonEval!.NewIndex);
        seasons.SetSeasonNull();
        seasons.Logout();
        Assert.False(seasons.CheckRankSeasonByIOAndData);
    }

    /// <summary>Whoever looks at a season that has ended is led to its results, also from the bag.</summary>
    [Fact]
    public void AnEndedSeasonLeadsToItsResults()
    {
        HallBagState.Enter();
        _lobby.Run(1);
        UIHallSeason.OpenUI();
        _lobby.Run(1);
        Assert.True(UIHallSeason.IsVisable);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfOffSeasonToNewSeason, new CSNtfOffSeasonToNewSeason { Id = 3 });
        _lobby.Run(2);
        Assert.Equal((true, false, false), (HallMainState.IsInstanceActive, UIHallSeason.HasInstance, HallBagState.IsInstanceActive));
    }

    /// <summary>What the device has kept: both seasons, and the best ranks of the old one. After some there is a pause.</summary>
    [Theory]
    [InlineData("1|2|5", 2u, 5u, 1u)]
    [InlineData("1|2|5|7", 2u, 5u, 7u)]
    [InlineData("1|0|5|7", 0u, 5u, 7u)]
    [InlineData("1", null, null, null)]
    [InlineData("1|2|x", null, null, null)]
    [InlineData("0|0|5", null, null, null)]
    public void AKeptChangeOfSeasonsIsRead(string kept, uint? next, uint? solo, uint? team)
    {
        AccountProfile.SetProfileString("Season" + SelfPlayerInfo.UserId, kept);
        Assert.Equal(next != null, SeasonMgr.Instance.CheckRankSeasonByIOAndData);
        var change = SeasonMgr.Instance.cloneRankSeason;
        Assert.Equal((next, solo, team), (change?.rankSeasonEval!.NewIndex, change?.Solo.Best!.Cup, change?.Team.Best!.Cup));
    }

    /// <summary>Offers for real money hold between their two ends; one without an end always holds.</summary>
    [Theory]
    [InlineData(-10, 10, true)]
    [InlineData(0, 10, false)]
    [InlineData(-10, 0, false)]
    [InlineData(5, null, true)]
    public void AnOfferHoldsForItsTime(int begin, int? end, bool holds)
    {
        var now = Util.GetSvrUtcTime();
        var activity = new CPasspsrtType2();
        activity.UpdatePassportActivity(new CSNtfPassportOpen
        {
            Passport = new()
            {
                BuyPassportActivity =
                {
                    new CSDTBuyPassportActivity { GroupId = 8, Type = ACTIVITYTYPE.ActivityPassportType3 },
                    new CSDTBuyPassportActivity { GroupId = 9, Type = ACTIVITYTYPE.ActivityPassportType2, BeginTime = now + begin,
                        EndTime = end is { } last ? now + last : 0 },
                },
            },
        });
        Assert.Equal(holds ? 9u : null, activity.passportChargeData?.passportActivity.GroupId);
        Assert.Equal(holds, activity.OpenUI());
    }

    static void Progress(uint task, uint progress) => HallConnector.Instance.Network.Pretend(CSMsgID.NtfPassportTaskProgress,
        new CSNtfPassportTaskProgress { Id = task, CurrTaskProgress = progress });
}
