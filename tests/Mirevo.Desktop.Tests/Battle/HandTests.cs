using System.Numerics;
using Mirevo.Client.Battle;

namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class HandTests
{
    const int Kettleburn = 110011, Hero = 110071;

    /// <summary>Nothing opens under a piece that is being dragged.</summary>
    [Fact]
    public void TheShopComesBackAfterADragAndGiftsWaitForItsEnd()
    {
        using var match = new ShownMatch("match");
        var (shop, gifts) = (UIHeroSelectPanel.Instance, UIRoundSelectEquipPanel.Instance);
        match.Until(() => shop.IsOpen);
        for (var i = 0; i < 2; i++) Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(.5f);
        var (bench, cell) = (UIChessmanPresenterPanel.Instance.HandCards, SceneTemplatesArea.Instance.GetGrid(3, 1)!.Node);

        match.Drag(bench[0].Node.Position, cell.Position, () => Assert.True(UIBattleHelper.IsHandFull && !shop.IsOpen));
        Assert.True(shop.IsOpen);
        match.Run(.5f);
        Assert.True(bench[0].Data.IsNull);

        match.Drag(bench[1].Node.Position, cell.Position, () =>
        {
            BattleLogicHelper.LocalServer.setRound(5, true);
            match.Run(.5f);
            Assert.False(gifts.IsOpen);
        });
        match.Until(() => gifts.IsOpen);
        gifts.Toggle();
        Assert.True(shop.IsOpen);
    }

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

    [Fact]
    public void APieceWearsItemsUntilItIsFull()
    {
        using var match = new ShownMatch("match");
        match.Server.addChessToMap(match.Index, Hero, 3, 3);
        for (var i = 0; i < 3; i++) Cheat(CheatCode.AddEquipToBag, 6001 + i);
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

    [Fact]
    public void APieceCanBePutWhereAnItemLies()
    {
        using var match = new ShownMatch("match");
        Cheat(CheatCode.AddChessOnHand, Kettleburn);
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
        Cheat(CheatCode.AddChessOnHand, Kettleburn);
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
        match.Until(() => UIHeroSelectPanel.Instance.IsOpen);
        UIHeroSelectPanel.Instance.CloseShop();
        Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(1);
        var place = UITeamChessmanPresenterPanel.Instance!.SharePlacesOf(match.Player).First();
        match.Drag(UIChessmanPresenterPanel.Instance.HandCards[0].Node.Position, place.Node.Position, () => { });
        match.Run(1);
        Assert.True(place.Data.IsNotNull);
        for (var i = 0; i < 2; i++) match.Press(place.Node.Position);
        match.Run(1);
        Assert.True(place.Data.IsNull);
    }

    /// <summary>Nobody can take pieces yet: whatever is answered, the piece stays and the hand is free again.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void APieceIsOnlyGivenAfterAQuestion(bool isConfirmed)
    {
        using var match = new ShownMatch("match-team");
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 0;
        Cheat(CheatCode.AddChessOnHand, Kettleburn);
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

    /// <summary>The frame lies around the button, and all of the question can be read.</summary>
    [Fact]
    public void NewPlayersAreAskedBesideWhatTheyPressed()
    {
        using var match = new ShownMatch("match");
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 0;
        Cheat(CheatCode.AddMoney, 20);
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
        var refused = new List<string>();
        UIBattleHelper.OnShowErrorTipsCallback.Add(refused.Add);
        match.Until(() => shop.IsOpen);
        Cheat(CheatCode.SetLevel, 3);
        for (var i = 0; i < 8; i++) Cheat(CheatCode.AddChessOnHand, Hero + i / 2 * 60);
        for (var i = 0; i < 2; i++) Cheat(CheatCode.AddChessOnBoard, Kettleburn);

        Buy();
        Assert.Equal((2, 0), (player.current_gold, refused.Count));

        Cheat(CheatCode.AddChessOnBoard, Kettleburn);
        Cheat(CheatCode.AddChessOnBoard, Kettleburn);
        match.Run(.5f);
        BattleLogicHelper.LocalServer.goNextStage();
        match.Until(() => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BATTLE);
        Buy();
        Assert.Equal((2, "Battle_Error_04"), (player.current_gold, refused.Single()));
        UIBattleHelper.OnShowErrorTipsCallback.Remove(refused.Add);

        void Buy()
        {
            Cheat(CheatCode.ChangeShopChess, Kettleburn, 0);
            match.Run(.5f);
            match.Press(shop.HeroSelectList[0]);
            match.Run(.5f);
        }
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
    public void ADoubleClickOnTheGroundBringsTheCameraDownToThePieces()
    {
        using var match = new ShownMatch("match");
        match.Until(() => UIHeroSelectPanel.Instance.IsOpen);
        UIHeroSelectPanel.Instance.CloseShop();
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
            for (var i = 0; i < 2; i++) match.Press(new Vector3(2.5f, 0, -1.5f));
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
        foreach (var player in new[] { match.Player, match.Player.Teammate }.OfType<ChessPlayerBridge>()) match.Server.setPlayerHp((int)player.ID, 1);
        match.Until(() => UIBattlePlayerFinish.HasInstance);
        Look();

        void Look()
        {
            match.Run(1);
            Assert.Empty(match.FindUnseen());
        }
    }

    static void Cheat(CheatCode code, int value, int more = 0) =>
        BattleLogicHelper.LockController.req_CheatCode((int)BattleLogicHelper.LockPlayer!.ID, (int)code, value, more);
}
