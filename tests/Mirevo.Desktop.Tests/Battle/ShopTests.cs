using CheatCode = Mirevo.Client.NativeBinding.CheatCode;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>The shop with its advice, the purse, and gifts.</summary>
[Collection(nameof(Battle))]
public class ShopTests
{
    static UIHeroSelectPanel Shop => UIHeroSelectPanel.Instance;

    static UIBattleInfoPanel Info => UIBattleInfoPanel.Instance;

    /// <summary>Who pays for cards wants to see them, and keeps the gold as long as there is an item for it.</summary>
    [Fact]
    public void NewCardsOpenTheShop()
    {
        using var match = new ShownMatch("match");
        match.Until(() => Shop.IsOpen);
        Close();
        match.Press(Shop.GuideButton_Fresh);
        match.Run(.5f);
        Assert.Equal((true, "2"), (Shop.IsOpen, Info.Text_Money.Content));

        Close();
        match.Cheat(CheatCode.AddEquipToBag, (int)UIHeroSelectPanel.LowRefreshHeroConsumablesID);
        match.Run(.5f);
        match.Press(Shop.BtnFresh_Low);
        match.Run(.5f);
        Assert.Equal((true, "2", 0), (Shop.IsOpen, Info.Text_Money.Content, match.Player.playerCPPCore.bag_items.Count));

        void Close()
        {
            match.Press(Info.Button_Store);
            match.Run(.5f);
            Assert.False(Shop.IsOpen);
        }
    }

    /// <summary>A player who compares it with the next one isn't led a level further by a purchase.</summary>
    [Fact]
    public void TheOddsReturnToThePlayersLevel()
    {
        using var match = new ShownMatch("match");
        match.Until(() => Shop.IsOpen);
        match.Run(.5f);
        match.Press(Shop.Button_Level);
        Assert.Equal("75%", Shop.TextValue_Probability[0]!.Content);
        match.Server.setPlayerLevel(match.Index, 3, 0);
        match.Run(.5f);
        Assert.Equal("66%", Shop.TextValue_Probability[0]!.Content);
    }

