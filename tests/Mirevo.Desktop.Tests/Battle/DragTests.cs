namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class DragTests
{
    const int Kettleburn = 110011, Hero = 110071;

    /// <summary>Nothing opens under a piece that is being dragged.</summary>
    [Fact]
    public void TheShopComesBackAfterADragAndGiftsWaitForItsEnd()
    {
        using var match = new ShownMatch("match");
        var (shop, gifts) = (UIHeroSelectPanel.Instance, UIRoundSelectEquipPanel.Instance);
        match.Until(() => shop.IsOpen);
        for (var i = 0; i < 2; i++)
            match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(.5f);
        var (bench, cell) = (UIChessmanPresenterPanel.Instance.HandCards, SceneTemplatesArea.Instance.GetGrid(3, 1)!.Node);

        match.Drag(bench[0].Node.Position, cell.Position, () =>
        {
            Assert.True(UIBattleHelper.IsHandFull && !shop.IsOpen);
            Assert.NotEmpty(CellsInReach());
        });
        Assert.True(shop.IsOpen);
        Assert.Empty(CellsInReach());
        match.Run(.5f);
        Assert.True(bench[0].Data.IsNull);
        var signs = bench[1].MountView!.TotemView!;
        for (var change = 0; change < 5; change++)
            signs.FreshView(bench[1].Data);
        Assert.NotEmpty(signs.IdentityToObjDict);

        match.Drag(bench[1].Node.Position, cell.Position, () =>
        {
            BattleLogicHelper.LocalServer.setRound(5, true);
            match.Run(.5f);
            Assert.False(gifts.IsOpen);
        });
        match.Until(() => gifts.IsOpen);
        gifts.Toggle();
        Assert.True(shop.IsOpen);

        static IEnumerable<Particles> CellsInReach() => Scenes.Roots.SelectMany(static root => root.GetAllBelow<Particles>())
            .Where(static mark => mark.Effect == "ui_battleTip_atkDistance");
    }

    [Fact]
    public void APieceCanBePutWhereAnItemLies()
    {
        using var match = new ShownMatch("match");
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(.5f);
        var cell = SceneTemplatesArea.Instance.GetGrid(3, 3)!.Node;
        var item = new Node("item") { Position = cell.Position };
        item.Add<BoxCollider>();
        item.Add<EquipmentCollider>();

        match.Drag(UIChessmanPresenterPanel.Instance.HandCards[0].Node.Position, cell.Position, () =>
            Assert.Same(item, InputListenerManager.Instance.GetSelectObject().Node));
        match.Run(.5f);
        Assert.False(UIBattleHelper.FindUIChessDataFromXY(3, 3).IsNull);
        item.Destroy();
    }

    [Fact]
    public void TheCopyOnThePointerStaysSeeThroughAfterItWasHidden()
    {
        using var match = new ShownMatch("match");
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(.5f);
        var copy = new DraggedPiece(UIChessmanPresenterPanel.Instance.HandCards[0].Data, UIBattleMirevoMode.Instance.Node);
        copy.Hide();
        copy.StandAt(SceneTemplatesArea.Instance.GetGrid(3, 1)!.Node);
        Assert.EndsWith("_alpha", copy.Figure!.GetBelow<SkinRenderer>()!.SharedMaterial!.Shader.Name);
        copy.End();
    }

    /// <summary>With the first click of two the piece is explained, and the explanation lies over it.</summary>
    [Fact]
    public void ALentPieceIsTakenBackWithADoubleClick()
    {
        using var match = new ShownMatch("match-team");
        match.CloseShop();
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(1);
        var place = UITeamChessmanPresenterPanel.Instance!.ShareList[0];
        match.Drag(UIChessmanPresenterPanel.Instance.HandCards[0].Node.Position, place.Node.Position, () => { });
        match.Run(1);
        Assert.True(place.Data.IsNotNull);
        for (var i = 0; i < 2; i++)
            match.Press(place.Node.Position + new Vector3(0, .8f, 0)); // its head
        match.Run(1);
        Assert.True(place.Data.IsNull);
    }

    /// <summary>Many clicks slip a little, and begin as a drag.</summary>
    [Fact]
    public void AClickThatSlipsLeavesNothingOnThePointerIfThereIsNoGold()
    {
        using var match = new ShownMatch("match");
        match.Until(() => UIHeroSelectPanel.Instance.IsOpen);
        match.Run(1);
        while (match.Player.playerCPPCore.current_gold > 0)
            Slip();
        Slip();
        Assert.False(UIBattleMirevoPresenter.Instance.IsDragChessman);

        void Slip()
        {
            var card = UIHeroSelectPanel.Instance.HeroSelectList.First(card => card.Data.IsNotNull);
            match.Drag(card, new Vector2(30, 0), () => Assert.True(UIBattleMirevoPresenter.Instance.IsDragChessman));
            match.Run(.5f);
        }
    }

    [Fact]
    public void ASwipeOverTheSellAreaSellsThePieceThatIsExplained()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        match.Server.addChessToMap(match.Index, Hero, 3, 3);
        match.Cheat(CheatCode.AddEquipToBag, 6001);
        match.Run(.5f);
        BattleLogicHelper.LockController.req_UseEquipment(UIBattleHelper.FindUIChessDataFromXY(3, 3).CharacterData.handle,
            match.Player.playerCPPCore.bag_items[0].equip_handle);
        match.Run(1);

        match.Press(SceneTemplatesArea.Instance.GetGrid(3, 3)!.Node.Position);
        match.Run(.2f);
        match.Drag(UIBattleSellArea.Instance.Rect_Sell, new Vector2(30, 0), () => { }); // meant for what lay there before
        match.Run(.5f);
        Assert.False(UIBattleHelper.FindUIChessDataFromXY(3, 3).IsNull);

        match.Press(SceneTemplatesArea.Instance.GetGrid(3, 3)!.Node.Position);
        match.Run(1);
        match.Drag(UIBattleSellArea.Instance.Rect_Sell, new Vector2(30, 0), () => Assert.True(UIBattleSellArea.Instance.IsSellHeroArea));
        Assert.NotEqual(0, UIBattleEffectRoot.Instance.Node.ChildCount); // the item flies home
        match.Run(.5f);
        Assert.True(UIBattleHelper.FindUIChessDataFromXY(3, 3).IsNull);
    }

    [Fact]
    public void TheSellAreaLiesOnTheSideThatTheSettingsSay()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        match.Server.addChessToMap(match.Index, Hero, 3, 3);
        match.Run(.5f);
        var area = UIBattleSellArea.Instance.Rect_Sell.Node;
        var sides = new List<bool>();
        foreach (var isRight in new[] { false, true, false })
        {
            GameSettings.Instance.SellPosOn = isRight;
            match.Press(SceneTemplatesArea.Instance.GetGrid(3, 3)!.Node.Position);
            match.Run(1);
            Assert.True(UIBattleSellArea.Instance.IsOpenSellArea);
            sides.Add(GameContent.MiddleOf(area).X > Screen.Width / 2);
            UISwitchViewControl.Instance.CloseView(BattleHeroTipElement.Instance.Node, true);
            match.Run(.5f);
        }
        Assert.Equal([false, true, false], sides);
    }

    /// <summary>They lie on the same half of the shelf, also when a piece is looked at while an item is dragged.</summary>
    [Fact]
    public void TheVoiceButtonsGiveWayToWhatTakesPiecesAndItems()
    {
        using var match = new ShownMatch("match-team");
        match.CloseShop();
        match.Server.addChessToMap(match.Index, Hero, 3, 3);
        match.Run(.5f);
        var buttons = UIBattleInfoPanel.Instance.Rect_NVoiceBtns;
        Assert.True(buttons.ActiveInTree);
        Assert.Equal(1, Shown());
        UIBattleGiveEquipArea.Instance.SetGiveAreaActive(true, default);
        Assert.Equal(0, Shown());
        match.Press(SceneTemplatesArea.Instance.GetGrid(3, 3)!.Node.Position);
        match.Run(1);
        UIBattleGiveEquipArea.Instance.SetGiveAreaActive(false, default);
        Assert.Equal((true, 0), (UIBattleSellArea.Instance.IsOpenSellArea, Shown()));
        UISwitchViewControl.Instance.CloseView(BattleHeroTipElement.Instance.Node, true);
        match.Run(.5f);
        Assert.Equal((false, 1), (UIBattleSellArea.Instance.IsOpenSellArea, Shown()));

        float Shown() => buttons.Get<CanvasGroup>()?.Alpha ?? 1;
    }

    /// <summary>Ghosts of the next opponent's pieces stand on the own board.</summary>
    [Fact]
    public void PiecesOfOthersStayWhereTheyAre()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        match.Server.addChessToMap(match.Index + 1, Hero, 3, 3);
        match.Run(1);
        var moves = 0;
        var hand = UIBattleMirevoPresenter.Instance;
        hand.PlayerPresenterEvent.Add(_ => moves++);
        hand.SetCurSelectChessman(
            new UIChessData(BattleWorld.instance!.uiDataSystem.FindChessInBoard(match.Index + 1, new Vector3(3, 0, 3))));
        Assert.True(hand.CurPresenterChessman.IsNotNull);
        match.Drag(new Vector3(-1.5f, 0, -1.5f), new Vector3(1.5f, 0, -1.5f), () => Assert.False(hand.IsDragChessman));
        Assert.Equal(0, moves);
    }

    /// <summary>It would hang half under the question.</summary>
    [Fact]
    public void TheCopyOnThePointerIsOutOfSightWhileOneIsAskedBeforeASale()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 0;
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(.5f);
        var (piece, area) = (UIChessmanPresenterPanel.Instance.HandCards[0], UIBattleSellArea.Instance.Rect_Sell.Node);
        for (var time = 0; time < 2; time++)
        {
            match.Drag(ShownMatch.PixelOf(piece.Node.Position), GameContent.MiddleOf(area), () =>
            {
                match.Run(1);
                Assert.Single(Copies());
            });
            match.Run(.2f);
            Assert.True(UISecondaryPopupView.Instance.IsOpen);
            Assert.Empty(Copies());
            match.Press(UISecondaryPopupView.Instance.Button_Cancel);
            match.Run(.5f);
            Assert.False(piece.Data.IsNull);
        }

        static IEnumerable<Node> Copies() => UIBattleMirevoMode.Instance.Node.Children
            .Where(static child => child.ActiveSelf && child.Get<UIBattleHeroCardElement>() != null);
    }

    /// <summary>Nobody can take pieces yet: whatever is answered, the piece stays and the hand is free again.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void APieceIsOnlyGivenAfterAQuestion(bool isConfirmed)
    {
        using var match = new ShownMatch("match-team");
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 0;
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        var place = UIBattleHelper.CreatHandCard()!;
        place.Install(0, HeroCardElement.EGridType.Give);
        place.SetOwnId(match.Player.ID);
        place.Collider.Size = Vector3.One;
        place.Node.Position = new Vector3(-5, 0, 2);
        match.Run(.5f);
        var (hand, bench) = (UIBattleMirevoPresenter.Instance, UIChessmanPresenterPanel.Instance.HandCards);

        match.Drag(bench[0].Node.Position, place.Node.Position, () => { });
        var question = UISecondaryPopupView.Instance;
        Assert.True(question.IsOpen && hand.IsDragChessman);
        match.Press(isConfirmed ? question.Button_Confirm : question.Button_Cancel);
        match.Run(.5f);
        Assert.Equal((false, false, default), (question.IsOpen, hand.IsDragChessman, hand.CurPresenterChessman));

        match.Drag(bench[0].Node.Position, bench[3].Node.Position, () => { });
        match.Run(.5f);
        Assert.False(bench[3].Data.IsNull);
        SceneObjectPoolMgr.Recycle(place.Node);
    }

    /// <summary>It makes room while a piece is dragged.</summary>
    [Fact]
    public void CopiesAreCombinedWithTheButtonAboveThem()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        BattleLogicHelper.LockController.req_SetAutoUpgrade(false);
        for (var i = 0; i < 3; i++)
            match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(1);
        var bench = UIChessmanPresenterPanel.Instance.HandCards;
        var button = bench[1].MountView!.Button_StarUp;
        match.Drag(bench[0].Node.Position, bench[6].Node.Position, () => Assert.False(button.Node.ActiveSelf));
        match.Run(.5f);
        match.Press(button);
        match.Run(.5f);
        var risen = Assert.Single(bench, place => place.Data.IsNotNull).Data;
        Assert.Equal(Kettleburn + 1, risen.Res!.SheetData.id);
        var figures = World.Default!.Find().With<OwnedChess, ConfigIndex>().Build().ToList().AsSpan().ToArray();
        Assert.Equal([Kettleburn + 1], figures.Select(static figure =>
            BattleCharacterConfigManager.TryGetRowOf(figure, World.Default!.Entities, out var row) ? row.id : 0));
    }

    /// <summary>The own items were open when it began.</summary>
    [Fact]
    public void ANewRoundLeavesThePieceInTheHand()
    {
        using var match = new ShownMatch("match");
        var (shop, items) = (UIHeroSelectPanel.Instance, UIBattleEquipPanel.Instance);
        match.PlaceArmy();
        match.Cheat(CheatCode.AddEquipToBag, 6001);
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.GoTo(2, ERoundPhase.RP_BATTLE);
        match.Until(() => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_AFTER_BATTLE);
        shop.CloseShop();
        match.Press(items.Button_Equip.Get<Button>()!);
        match.Run(.3f);
        Assert.True(items.IsOpen);
        match.Drag(UIChessmanPresenterPanel.Instance.HandCards[0].Node.Position, SceneTemplatesArea.Instance.GetGrid(1, 2)!.Node.Position,
            () =>
            {
                match.Server.goNextStage();
                match.Run(.6f);
                Assert.Equal((true, false), (UIBattleMirevoPresenter.Instance.IsDragChessman, shop.IsOpen));
            });
        match.Run(.5f);
        Assert.Equal((true, false), (shop.IsOpen, items.Window.ActiveSelf));
        Assert.True(UIChessmanPresenterPanel.Instance.HandCards[0].Data.IsNull);
    }

    /// <summary>It belongs to the mate: it can only change its place on the board.</summary>
    [Fact]
    public void ALentCopyIsNeitherSoldNorPutOnTheBench()
    {
        using var match = new ShownMatch("match-team");
        match.CloseShop();
        var (player, mate) = (match.Player, match.Player.Teammate!);
        match.Server.addChessToBag((int)mate.ID, Kettleburn, 0);
        match.Server.addChessToBag(match.Index, Hero, 3);
        match.Run(.5f);
        BattleLogicHelper.HostController.req_TakeTeammateShareChess(mate.playerCPPCore.current_bag[0][0].handle, 0);
        match.Until(() => player.GetBattleShareCardCount() == 1, 5);
        match.Run(1);
        var copy = new UIChessData(player.playerCPPCore.current_formation.SelectMany(row => row).First(piece => piece.handle != 0).handle);
        var cell = SceneTemplatesArea.Instance.GetGrid(copy.PosX, copy.PosY)!.Node.Position;
        var (bench, moves) = (UIChessmanPresenterPanel.Instance.HandCards, 0);
        UIBattleMirevoPresenter.Instance.PlayerPresenterEvent.Add(_ => moves++);
        match.Press(cell);
        match.Run(.6f);
        Assert.Equal((true, false), (BattleHeroTipElement.Instance.IsOpen, UIBattleSellArea.Instance.IsOpenSellArea));
        foreach (var (from, to) in new[] { (cell, bench[0].Node.Position), (bench[3].Node.Position, cell) })
        {
            match.Drag(from, to, () => match.Run(.3f));
            match.Run(.5f);
        }
        Assert.Equal((0, true), (moves, bench[3].Data.IsNotNull));
    }
}
