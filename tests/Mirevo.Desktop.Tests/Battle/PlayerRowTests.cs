namespace Mirevo.Desktop.Tests.Battle;

/// <summary>The players at the edge of the screen.</summary>
[Collection(nameof(Battle))]
public class PlayerRowTests
{
    static UIBattlePlayerPanel Players => UIBattlePlayerPanel.Instance;

    /// <summary>The team hears what one of them gives the other, and who wants what.</summary>
    [Fact]
    public void MatesTalkByWhatTheyDo()
    {
        const int Frost = 110023;
        using var match = new ShownMatch("match-team");
        match.Cheat(CheatCode.AddEquipToBag, 6001);
        match.Until(() => match.Player.GetBagItemsCound() > 0, seconds: 5);
        var item = match.Player.playerCPPCore.bag_items[0];
        var (own, name) = (Players.BattlePlayerSimpleList[0].Bubble, new EquipmentRes(item.id).LocalizationName);
        BattleLogicHelper.LockController.req_GiveEquipToTeammate(item.equip_handle);
        match.Until(() => Words() == $"gives {name}", seconds: 5);

        BattleLogicHelper.LockController.req_RequestTeamMateChess(Frost);
        match.Until(() => Words().StartsWith("asks for"), seconds: 5);
        match.Until(() => !own.Node.ActiveInTree, seconds: GlobalConfig.Instance.ChatMsgCfg.ExpressionShowCDTime + 1);

        string Words() => string.Join(' ', own.ObjectNode.Children.Select(part => part.Get<Text>()?.Content).OfType<string>());
    }

    /// <summary>Its player has lost the fight, but nothing to a late round.</summary>
    [Fact]
    public void AClientThatMissesTheEndOfAFightTellsNoFatigue()
    {
        using var match = new ShownMatch("match");
        match.GoTo(4, ERoundPhase.RP_BUILD_FORMATION);
        for (var rival = 0; rival < BattleLogicHelper.PlayerList.Count; rival++)
            if (rival != match.Index)
                match.Server.addChessToMap(rival, ShownMatch.Hero, 3, 3);
        var hp = match.Player.playerCPPCore.current_hp;
        for (var phase = 0; phase < 4; phase++)
            match.Server.goNextStage();
        match.Until(() => BattleLogicHelper.Context.currentRound == 5);
        match.Run(1);
        Assert.Equal((true, 0), (match.Player.playerCPPCore.current_hp < hp, match.Player.CacheData.TiredHp));
    }

    [Fact]
    public void AMateIsCalledOfflineOnlyAsLongAsItIsTrue()
    {
        using var match = new ShownMatch("match-team");
        var mate = match.Player.Teammate!;
        var row = Players.BattlePlayerSimpleList.First(row => row.Player == mate);
        Set(false);
        Assert.True(row.Bubble.Node.ActiveInTree);
        Set(true);
        Assert.False(row.Bubble.Node.ActiveInTree);
        Set(false);
        row.OnAcceptChatInfo(new ChatMsgData { PlayerIndex = mate.ID, Msg = "I'm back!" });
        Set(true);
        Assert.True(row.Bubble.Node.ActiveInTree);

        void Set(bool isOnline)
        {
            var state = mate.playerCPPCore;
            state.online_status = isOnline;
            row.OnPlayerIsOnLine();
        }
    }

    /// <summary>The player looks at it meanwhile.</summary>
    [Fact]
    public void ALentPieceIsAlsoMarkedWhereItLies()
    {
        const int Kettleburn = 110011;
        using var match = new ShownMatch("match-team");
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(1);
        var (piece, place) = (UIChessmanPresenterPanel.Instance.HandCards[0].Data, UITeamChessmanPresenterPanel.Instance!.ShareList[0]);
        UIBattleMirevoPresenter.Instance.OnShowChessmanInfo(piece);
        BattleLogicHelper.LockController.req_SharedCharacter(piece.CharacterData.handle, place.Index);
        match.Until(() => place.Node.Children.Any(static child => SceneObjectPool.GetPoolKeyByGo(child) == PieceRings.Effect), seconds: 3);
    }

    /// <summary>On the bench, in its ring and on the mate's board.</summary>
    [Fact]
    public void ALentPieceRisesWhereverItIsShown()
    {
        const int Kettleburn = 110011;
        using var match = new ShownMatch("match-team");
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(1);
        BattleLogicHelper.LockController.req_SharedCharacter(UIChessmanPresenterPanel.Instance.HandCards[0].Data.CharacterData.handle, 0);
        match.Until(() => Shown().SequenceEqual([Kettleburn, Kettleburn, Kettleburn]), seconds: 3);
        BattleLogicHelper.LockController.req_SetAutoUpgrade(true);
        for (var copy = 0; copy < 2; copy++)
            match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Until(() => Shown().SequenceEqual([Kettleburn + 1, Kettleburn + 1, Kettleburn + 1]), seconds: 3);

        IEnumerable<int> Shown() => match.All<OwnedChess>()
            .Where(figure => match.Entities.Get<PlayerOwner>(figure).playerIndex == match.Index)
            .Select(figure => BattleCharacterConfigManager.TryGetRowOf(figure, match.Entities, out var row) ? row.id : 0);
    }