    /// <summary>Gifts that wait for a choice would hide a fight, and another board.</summary>
    [Fact]
    public void GiftsMakeRoomAndComeBack()
    {
        using var match = new ShownMatch("match");
        var gifts = UIRoundSelectEquipPanel.Instance;
        match.Server.setRound(5, true);
        match.Until(() => gifts.IsOpen);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(BattleLogicHelper.PlayerList.First(player => player != match.Player));
        match.Run(.5f);
        Assert.False(gifts.IsOpen);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(match.Player);
        match.Run(.5f);
        Assert.True(gifts.IsOpen);

        match.GoTo(5, ERoundPhase.RP_PREPARE_BATTLE);
        match.Run(.5f);
        Assert.False(gifts.IsOpen || gifts.Window.ActiveSelf);

        match.GoTo(6, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        Assert.True(gifts.IsOpen);
        match.Press(gifts.Button_Close);
        match.GoTo(7, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        Assert.False(gifts.IsOpen);
    }

    /// <summary>The team mate has dealt new cards while the player looked at them. At home a fight goes on.</summary>
    [Fact]
    public void NewCardsOfTheMateLeaveTheShopClosed()
    {
        using var match = new ShownMatch("match-team");
        match.GoTo(2, ERoundPhase.RP_BATTLE);
        Shop.CloseShop();
        var mate = match.Player.Teammate!;
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(mate);
        match.Run(.2f);
        match.Server.addPlayerMoney((int)mate.ID, 10);
        match.Server.refreshShop((int)mate.ID);
        match.Until(() => mate.GetShopCount() == mate.playerCPPCore.shop_contents.Count);
        Assert.Equal(ERoundPhase.RP_BATTLE, BattleLogicHelper.Context.currentPhase);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(match.Player);
        match.Run(.2f);
        Assert.False(Shop.IsOpen);
    }

    /// <summary>An item that deals new cards opens the shop of whoever uses it, and nobody else's.</summary>
    [Theory]
    [InlineData("match"), InlineData("match-team")]
    public void TheTokenOfAnotherLeavesTheShopClosed(string name)
    {
        using var match = new ShownMatch(name);
        match.GoTo(2, ERoundPhase.RP_BATTLE);
        Shop.CloseShop();
        var other = match.Player.Teammate ?? BattleLogicHelper.PlayerList.First(player => player != match.Player);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(other);
        match.Run(.2f);
        match.Cheat(CheatCode.AddEquipToBag, UIHeroSelectPanel.LowRefreshHeroConsumablesID);
        match.Run(.3f);
        BattleLogicHelper.LockController.req_ConsumeItem((int)other.playerCPPCore.bag_items
            .First(static item => item.id == UIHeroSelectPanel.LowRefreshHeroConsumablesID).equip_handle);
        match.Run(.3f);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(match.Player);
        match.Run(.2f);
        Assert.Equal((ERoundPhase.RP_BATTLE, false), (BattleLogicHelper.Context.currentPhase, Shop.IsOpen));
    }

    /// <summary>Nothing happens then, so nothing may sound or look as if it did.</summary>
    [Fact]
    public void APausedMatchRefuses()
    {
        using var match = new ShownMatch("match");
        match.Until(() => Shop.IsOpen);
        match.Run(.5f);
        var game = Client.Config.MatchRules.Game;
        game.suspend = true;
        foreach (var control in (ReadOnlySpan<Component>)[Shop.GuideButton_Fresh, Shop.HeroSelectList[0], Info.GuideButton_ReadChessBook])
            match.Press(control);
        Assert.Equal(["Battle_Error_01", "Battle_Error_01", "Battle_Error_01"], match.Refusals);
        game.suspend = false;
        match.Press(Shop.HeroSelectList[0]);
        match.Run(.5f);
        Assert.Equal((3, 1), (match.Refusals.Count, UIBattleHelper.GetOwnPieces().Count));
    }

    /// <summary>A new player is asked something, and somebody pauses before the answer.</summary>
    [Fact]
    public void APauseAlsoAnswersOpenQuestions()
    {
        using var match = new ShownMatch("match");
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 0;
        var answers = new List<string>();
        UISecondaryPopupView.OpenView(new() { Target = Info.Text_Money.Node,
            ConfirmCallback = () => answers.Add("yes"), CancelCallback = () => answers.Add("no") });
        var game = Client.Config.MatchRules.Game;
        game.suspend = true;
        match.Press(UISecondaryPopupView.Instance.Button_Confirm);
        Assert.Equal(["no", "Battle_Error_01"], answers.Concat(match.Refusals));
    }

    /// <summary>The rules drop what is asked then: the mate would never hear of it.</summary>
    [Fact]
    public void APauseKeepsTeamMatesFromAsking()
    {
        using var match = new ShownMatch("match-team");
        match.CloseShop();
        var game = Client.Config.MatchRules.Game;
        game.suspend = true;
        UIBattlePicBook.OpenUI(AttachTab.UIPicBookBattleHero);
        match.Run(1);
        UIBattlePicBook.Instance!.Node.GetAllBelow<UIBookBattleHero>(true).First().AskForChessman();
        Assert.Equal(["Battle_Error_01"], match.Refusals);
    }

    [Fact]
    public void WithoutGiftsTheShopStays()
    {
        using var match = new ShownMatch("match");
        match.Until(() => Shop.IsOpen);
        UIRoundSelectEquipPanel.Instance.Toggle();
        match.Run(.5f);
        Assert.Equal((false, true), (UIRoundSelectEquipPanel.Instance.IsOpen, Shop.IsOpen));
    }

    /// <summary>The latest come first, but the player's choice of a round counts until all its gifts are gone.</summary>
    [Fact]
    public void GiftsOfSeveralRoundsWaitSideBySide()
    {
        using var match = new ShownMatch("match");
        var gifts = UIRoundSelectEquipPanel.Instance;
        match.Server.setRound(5, true);
        match.Until(() => gifts.IsOpen);
        match.Server.setRound(13, true);
        match.Until(() => gifts.IsOpen && gifts.CurSelectRound == 13);
        match.Run(.5f);

        match.Press(gifts.Horizon_Content.GetAllBelow<UIRoundSelectButton>()
            .First(button => button.Text_Round.Content == "5").Button_RoundSelect);
        match.Press(gifts.Button_Close);
        match.Run(.5f);
        match.Press(UIBattleEquipPanel.Instance.Button_EquipSelect);
        match.Run(.5f);
        Assert.Equal((true, 5), (gifts.IsOpen, gifts.CurSelectRound));

        Take();
        Assert.Equal((true, 13), (gifts.IsOpen, gifts.CurSelectRound));
        Take();
        Assert.Equal((false, 2), (gifts.IsOpen, match.Player.playerCPPCore.bag_items.Count));

        void Take()
        {
            for (var click = 0; click < 2 && gifts.IsOpen; click++) // a double click takes one gift, too
            {
                match.Press(gifts.Horizon_EquipContent.GetAllBelow<UIEquipSelectElement>()
                    .First(gift => gift.Node.ActiveInTree).Button_Select);
                match.Run(.1f);
            }
            match.Run(.5f);
        }
    }

    /// <summary>Pieces of a line-up are pale until the player has them.</summary>
    [Fact]
    public void LineUpsFollowPurchases()
    {
        using var match = new ShownMatch("match");
        match.Until(() => Shop.IsOpen);
        match.Press(Shop.BtnRecommend);
        var bright = CountBright();
        match.Server.addChessToMap(match.Index, (int)Shop.RecommendDataList[0].ChessManCards[0].Res!.SheetData.id, 3, 3);
        match.Run(.5f);
        Assert.True(CountBright() > bright);

        static int CountBright() =>
            Shop.RecommendCpn.Node.GetAllBelow<UIHeroSimpleIconElement>()
                .Count(hero => hero.Node.ActiveInTree && hero.Image_Icon.Color.A == 1);
    }

    /// <summary>The list of synergies needs the room.</summary>
    [Fact]
    public void TheButtonForSynergiesClosesTheShop()
    {
        using var match = new ShownMatch("match");
        match.Server.addChessToMap(match.Index, 110011, 3, 3);
        match.Until(() => Shop.IsOpen);
        match.Run(.5f);
        match.Press(UIBattleGroupBuffPanel.Instance.Button_OpenUnActiveBuff);
        match.Run(.5f);
        Assert.Equal((false, true), (Shop.IsOpen, UIBattleGroupBuffPanel.Instance.IsOpenDes));
    }

    /// <summary>Only for as long as it is held, and a click that takes its time still buys.</summary>
    [Fact]
    public void ACardIsExplainedWhileItIsHeld()
    {
        using var match = new ShownMatch("match");
        match.Until(() => Shop.IsOpen);
        match.Run(.5f);
        Hold(Shop.HeroSelectList[0], .2f, isExplained: false);
        Hold(Shop.HeroSelectList[1], .32f, isExplained: true);
        Assert.Equal("1", Info.Text_Money.Content);
        Hold(Shop.HeroSelectList[2], .6f, isExplained: true);
        Assert.Equal("1", Info.Text_Money.Content);

        void Hold(UIBattleHeroCardElement card, float seconds, bool isExplained)
        {
            match.Hold(card, seconds, () => Assert.Equal(isExplained, BattleHeroTipShopElement.Instance.Node.ActiveSelf));
            Assert.False(BattleHeroTipShopElement.Instance.Node.ActiveSelf);
            match.Run(.5f);
        }
    }

    /// <summary>The tutorial does that while it explains something else.</summary>
    [Fact]
    public void PressesCanBeKeptFromTheCards()
    {
        using var match = new ShownMatch("match");
        match.Until(() => Shop.IsOpen);
        match.Run(.5f);
        Shop.Rect_GuideMask.SetActive(true);
        match.Press(Shop.HeroSelectList[0]);
        match.Run(.5f);
        Assert.Equal((false, "3"), (Shop.IsOpen, Info.Text_Money.Content));
    }

    /// <summary>Also of those who have as much gold as the one who was watched before.</summary>
    [Fact]
    public void EverybodysIncomeIsTheirOwn()
    {
        using var match = new ShownMatch("match");
        match.GoTo(6, ERoundPhase.RP_BATTLE);
        var differs = false;
        foreach (var player in BattleLogicHelper.PlayerList)
        {
            var (gold, income) = (Info.Text_Money.Content, Income());
            UIBattlePlayerPanel.Instance.OnEnterPlayerArea(player);
            match.Run(.5f);
            var core = player.playerCPPCore;
            Assert.Equal((core.current_intrest, core.round_win_gold, core.current_winning_gold, core.current_lost_gold), Income());
            differs |= Info.Text_Money.Content == gold && Income() != income;
        }
        Assert.True(differs);

        static (int, int, int, int) Income() => (Info.InterestGoldValue, Info.winGoldValue, Info.WinsGoldValue, Info.LosesGoldValue);
    }

    [Fact]
    public void NobodyBuysExperienceInATraining()
    {
        using var match = new ShownMatch("match-training");
        match.Until(() => Shop.IsOpen);
        match.Server.setPlayerLevel(match.Index, 4, 1);
        match.Run(.5f);
        Assert.False(Info.GuideButton_ReadChessBook.Node.ActiveSelf);
        Assert.True(Info.Trans_SpModeExpPoint.ActiveInTree);
        Assert.Equal(("4", Info.Text_Exp.Content), (Info.Text_SpPlayerLevel.Content, Info.Text_SpExp.Content));
    }

    /// <summary>They come while the player looks at another board, or so closely at the own one that no window is seen.</summary>
    [Fact]
    public void CardsAndGiftsOfANewRoundWaitForThePlayer()
    {
        using var match = new ShownMatch("match");
        match.PlaceArmy();
        var other = BattleLogicHelper.PlayerList.First(player => player != match.Player);
        NextRoundWhile(() => UIBattlePlayerPanel.Instance.OnEnterPlayerArea(other));
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(match.Player);
        match.Run(.5f);
        Assert.True(Shop.IsOpen);

        UIBattleMirevoPresenter.Instance.IsOpenZoomIn = true;
        NextRoundWhile(DoubleClick);
        DoubleClick();
        Assert.True(Shop.IsOpen && Shop.Content.ActiveInTree);

        match.GoTo(4, ERoundPhase.RP_BUILD_FORMATION);
        NextRoundWhile(() => UIBattlePlayerPanel.Instance.OnEnterPlayerArea(other));
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(match.Player);
        match.Run(.5f);
        Assert.True(UIRoundSelectEquipPanel.Instance.IsOpen);

        match.GoTo(5, ERoundPhase.RP_BATTLE); // and during the fight a press explains the fighter
        match.Run(1);
        match.Press(UIBattleHelper.GetOwnPieces()[0].ModelRoot!.Position);
        match.Run(.5f);
        Assert.Equal((false, true), (Shop.IsOpen, BattleHeroTipElement.Instance.IsOpen));

        void NextRoundWhile(Action isBusy)
        {
            match.GoTo(BattleLogicHelper.Context.currentRound, ERoundPhase.RP_BATTLE);
            Shop.CloseShop();
            match.Run(.5f);
            isBusy();
            match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BUILD_FORMATION);
            match.Run(1);
            Assert.False(Shop.IsOpen || UIRoundSelectEquipPanel.Instance.IsOpen);
        }

        void DoubleClick()
        {
            for (var i = 0; i < 2; i++)
                match.Press(new System.Numerics.Vector3(2.5f, 0, -1.5f));
            match.Run(2);
        }
    }

    [Fact]
    public void ALineUpIsFollowedInTheNextMatchToo()
    {
        int row;
        using (var match = new ShownMatch("match"))
        {
            Assert.Null(Shop.SaveRecommendData);
            var chosen = Shop.RecommendDataList[1];
            row = (int)chosen.Data!.Id;
            Shop.Follow(chosen);
        }
        using (var match = new ShownMatch("match"))
        {
            Assert.Equal(row, (int?)Shop.SaveRecommendData?.Data?.Id);
            Assert.NotEmpty(Shop.SaveRecommendData!.ChessManCards);
            AccountProfile.SetProfileUint(AccountProfileKey.FollowedLineUp, 0); // the player uses another one in the book
            FormationRecommendManager.Instance.UpdateRecommendSet.Invoke();
            Assert.Null(Shop.SaveRecommendData);
        }
    }

    /// <summary>New players say when they are ready, often several times in the same place: nothing else may ever lie there.</summary>
    [Fact]
    public void ReadyStaysWhereItIs()
    {
        using var match = new ShownMatch("match");
        BattleLogicHelper.CreateInfo!.PvpMode = PVPMODE.NewPlayer;
        match.Until(() => Shop.IsOpen);
        match.Run(.5f);
        Assert.True(Info.Button_FormationEnd.Node.ActiveInTree);
        var ready = PlaceOf(Info.Button_FormationEnd.Node);
        Assert.DoesNotContain(UIBattleMirevoMode.Instance.Node.GetAllBelow<Button>(),
            button => button != Info.Button_FormationEnd && button.Node.ActiveInTree && PlaceOf(button.Node).Overlaps(ready));

        var hint = PlaceOf(Info.FormationGuid); // points at it from below
        Assert.Equal(ready.Center.X, hint.Center.X, .01f);
        Assert.InRange(hint.Top, float.MinValue, ready.Y);

        static Rect PlaceOf(Node node)
        {
            Span<System.Numerics.Vector3> corners = stackalloc System.Numerics.Vector3[4];
            ((RectNode)node).GetWorldCorners(corners);
            var (one, other) = (corners[0].AsVector2(), corners[2].AsVector2());
            return Rect.Between(System.Numerics.Vector2.Min(one, other), System.Numerics.Vector2.Max(one, other));
        }
    }
}
