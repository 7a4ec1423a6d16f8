namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class HandTests
{
    const int Kettleburn = 110011, Hero = 110071;

    /// <summary>After every fight the own board is shown anew, when the gifts of the next round may be there already.</summary>
    [Fact]
    public void GiftsStayUntilThePlayerLeavesThem()
    {
        using var match = new ShownMatch("match");
        BattleLogicHelper.LocalServer.setRound(5, true);
        match.Until(() => UIRoundSelectEquipPanel.Instance.IsOpen);
        var shown = new PlayerSwitchEvent { IsLock = true, Id = match.Player.ID };
        BattleLogicHelper.EventQueue.DispatchPlayerSwitchEvent(ref shown);
        match.Run(.5f);
        Assert.True(UIRoundSelectEquipPanel.Instance.IsOpen);
    }

    [Fact]
    public void AnItemThatFliesIsPutAwayOnceWhenAnotherBoardIsShown()
    {
        using var match = new ShownMatch("match");
        BattleLogicHelper.LocalServer.setRound(5, true);
        var gifts = UIRoundSelectEquipPanel.Instance;
        match.Until(() => gifts.IsOpen);
        gifts.OnSelectEquip(gifts.Node.GetAllBelow<UIEquipSelectElement>().First());
        match.Run(.1f);
        Assert.NotEqual(0, UIBattleEffectRoot.Instance.Node.ChildCount);
        var complaints = match.Complaints.Count;
        UIBattleEffectRoot.Instance.ClearEffect();
        match.Run(1);
        Assert.Empty(match.Complaints.Skip(complaints));
    }

    /// <summary>They share a row with the synergies, which can be switched off.</summary>
    [Fact]
    public void StarsThatAreAloneStandInTheMiddle()
    {
        using var match = new ShownMatch("match");
        match.Server.addChessToMap(match.Index, Hero, 3, 3);
        match.Run(1);
        var stars = UIChessmanInfoShowPresenter.Instance.GetMountView(UIBattleHelper.FindUIChessDataFromXY(3, 3))!.StarView!.Node;
        var places = new List<float>();
        foreach (var hasSynergies in (bool[])[true, false, true])
        {
            GameSettings.Instance.ChessmanInfoOn = hasSynergies;
            match.Run(.2f);
            Assert.True(stars.ActiveInTree);
            places.Add(stars.LocalPosition.X);
        }
        Assert.True(places is [< 0, 0, < 0], string.Join(' ', places));
    }

    [Fact]
    public void APieceWearsItemsUntilItIsFull()
    {
        using var match = new ShownMatch("match");
        match.Server.addChessToMap(match.Index, Hero, 3, 3);
        for (var i = 0; i < 3; i++)
            match.Cheat(CheatCode.AddEquipToBag, 6001 + i);
        match.Run(.5f);
        var piece = UIBattleHelper.FindUIChessDataFromXY(3, 3);
        var handle = piece.CharacterData.handle;
        var items = match.Player.playerCPPCore.bag_items.Select(item => item.equip_handle).ToArray();
        foreach (var item in items)
        {
            Assert.False(UIBattleHelper.CheckChessEquipFull(handle, out _) || UIBattleHelper.CheckEquipedByChess(item, handle));
            BattleLogicHelper.LockController.req_UseEquipment(handle, item);
            match.Run(.5f);
        }
        Assert.True(UIBattleHelper.CheckChessEquipFull(handle, out _));
        Assert.All(items, item => Assert.True(UIBattleHelper.CheckEquipedByChess(item, handle)));
        var worn = new List<EquipSource>();
        UIBattleHelper.GetChessEquips(worn);
        Assert.All(worn, item => Assert.True(UIBattleHelper.CheckEquipBelongToLockPlayer(item)));
        Assert.Equal(items.ToDictionary(item => item, _ => piece.sourceEntity), UIBattleHelper.ChessEquipHandleDict);
    }

    /// <summary>The frame lies around the button, and all of the question can be read.</summary>
    [Fact]
    public void NewPlayersAreAskedBesideWhatTheyPressed()
    {
        using var match = new ShownMatch("match");
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 0;
        match.Cheat(CheatCode.AddMoney, 20);
        match.Run(.5f);
        var button = UIBattleInfoPanel.Instance.GuideButton_ReadChessBook;
        match.Press(button);
        match.Run(.5f);

        var question = UISecondaryPopupView.Instance;
        Assert.True(question.IsOpen);
        Assert.Equal(Middle((RectNode)button.Node), Middle(question.ImageSwitch_Target.RectTrans));
        Span<Vector3> corners = stackalloc Vector3[4];
        question.Rect_PopupWindow.GetWorldCorners(corners);
        foreach (var corner in corners)
        {
            var pixel = UISystem.Instance.Camera_.WorldToScreen(corner);
            Assert.InRange(pixel.X, 0, Screen.Width);
            Assert.InRange(pixel.Y, 0, Screen.Height);
        }

        static Vector3 Middle(RectNode control)
        {
            var middle = control.PointToWorld(new Vector3(control.Rect.Center, 0));
            return new(MathF.Round(middle.X, 2), MathF.Round(middle.Y, 2), 0);
        }
    }

    /// <summary>Copies on the board don't count while it is frozen.</summary>
    [Fact]
    public void AFullBenchTakesOnlyWhatCompletesAPieceNow()
    {
        using var match = new ShownMatch("match");
        var (shop, player) = (UIHeroSelectPanel.Instance, match.Player.playerCPPCore);
        match.Until(() => shop.IsOpen);
        match.Cheat(CheatCode.SetLevel, 3);
        for (var i = 0; i < 8; i++)
            match.Cheat(CheatCode.AddChessOnHand, Hero + i / 2 * 60);
        for (var i = 0; i < 2; i++)
            match.Cheat(CheatCode.AddChessOnBoard, Kettleburn);

        Buy();
        Assert.Equal((2, 0), (player.current_gold, match.Refusals.Count));

        match.Cheat(CheatCode.AddChessOnBoard, Kettleburn);
        match.Cheat(CheatCode.AddChessOnBoard, Kettleburn);
        match.Run(.5f);
        BattleLogicHelper.LocalServer.goNextStage();
        match.Until(() => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BATTLE);
        Buy();
        Assert.Equal((2, "Battle_Error_04"), (player.current_gold, match.Refusals.Single()));

        void Buy()
        {
            match.Cheat(CheatCode.ChangeShopChess, Kettleburn, 0);
            match.Run(.5f);
            match.Press(shop.HeroSelectList[0]);
            match.Run(.5f);
        }
    }

    /// <summary>It fights on the own board, but it can't be used up.</summary>
    [Fact]
    public void ALentPieceIsNoCopyForAStarUp()
    {
        using var match = new ShownMatch("match-team");
        var (player, mate) = (match.Player, match.Player.Teammate!);
        match.Server.addChessToBag((int)mate.ID, Kettleburn, 0);
        for (var place = 0; place < 2; place++)
            match.Server.addChessToBag(match.Index, Kettleburn, place);
        match.Run(.5f);
        BattleLogicHelper.HostController.req_TakeTeammateShareChess(mate.playerCPPCore.current_bag[0][0].handle, 0);
        match.Until(() => player.GetBattleShareCardCount() == 1, 5);
        match.Run(.5f);
        Assert.Equal(2, UIBattleHelper.CountCopies(player, Kettleburn));
        Assert.DoesNotContain((uint)Kettleburn, UIBattleHelper.CanPresenterUpCards);
    }

    [Fact]
    public void TheBackKeyClosesWhatIsOpenBeforeItAsksToLeave()
    {
        using var match = new ShownMatch("match");
        var asked = 0;
        BackKey.Instance.Unused.Add(() => asked++);
        match.Until(() => UIHeroSelectPanel.Instance.IsOpen);
        BackKey.Pressed.Invoke();
        Assert.Equal((false, 0), (UIHeroSelectPanel.Instance.IsOpen, asked));
        BackKey.Pressed.Invoke();
        Assert.Equal(1, asked);
    }

    [Fact]
    public void ADoubleClickSendsAPieceToItsRowAndBackToTheBench()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        match.Server.addChessToMap(match.Index, Hero, 0, 3);
        match.Cheat(CheatCode.SetLevel, 2);
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn); // prefers the front
        match.Run(1);
        var bench = UIChessmanPresenterPanel.Instance.HandCards;
        DoubleClick(bench[0]);
        Assert.Equal(Kettleburn, UIBattleHelper.FindUIChessDataFromXY(1, 3).Res?.SheetData.id);

        DoubleClick(SceneTemplatesArea.Instance.GetGrid(1, 3)!);
        Assert.Equal(Kettleburn, bench[0].Data.Res?.SheetData.id);
        for (var i = 0; i < 7; i++)
            match.Cheat(CheatCode.AddChessOnHand, Hero + 60 * (1 + i / 2));
        DoubleClick(SceneTemplatesArea.Instance.GetGrid(0, 3)!);
        match.GoTo(1, ERoundPhase.RP_BATTLE);
        DoubleClick(bench[0]);
        Assert.Equal(["Battle_Error_04", "Battle_Error_11"], match.Refusals);

        void DoubleClick(Component place)
        {
            match.Run(.5f);
            for (var i = 0; i < 2; i++)
                match.Press(place.Node.Position);
            match.Run(.5f);
        }
    }

    [Fact]
    public void ADoubleClickOnTheGroundBringsTheCameraDownToThePieces()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        match.Run(1);
        UIBattleMirevoPresenter.Instance.IsOpenZoomIn = true;
        var camera = BattleCamera.Instance.CameraTrans;
        var height = camera.Position.Y;

        DoubleClick();
        Assert.InRange(camera.Position.Y, 0, height - 3);
        DoubleClick();
        Assert.Equal(height, camera.Position.Y, .01f);

        void DoubleClick()
        {
            for (var i = 0; i < 2; i++)
                match.Press(new Vector3(2.5f, 0, -1.5f));
            match.Run(2);
        }
    }

    /// <summary>The question whether to give up lies over the board.</summary>
    [Fact]
    public void NobodyGivesUpByAClickOnTheBoard()
    {
        using var match = new ShownMatch("match-team");
        match.Until(() => UIHeroSelectPanel.Instance.IsOpen);
        match.Press(UIBattleInfoPanel.Instance.GiveUpTip.Button_Confire);
        match.Run(.5f);
        Assert.False(match.Player.IsSurrender);
    }

    /// <summary>What has faded out would take the clicks that miss a card, or are meant for the ground.</summary>
    [Theory]
    [InlineData("match"), InlineData("match-team")]
    public void NothingUnseenTakesAClick(string kind)
    {
        using var match = new ShownMatch(kind);
        match.Until(() => UIHeroSelectPanel.Instance.IsOpen);
        Look();
        UIHeroSelectPanel.Instance.CloseShop();
        Look();
        match.GoTo(2, ERoundPhase.RP_BATTLE);
        Look();
        foreach (var player in new[] { match.Player, match.Player.Teammate }.OfType<ChessPlayerBridge>())
            match.Server.setPlayerHp((int)player.ID, 1);
        match.Until(() => UIBattlePlayerFinish.HasInstance);
        Look();

        void Look()
        {
            match.Run(1);
            Assert.Empty(match.FindUnseen());
        }
    }
}