    /// <summary>Who returns into a match gets its pieces before its boards.</summary>
    [Fact]
    public void LentPiecesWaitForTheirPlaces()
    {
        using var match = new ShownMatch("match-team");
        match.Cheat(CheatCode.AddChessOnHand, 110011);
        match.Run(1);
        BattleLogicHelper.LockController.req_SharedCharacter(UIChessmanPresenterPanel.Instance.HandCards[0].Data.CharacterData.handle, 0);
        Node? figure = null;
        match.Until(
            () => (figure = match.All<Chess>()
                .Where(piece => match.Entities.Get<Chess>(piece) is { isSharedPosition: true } lent && lent.ownerId == match.Index)
            .Select(piece => match.FigureOf(match.Entities.Get<ChessCharacterData>(piece).chessDataEntity)).FirstOrDefault()) != null,
            seconds: 3);
        var place = figure!.Position;

        var figures = World.Default!.Get<BattleRefreshTransformSystem>()!;
        figures.sharedPos1.Clear();
        figures.sharedPos2.Clear();
        SceneTemplatesArea.DestroyInstance();
        foreach (var shown in match.All<RefreshTrans>())
            match.Entities.Write<Position>(shown).version++;
        match.Run(.1f);
        SceneTemplatesArea.CreateInstance();
        match.Run(.1f);
        Assert.Equal(place, figure.Position);
    }

    [Fact]
    public void WhoComesBackSeesTheStreaks()
    {
        using var match = new ShownMatch("match");
        match.PlaceArmy();
        match.GoTo(10, ERoundPhase.RP_BUILD_FORMATION);
        match.Return("match", isLoaded: static () => true);
        var wins = match.Player.playerCPPCore.continue_winning;
        var sign = Players.BattlePlayerSimpleList[match.Index].Text_ContinueCount;
        Assert.Equal((true, true, $"{wins}"), (wins >= 5, sign.Node.ActiveSelf, sign.Content));
    }

    /// <summary>The mate's board lies at the right.</summary>
    [Theory]
    [InlineData(-3, 0, true), InlineData(3, 0, false), InlineData(0, 3, true)]
    public void ASwipePullsTheMatesBoardIn(float x, float z, bool isShown)
    {
        using var match = new ShownMatch("match-team");
        match.CloseShop();
        match.Run(1);
        match.Drag(new Vector3(-x, 0, -z), new Vector3(x, 0, z), static () => { });
        match.Run(1);
        Assert.Equal(isShown ? match.Player.Teammate : match.Player, BattleLogicHelper.LockPlayer);
    }

    /// <summary>The camera is on its way to the mate when the player wants to see somebody else.</summary>
    [Fact]
    public void TheLastBoardAskedForIsShown()
    {
        using var match = new ShownMatch("match-team");
        var (hand, other) = ((UITeamMirevomanPresenter)UIBattleMirevoPresenter.Instance, BattleLogicHelper.PlayerList[4]);
        hand.SwitchAreaByCamera(match.Player.Teammate!);
        match.Run(.2f);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(other);
        match.Run(1);
        Assert.Equal((other, other.battleAreaLogic!.AreaOffsetPos), (BattleLogicHelper.LockPlayer, BattleCamera.Instance.Node.Position));
    }

    /// <summary>Until the mate is back.</summary>
    [Fact]
    public void AMatesBoardIsOnesOwnWhileTheMateIsAway()
    {
        using var match = new ShownMatch("match-team");
        match.GoTo(3, ERoundPhase.RP_BUILD_FORMATION);
        var (info, mate) = (UIBattleInfoPanel.Instance, match.Player.Teammate!);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(mate);
        match.Run(1);
        var state = mate.playerCPPCore;
        foreach (var isAway in (bool[])[false, true, false])
        {
            state.online_status = !isAway;
            var change = new PlayerDataUpdateEvent { DataType = PlayerDataUpdateEvent.Type.Online, PlayerPresenter = state };
            info.OnProcess(ref change);
            Assert.Equal(isAway, info.Button_OpenTrust.Node.ActiveSelf);
        }
    }

    [Fact]
    public void SharedPiecesAreArrangedWithTheOthers()
    {
        using var match = new ShownMatch("match-team");
        match.GoTo(3, ERoundPhase.RP_BUILD_FORMATION);
        match.Server.addChessToMap(match.Index, 110013, 2, 3);
        match.Run(.5f);
        var piece = match.Player.playerCPPCore.current_formation.SelectMany(row => row)
            .First(piece => piece.handle != 0 && !piece.isDuoShadow).handle;
        BattleLogicHelper.LockController.req_SharedCharacter(piece, 0);
        match.Until(() => new UIChessData(piece).isShareSource, seconds: 5);
        ArrangedPieces.Place(BattleLogicHelper.LockController, new AutoBattleRspCrossData { play_chess_list = [[piece, 5, 1]] });
        match.Run(.5f);
        var moved = new UIChessData(piece);
        Assert.Equal((5, 1), (moved.PosX, moved.PosY));
    }

