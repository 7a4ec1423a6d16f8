namespace Mirevo.Desktop.Tests.Battle;

/// <summary>The large messages of a match, and what is told beside them.</summary>
[Collection(nameof(Battle))]
public class BannerTests
{
    /// <summary>The match begins its first round a moment after the welcome is over.</summary>
    [Fact]
    public void TheFirstRoundNamesItsCreeps()
    {
        using var match = new ShownMatch("match");
        match.Run(.5f);
        Assert.Equal("Puddle Imps", UITopTipWindow.Instance.Text_RoundTipContent.Content);
    }

    [Fact]
    public void EachKindOfGoldHasItsLineAndSendsACoin()
    {
        using var match = new ShownMatch("match");
        match.GoTo(3, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(4);
        var banners = UITopTipWindow.Instance;

        banners.ShowTopTipBox_Win(TipWindow.Win, true, 3);
        match.Run(2);
        Assert.Equal("3 wins in a row", banners.Text_WinTipContent.Content);
        banners.ShowTopTipBox_Win(TipWindow.Win, false, 3);
        match.Run(2);
        Assert.Equal("Victory!", banners.Text_WinTipContent.Content);

        banners.ShowGoldTip(true,
            [new(GoldViewData.GoldType.Win, 2), new(GoldViewData.GoldType.CutWin, 0), new(GoldViewData.GoldType.Kill, 5)]);
        Assert.Equal("Victory +2, Knockouts: +5", Lines());
        match.Run(1.2f);
        Assert.Equal(2, UIBattleEffectRoot.Instance.Node.ChildCount);
        banners.ShowGoldTip(false, [new(GoldViewData.GoldType.Base, 5)]);
        Assert.Equal("Income +5", Lines());
        match.Run(2);
        Assert.Equal(0, UIBattleEffectRoot.Instance.Node.ChildCount);

        string Lines() =>
            string.Join(", ",
                banners.GoldTip.Node.GetAllBelow<UITextValueElement>()
                    .Select(line => string.Join(' ', line.Texts.Select(text => text!.Content))));
    }

    /// <summary>Both wait for the blow that decides the fight.</summary>
    [Fact]
    public void TheGoldOfAVictoryComesWithItsBanner()
    {
        using var match = new ShownMatch("match");
        match.GoTo(3, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(4);
        var banners = UITopTipWindow.Instance;
        banners.ShowTopTipBox_Win(TipWindow.Win, true, 1);
        banners.ShowGoldTip(false, [new(GoldViewData.GoldType.Win, 2)]);
        match.Run(1);
        Assert.Equal((false, false), Shown());
        match.Run(1);
        Assert.Equal((true, true), Shown());

        (bool Banner, bool Gold) Shown() => (banners.WinTipAnim.Node.ActiveInTree, banners.GoldTip.Node.ActiveInTree);
    }

    [Fact]
    public void ARoundTellsItsOwnIncome()
    {
        using var match = new ShownMatch("match");
        match.GoTo(8, ERoundPhase.RP_BUILD_FORMATION);
        match.GoTo(9, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.2f);
        var self = match.Player.playerCPPCore;
        var told = UITopTipWindow.Instance.GoldTip.Node.GetAllBelow<UITextValueElement>(includeInactive: true) // gifts lie over it
            .Where(line => line.Node.ActiveSelf).Select(line => line.Texts[1]!.Content);
        Assert.Equal([$"+{self.round_base_gold}", $"+{self.current_intrest}", $"+{self.current_lost_gold}"], told);
        Assert.Equal($"+{self.round_base_gold + self.current_intrest + self.current_lost_gold}",
            UITopTipWindow.Instance.RoundExt.Text_TotalGoldValue.Content);
    }

    /// <summary>Two seconds each, and the last one longer. None covers a banner or a window.</summary>
    [Fact]
    public void StreaksAreToldOneAfterTheOther()
    {
        using var match = new ShownMatch("match");
        var style = (int)match.Player.GetShowItem(ITEMTYPE.StreakWinTooltip);
        foreach (var name in (string[])["Pim", "Odette", "Rusk"])
            UIBattleFlashTips.ShowTips(new(style, 5, 1, name));
        var told = new List<string>();
        for (var second = 0; second < 9; second++)
        {
            match.Run(second == 0 ? .5f : 1);
            told.Add(UIBattleFlashTips.IsVisable
                ? UIBattleFlashTips.Instance.Container.GetBelow<UIWinToolTips>()!.TipsTxt[1]!.Content! : "");
        }
        Assert.Equal("Pim Pim Odette Odette Rusk Rusk Rusk Rusk ", string.Join(' ', told));

        UITopTipWindow.Instance.ShowTopTipBox(TipWindow.Fail, "", "", false);
        UIBattleFlashTips.ShowTips(new(style, 5, 1, "Pim"));
        match.Run(2);
        Assert.True(ShownMatch.SidesOf(UIBattleFlashTips.Instance.Container).Right
            < ShownMatch.SidesOf((RectNode)UITopTipWindow.Instance.FailTipAnim.Node).Left);
        Assert.True(UIBattleFlashTips.Instance.CanvasList[0]!.SortOrder < UIBattlePlayerPanel.Instance.DesCanvas.SortOrder);
        UISwitchViewControl.Instance.OpenView(UIBattleEquipPanel.Instance.Node);
        match.Run(.1f);
        Assert.False(UIBattleFlashTips.ShowTips(new(style, 5, 1, "Pim"))); // so that the usual banner takes its place
    }

    /// <summary>Everybody has an own fight with creeps; a fight between two is listed once. What is listed stays.</summary>
    [Fact]
    public void TheRecordGrowsRoundByRound()
    {
        using var match = new ShownMatch("match");
        match.GoTo(5, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        var record = UIMatchRecordPanel.Instance;
        Assert.Equal("8 8 8 4", FightsPerRound());
        var first = record.RecordViewDatas[0];

        match.GoTo(6, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        Assert.Equal("8 8 8 4 4", FightsPerRound());
        Assert.Same(first, record.RecordViewDatas[0]);

        string FightsPerRound()
        {
            match.Press(Record);
            match.Run(.5f);
            Assert.True(record.IsOpen);
            return string.Join(' ', record.RecordViewDatas.GroupBy(row => row.RoundIndex).Select(round => round.Count(row => !row.IsHead)));
        }
    }

    /// <summary>Its button is beside the list, where a press closes it anyway.</summary>
    [Fact]
    public void TheRecordClosesWithItsButtonAndBesideTheList()
    {
        using var match = new ShownMatch("match");
        match.GoTo(5, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        var record = UIMatchRecordPanel.Instance;
        var seen = new List<bool>();
        foreach (var control in (Component[])[Record, record.ScrollView, Record, Record, UIBattleInfoPanel.Instance.Text_MatchPlayerName])
        {
            match.Press(control);
            match.Run(.5f);
            seen.Add(record.IsOpen);
        }
        Assert.Equal([true, true, false, true, false], seen);
    }

    static Button Record => UIBattleInfoPanel.Instance.Button_Record;

    /// <summary>Both stand at the same place, and a banner tells what matters now.</summary>
    [Fact]
    public void TipsMakeRoomForBanners()
    {
        using var match = new ShownMatch("match");
        match.GoTo(2, ERoundPhase.RP_BUILD_FORMATION);
        match.Until(() => UITopTipWindow.Instance.IsBannerShown);
        UIBattleHelper.ShowErrorPopTips(BattleError.NoGold);
        match.Run(.6f);
        Assert.Equal((true, false), (UITopTipWindow.Instance.IsBannerShown, UIDynamicTips.Instance.Node.ActiveSelf));

        match.Until(() => UIDynamicTips.Instance.Node.ActiveSelf, seconds: 10);
        Assert.False(UITopTipWindow.Instance.IsBannerShown);
        match.GoTo(2, ERoundPhase.RP_PREPARE_BATTLE);
        match.Run(.3f);
        Assert.False(UIDynamicTips.Instance.Node.ActiveSelf);
    }

    /// <summary>The book is only hidden then, and keeps its pages until the match is over.</summary>
    [Fact]
    public void TipsMakeRoomForTheBookAndRecipes()
    {
        using var match = new ShownMatch("match");
        match.GoTo(2, ERoundPhase.RP_BUILD_FORMATION);
        match.Until(() => UITopTipWindow.Instance.IsBannerShown);
        match.Until(() => !UITopTipWindow.Instance.IsBannerShown);
        UIBattlePicBook.OpenUI(AttachTab.UIPicBookBattleHero);
        UIBattleHelper.ShowErrorPopTips(BattleError.NoGold);
        match.Run(1);
        Assert.False(UIDynamicTips.Instance.Node.ActiveSelf);
        UIBattlePicBook.Instance.OnClose();
        match.Until(() => UIDynamicTips.Instance.Node.ActiveSelf, seconds: 3);
        var (views, item) = (UISwitchViewControl.Instance, new EquipSource(6001, EquipSource.State.InComposeTree));
        views.OpenView(UIBattleEquipPanel.Instance.Node);
        views.OpenView(UIEquipComposeTreePanel.Instance.Node, item);
        match.Run(.6f);
        Assert.False(UIDynamicTips.Instance.Node.ActiveSelf); // it would lie over the recipe
    }

    /// <summary>The player has done what it says.</summary>
    [Fact]
    public void ATipEndsWithItsReason()
    {
        using var match = new ShownMatch("match");
        match.GoTo(2, ERoundPhase.RP_BUILD_FORMATION);
        match.Until(() => UITopTipWindow.Instance.IsBannerShown);
        UIBattleHelper.ShowErrorPopTips(BattleError.NoGold);
        match.Until(() => UIDynamicTips.Instance.Node.ActiveSelf, seconds: 10);
        match.Run(.6f);
        Assert.True(UIDynamicTips.Instance.Node.ActiveSelf);
        BattleLogicHelper.LockController.req_SetShopRefreshLock(true);
        match.Run(.6f);
        Assert.False(UIDynamicTips.Instance.Node.ActiveSelf);
    }

    /// <summary>On the highest level nothing is missing for the next one, and in combat trainings nobody can buy any.</summary>
    [Theory]
    [InlineData("match", 2, true)]
    [InlineData("match", 10, false)]
    [InlineData("match-training", 2, false)]
    public void ExperienceIsOnlyAdvisedToWhoCanBuyIt(string kind, int level, bool isAdvised)
    {
        using var match = new ShownMatch(kind);
        TipsManager.Debug_OnlyCheckTips(10);
        try
        {
            match.GoTo(2, ERoundPhase.RP_BATTLE);
            match.Server.setPlayerLevel(match.Index, level, 0);
            match.Cheat(CheatCode.AddMoney, 50);
            match.Cheat(CheatCode.AddChessOnHand, 110011);
            match.Until(() => match.Player.GetHandCardCount() > 0);
            match.GoTo(3, ERoundPhase.RP_BUILD_FORMATION);
            var isTold = false;
            for (var second = 0; second < 8; second++)
            {
                match.Run(1);
                isTold |= UIDynamicTips.Instance.Node.ActiveSelf;
            }
            Assert.Equal((isAdvised, 1), (isTold, match.Player.GetHandCardCount()));
        }
        finally
        {
            TipsManager.Debug_OnlyCheckTips(-1);
        }
    }

    /// <summary>Else it would rest for ten rounds, and all others for most of a minute.</summary>
    [Fact]
    public void ATipThatCameTooLateHasNotBeenSeen()
    {
        using var match = new ShownMatch("match");
        match.GoTo(2, ERoundPhase.RP_BUILD_FORMATION);
        match.Until(() => UITopTipWindow.Instance.IsBannerShown);
        UIBattleHelper.ShowErrorPopTips(BattleError.NoGold);
        match.GoTo(2, ERoundPhase.RP_PREPARE_BATTLE);
        match.Run(.6f);
        Assert.False(UIDynamicTips.Instance.Node.ActiveSelf);

        match.GoTo(3, ERoundPhase.RP_BUILD_FORMATION);
        UIBattleHelper.ShowErrorPopTips(BattleError.NoGold);
        match.Until(() => UIDynamicTips.Instance.Node.ActiveSelf, seconds: 10);
    }
}
