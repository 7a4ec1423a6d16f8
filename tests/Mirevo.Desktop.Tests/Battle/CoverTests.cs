using CheatCode = Mirevo.Client.NativeBinding.CheatCode;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>What lies over what, and where buttons come and go.</summary>
[Collection(nameof(Battle))]
public class CoverTests
{
    const int Steps = 150;

    static readonly string[] _frames = ["ui_frame_panel", "ui_frame_dialog"];

    static UIBattleInfoPanel Info => UIBattleInfoPanel.Instance;

    static UISwitchViewControl Views => UISwitchViewControl.Instance;

    static UIHeroSelectPanel Shop => UIHeroSelectPanel.Instance;

    /// <summary>All that is there without having been asked for.</summary>
    static Node[] Unasked => [UITopTipWindow.Instance.BannerRoot, UIDynamicTips.Instance.Node,
        .. UIBattleFlashTips.HasInstance ? [UIBattleFlashTips.Instance.Container] : Array.Empty<Node>()];

    /// <summary>The player opens whatever there is while banners, streaks and tips come up.</summary>
    [Fact]
    public void NothingThatComesByItselfLiesOnWhatIsRead()
    {
        using var match = new ShownMatch("match");
        match.GoTo(3, ERoundPhase.RP_BUILD_FORMATION);
        match.PlaceArmy();
        match.Cheat(CheatCode.AddEquipToBag, 6001);
        match.Run(1);
        var (random, opened, shown) = (new Random(3), "", 0);
        for (var step = 0; step < Steps; step++)
        {
            if (random.Next(3) > 0)
                opened = Open(match, random.Next(10));
            var news = Appear(match, random.Next(4));
            match.Run(random.Next(1, 4) * .2f);
            var (above, below) = (Seen(Unasked).ToArray(), Frames().ToArray());
            shown += above.Length > 0 ? 1 : 0;
            Assert.Empty(from panel in above from frame in below where Overlap(panel, frame)
                         select $"{panel.Node.Path} lies on {frame.Node.Path} after {opened} and {news} in step {step}");
        }
        Assert.InRange(shown, Steps / 4, Steps); // where there is room they are seen
    }