    /// <summary>One of seven has given up, and both who are left over meet the same player.</summary>
    [Fact]
    public void ACopyStandsBesideEachWhoMeetsIt()
    {
        using var match = new ShownMatch("match");
        match.GoTo(4, ERoundPhase.RP_BATTLE);
        var third = Players.BattlePlayerSimpleList[2].Player!;
        foreach (var row in Players.BattlePlayerSimpleList.Take(2))
        {
            var state = row.Player!.playerCPPCore;
            (state.current_enemy, state.isMirrorEnemy) = ((int)third.ID, true);
        }
        var battle = new PhaseChangeEvent { Phase = ERoundPhase.RP_BATTLE };
        Players.OnProcess(ref battle);
        Assert.Equal([third, third],
            Players.BattlePlayerMirroryList.Where(static copy => copy.Node.ActiveSelf).Select(static copy => copy.Player).Take(2));
    }

    /// <summary>Rows and lines are used again. The last match ended with an open shop and between two fights.</summary>
    [Fact]
    public void TheListOfTheNextMatchIsLikeTheFirst()
    {
        using var match = new ShownMatch("match");
        match.GoTo(4, ERoundPhase.RP_BATTLE);
        match.Run(2);
        var first = PlacesOfLines();
        match.GoTo(5, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(1);
        UISwitchViewControl.Instance.OpenView(UIHeroSelectPanel.Instance.Node);
        match.Run(1);
        Assert.False(Players.BattlePlayerSimpleList[0].Wide.ActiveSelf || Players.BattlePlayerMirroryList[0].Wide.ActiveSelf);

        UIBattlePlayerPanel.DestroyInstance();
        UIBattlePlayerPanel.CreateInstance(UIBattleMirevoMode.Instance.BattlePlayerListPoint);
        Players.Install();
        Assert.All(Players.BattlePlayerSimpleList, row => Assert.True(row.Wide.ActiveSelf));
        Assert.All(Players.BattlePlayerMirroryList, copy => Assert.True(copy.Wide.ActiveSelf));
        match.GoTo(5, ERoundPhase.RP_BATTLE);
        match.Run(2);
        Assert.Equal(first, PlacesOfLines());

        static Vector3[] PlacesOfLines() => [.. Players.BattlePlayerCatchList.Select(line => line.SoloLine.Node.LocalPosition)];
    }

    /// <summary>Both fall in the same moment.</summary>
    [Fact]
    public void APairIsAnnouncedOnceWithAllItsItems()
    {
        using var match = new ShownMatch("match-team");
        GameSettings.Instance.allBullet = true;
        foreach (var row in Players.BattlePlayerSimpleList.Skip(2).Take(2))
            row.OnPlayerFinish(equipCount: 2, goldCount: 0);
        match.Run(1);
        var lines = UIBarragePanel.Instance.Node.GetAllBelow<Text>().Select(text => text.Content).Where(text => text != "");
        Assert.Contains("4", Assert.Single(lines));
    }

    [Fact]
    public void TheScreenAnswersWhenThePlayerIsHurt()
    {
        using var match = new ShownMatch("match");
        match.Run(.5f);
        match.Server.setPlayerHp(match.Index, 60);
        match.Run(.2f);
        Assert.True(ScreenEffectManager.Instance.CheckScreenEffect(BattleConfig.Instance.ScreenEffectCfg.HugeHitDecBloodEffect!.Res));
        match.Run(1.5f);
        Assert.False(ScreenEffectManager.Instance.CheckScreenEffect(BattleConfig.Instance.ScreenEffectCfg.HugeHitDecBloodEffect.Res));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void CommentsLeaveTheLowerHalfFreeIfThePlayerWants(bool isWanted)
    {
        using var match = new ShownMatch("match");
        (GameSettings.Instance.allBullet, GameSettings.Instance.halfBullet) = (true, isWanted);
        GameSettings.Instance.bulletPositionAdjust = 1;
        var comments = UIBarragePanel.Instance;
        for (var i = 0; i < 20; i++)
            comments.SendSystemText(["Well played"]);
        match.Run(.5f);
        var lowest = comments.FightBarrageList.Where(lane => lane.EmitCoolTime > 0)
            .Min(lane => comments.RectNode.Size.Y + lane.RectNode.AnchoredPosition.Y - lane.RectNode.Size.Y);
        Assert.Equal(isWanted, lowest >= comments.RectNode.Size.Y / 2);
        GameSettings.Instance.halfBullet = false;
    }
}