    static string Open(ShownMatch match, int what)
    {
        Input.Send(InputEvent.PointerAt(default));
        if (UIBattlePicBook.IsVisable)
            UIBattlePicBook.Instance.OnClose();
        switch (what)
        {
            case 0:
                UIBattleGroupBuffPanel.Instance.SetUnActiveView(true);
                return "synergies";
            case 1:
                UIBattlePicBook.OpenUI(AttachTab.UIPicBookBattleHero);
                return "book";
            case 2:
                Views.OpenView(UIMatchRecordPanel.Instance.Node);
                return "record";
            case 3:
                Views.OpenView(UIBattleEquipPanel.Instance.Node);
                Views.OpenView(UIEquipComposeTreePanel.Instance.Node, new EquipSource(6001, EquipSource.State.InComposeTree));
                return "recipe";
            case 4:
                UIBattlePlayerPanel.Instance.SetDesWindowActive(true);
                return "players";
            case 5:
                UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, UIBattleHelper.GetOwnPieces()[0]);
                return "piece";
            case 6 or 7:
                Shop.Open();
                match.Run(.5f);
                if (Shop.HeroSelectList.Find(static card => card.Data.IsNotNull) is { } card)
                    Input.Send(InputEvent.PointerAt(GameContent.MiddleOf(card.Node)));
                match.Run(.7f);
                return "card";
            default:
                UIBattlePlayerPanel.Instance.SetDesWindowActive(false);
                Views.CloseAllActiveView();
                return "nothing";
        }
    }

    static string Appear(ShownMatch match, int what)
    {
        switch (what)
        {
            case 0:
                UITopTipWindow.Instance.ShowTopTipBox_Round(TipWindow.Round, "Pim", "Round 3", 2, 7, true);
                UITopTipWindow.Instance.ShowGoldTip(false, [new(GoldViewData.GoldType.Base, 5)]);
                return "round";
            case 1:
                UITopTipWindow.Instance.ShowTopTipBox(TipWindow.BattleStart, "Fight", "3", false);
                return "fight";
            case 2:
                UIBattleFlashTips.ShowTips(new((int)match.Player.GetShowItem(ITEMTYPE.StreakWinTooltip), 5, 1, "Pim"));
                return "streak";
            default:
                UITopTipWindow.Instance.CloseWindow();
                TipsManager.Debug_ShowTips(11);
                return "tip";
        }
    }

    /// <summary>Panels can be told by their frames, whoever has made them.</summary>
    static IEnumerable<Graphic> Frames() => Seen([UISystem.Instance.Node.Root, UIBattleMirevoMode.Instance.Node.Root])
        .Where(static graphic => graphic is Image { Sprite.Name: var sprite } && _frames.Contains(sprite)
            && !Unasked.Any(graphic.Node.IsSelfOrBelow));

    static IEnumerable<Graphic> Seen(IEnumerable<Node> roots) => roots.Distinct().SelectMany(static root => root.GetAllBelow<Graphic>())
        .Where(static graphic => graphic is { Node.ActiveInTree: true, Enabled: true } && !IsFaded(graphic.Node));

    static bool IsFaded(Node? node) =>
        node != null && (node.Get<CanvasGroup>() is { Enabled: true, Alpha: 0 } || node.LocalScale.X == 0 || IsFaded(node.Parent));

    static bool Overlap(Graphic one, Graphic two)
    {
        return AreaOf(one).Overlaps(AreaOf(two));

        static Rect AreaOf(Graphic graphic)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            graphic.RectNode.GetWorldCorners(corners);
            return Rect.Between(corners[0].AsVector2(), corners[2].AsVector2());
        }
    }

    /// <summary>News run for half a minute: whoever looks at his pieces can't wait for their end.</summary>
    [Fact]
    public void NewsRunBesideTheSynergies()
    {
        using var match = new ShownMatch("match");
        var place = OnlineState.IsAt[(int)Place.Match];
        OnlineState.IsAt[(int)Place.Match] = static () => true;
        try
        {
            match.CloseShop();
            for (var hero = 0; hero < 16; hero++)
                match.Server.addChessToMap(match.Index, 110013 + 10 * hero, hero % 8, 2 + hero / 8);
            UIMarquee.Open(new MarqueeData { ShowContent = "A cup begins soon" });
            match.Run(1);
            var (news, synergies) = (UIMarquee.Instance.MarqueeTrans.Get<Graphic>()!, UIBattleGroupBuffPanel.Instance.ActiveBuffs);
            Assert.InRange(synergies.Count, 6, 20);
            Assert.False(IsFaded(news.Node));
            Assert.DoesNotContain(synergies, synergy => Overlap(news, synergy.Node.Get<Graphic>()!));
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, UIBattleHelper.GetOwnPieces()[0]);
            match.Run(1);
            Assert.True(IsFaded(news.Node));
        }
        finally
        {
            OnlineState.IsAt[(int)Place.Match] = place;
            UIMarquee.Hide();
        }
    }

    /// <summary>Sparks would fly over the panel.</summary>
    [Fact]
    public void ABannerThatIsHiddenHasNoEffects()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        Appear(match, 0);
        match.Run(.2f);
        var sparks = UITopTipWindow.Instance.RoundTipAnim.Node.GetBelow<Particles>(includeInactive: true)!.Node;
        Assert.True(sparks.ActiveInTree);
        Views.OpenView(UIMatchRecordPanel.Instance.Node);
        match.Run(.1f);
        Assert.False(sparks.ActiveInTree);
        Views.CloseAllActiveView();
        match.Run(.1f);
        Assert.True(sparks.ActiveInTree);
    }

    [Fact]
    public void BannersKeepOffTheRulesOfAMap()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        Appear(match, 0);
        var rules = Info.Node.GetAllBelow<UIBattleWorkshopGameRuleTips>(includeInactive: true).Single();
        rules.Node.SetActive(true);
        rules.Window.SetActive(true);
        match.Run(.1f);
        Assert.Empty(Seen([UITopTipWindow.Instance.BannerRoot]));
    }

    /// <summary>It sleeps while the window changes, and would come up behind the panel.</summary>
    [Fact]
    public void ATipKnowsItsPlaceInEachWindow()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        Screen.Resize(1024, 768);
        TipsManager.Debug_ShowTips(11);
        match.Run(.2f);
        UIDynamicTips.Instance.CloseTips();
        match.Run(.5f);
        Screen.Resize(1334, 750);
        Views.OpenView(UIMatchRecordPanel.Instance.Node);
        match.Run(.2f);
        Assert.False(UIDynamicTips.Instance.HasRoom);
        Views.CloseAllActiveView();
        match.Run(.2f);
        Assert.True(UIDynamicTips.Instance.HasRoom);
    }

    /// <summary>Players have a hundred thousand of it where nobody says otherwise. Maps for money have rules to read, too.</summary>
    [Fact]
    public void TheMoneyOfAMatchHidesNothing()
    {
        using var match = new ShownMatch("match-money");
        match.Until(() => Shop.IsOpen);
        var rules = Info.Node.GetAllBelow<UIBattleWorkshopGameRuleTips>(includeInactive: true).Single();
        Assert.Equal("100000", Shop.FobblesMoney.Content);
        Assert.True(IsLeftOf(Shop.Image_FobblesMoney, Shop.FobblesMoney));
        Assert.True(IsLeftOf(rules, Info.Button_Pot));

        static bool IsLeftOf(Component one, Component two) =>
            ShownMatch.SidesOf(one.RectNode).Right <= ShownMatch.SidesOf(two.RectNode).Left;
    }

    /// <summary>Whoever is a little late for a button that is only there between fights presses nothing.</summary>
    [Fact]
    public void NothingTakesThePlaceOfTheButtonsThatArrange()
    {
        using var match = new ShownMatch("match");
        match.Until(() => Shop.IsOpen);
        Button[] arranging = [Info.Button_AutoPosition, Info.Button_AutoEquip];
        foreach (var button in arranging)
            button.Node.SetActive(true);
        match.Run(.1f);
        var places = arranging.Select(static button => GameContent.MiddleOf(button.Node)).ToArray();
        match.GoTo(1, ERoundPhase.RP_BATTLE);
        match.Run(.5f);
        Assert.False(arranging[0].Node.ActiveSelf);
        var hits = new List<HitResult>();
        foreach (var place in places)
        {
            EventSystem.RaycastAll(place, hits);
            Assert.DoesNotContain(hits, static hit => hit.Node?.GetAbove<Button>() is not null);
        }
    }

    /// <summary>Auto play has its button where one returns to the own board.</summary>
    [Fact]
    public void ADoubleClickOnTheWayHomeOnlyLeadsHome()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(BattleLogicHelper.PlayerList[1]);
        match.Run(.5f);
        var home = GameContent.MiddleOf(Info.Button_BackHost.Node);
        Input.Send(InputEvent.PointerAt(home));
        match.Run(.2f);
        for (var click = 0; click < 2; click++)
        {
            match.Drag(home, home, static () => { });
            match.Run(.2f);
        }
        Assert.Equal((match.Player, true, false),
            (BattleLogicHelper.LockPlayer, Info.Button_OpenTrust.Node.ActiveInTree, match.Player.IsTrust));
        match.Run(1);
        match.Press(Info.Button_OpenTrust);
        match.Run(.2f);
        Assert.True(match.Player.IsTrust);
    }

    [Fact]
    public void TheTeammateStandsBesideTheListOfPlayers()
    {
        using var match = new ShownMatch("match-team");
        match.CloseShop();
        match.Run(1);
        var mate = match.Player.Teammate!.battleAreaLogic.SelfChessPlayer!.GetRootTransform()!;
        var row = UIBattlePlayerPanel.Instance.BattlePlayerSimpleList[0].IconPoint;
        var edge = ShownMatch.PixelOf(mate.Position + new Vector3(.5f, 0, 0));
        Assert.InRange(edge.X, 0, GameContent.MiddleOf(row).X - 30);
    }

    /// <summary>Neither the gifts nor the button that is explained are hidden.</summary>
    [Fact]
    public void ButtonsAreExplainedBesideTheGifts()
    {
        using var match = new ShownMatch("match");
        match.Server.setRound(5, true);
        match.Until(static () => UIRoundSelectEquipPanel.Instance.IsOpen);
        match.Run(1);
        Input.Send(InputEvent.PointerAt(GameContent.MiddleOf(Info.Button_OpenTrust.Node)));
        match.Run(1);
        Assert.Equal(Localization.GetText("Help_Button_OpenTrust"), UIPictureHint.IsVisable ? UIPictureHint.Instance.Msg.Content : null);
        Assert.False(Reading.IsBelow(UIPictureHint.Instance.Msg.RectNode));

        Input.Send(InputEvent.PointerAt(GameContent.MiddleOf(Info.Button_BaiKe.Node)));
        match.Run(1);
        var hint = UIPictureHint.Instance.Body;
        Assert.Equal((true, Localization.GetText("Hint_icon_book")), (UIPictureHint.IsVisable, UIPictureHint.Instance.Msg.Content));
        Assert.False(Reading.IsBelow(hint));
        Assert.False(Overlap(hint.Get<Graphic>()!, Info.Button_BaiKe.Node.Get<Graphic>()!));
    }

    /// <summary>Whoever thinks about new cards looks at the gold, and whoever has bought some knows how.</summary>
    [Fact]
    public void TheHelpOfAButtonHidesNoOtherAndIsNotRepeated()
    {
        using var match = new ShownMatch("match");
        match.Until(() => Shop.IsOpen);
        match.Run(1);
        Rest(0);
        var bubble = UIBubbleTips.Instance.GetBubbleView<TextBubbleTipElement>(BubbleTipType.Text)!;
        Assert.True(bubble.Node.ActiveSelf);
        foreach (var other in (Node[])[Info.Button_Gold, Shop.GuideButton_Lock.Node, Info.Button_Store.Node])
            Assert.False(Overlap(bubble.Window.Get<Graphic>()!, other.GetBelow<Graphic>()!), other.Name);

        match.Press(Shop.GuideButton_Fresh);
        Rest(3);
        Assert.False(bubble.Node.ActiveSelf);

        void Rest(float aside)
        {
            Input.Send(InputEvent.PointerAt(GameContent.MiddleOf(Shop.GuideButton_Fresh.Node) + new Vector2(aside, 0)));
            match.Run(1);
        }
    }
}
