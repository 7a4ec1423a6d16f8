namespace Mirevo.Desktop.Tests.Battle;

/// <summary>What the screen around the board tells.</summary>
[Collection(nameof(Battle))]
public class ScreenTests
{
    static UIBattleInfoPanel Info => UIBattleInfoPanel.Instance;

    static ERoundPhase Phase => BattleLogicHelper.Context.currentPhase;

    /// <summary>
    /// The opponent is named as soon as the pieces arrive, and whoever is out sees others in colour, but not the own board.
    /// </summary>
    [Fact]
    public void WhoIsOutSeesTheOwnPlaceAndAGreyBoard()
    {
        using var match = new ShownMatch("match");
        match.GoTo(6, ERoundPhase.RP_PREPARE_BATTLE); // with a gift that wasn't taken
        match.Run(.5f);
        Assert.Equal(BattleLogicHelper.GetPlayer((uint)match.Player.playerCPPCore.current_enemy)!.Data.UserName,
            Info.Text_MatchPlayerName.Text);

        BattleLogicHelper.LocalServer.setPlayerHp((int)match.Player.ID, 1);
        match.Until(() => UIBattlePlayerFinish.HasInstance);
        match.Run(2);
        Assert.Equal((true, false),
            (UIBattlePlayerFinish.Instance.ObjSelfFinish.ActiveSelf, UITopTipWindow.Instance.FailTipAnim.Node.ActiveInTree));
        Assert.Contains("8", UIBattlePlayerFinish.Instance.Text_SelfFinishRank.Content);
        var picture = BattleCamera.Instance.Cam.Get<CustomPostProcess>()!;
        Assert.Equal((true, 0), (picture.IsActive, picture.Saturation));

        match.Press(KeyCode.Escape);
        match.Run(.2f);
        Assert.False(UIBattlePlayerFinish.HasInstance);
        Assert.False(BattleLogicHelper.LockPlayer!.playerCPPCore.is_dead);
        Assert.True(AudioManager.Instance.BgmSource!.IsPlaying);
        match.Run(2);
        match.Press(Info.Button_OverStage);
        Assert.Equal(Localization.GetText("UIBattle_Info_22"), UIPopupDialog.Instance.Msg.Content); // no server has sent results
        UIPopupDialog.Close(ButtonType.None);
        UIBattleMenu.Show();
        UIBattleMenu.Instance.OnClickLeave();
        Assert.Equal((false, Localization.GetText("Setting_AlreadyDeath")), (UIPopupDialog.HasInstance, UIPopupTips.Instance.Msg.Content));
        match.GoTo(7, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(1);
        Assert.False(UIRoundSelectEquipPanel.Instance.IsOpen);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(BattleLogicHelper.PlayerList[1]);
        match.Run(1);
        Assert.False(picture.IsActive);

        BattleLogicHelper.Init(); // as after a return to the match
        Assert.Equal((true, true), (BattleLogicHelper.HostPlayer == null, BattleLogicHelper.IsHostOut));
    }

    /// <summary>
    /// The clock counts on from where it stood when the pieces arrived, no question lies over them, and afterwards one knows what comes.
    /// </summary>
    [Fact]
    public void AFightIsSeenFromItsBeginningToTheNextRound()
    {
        using var match = new ShownMatch("match");
        match.GoTo(4, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        match.PlaceArmy();
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 0;
        match.Press(UIHeroSelectPanel.Instance.GuideButton_Lock);
        Assert.True(UISecondaryPopupView.Instance.IsOpen);
        match.GoTo(4, ERoundPhase.RP_PREPARE_BATTLE);
        match.Run(.5f);
        Assert.False(UISecondaryPopupView.Instance.IsOpen);
        var length = Seconds();
        match.Until(() => Phase == ERoundPhase.RP_BATTLE);
        match.Run(.1f);
        Assert.InRange(Seconds(), length - 1, length);

        match.Until(() => Info.Rect_WaitBattleOver.ActiveSelf);
        match.Until(() => Phase == ERoundPhase.RP_AFTER_BATTLE);
        match.Run(.1f);
        Assert.Equal((true, Localization.GetText("BattleHud_NextRound")), (Info.Rect_WaitBattleOver.ActiveSelf, Info.Text_Wait.Content));
        match.Until(() => Phase == ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.1f);
        Assert.False(Info.Rect_WaitBattleOver.ActiveSelf);

        static int Seconds() => int.Parse(Info.Text_StageTime.Content!);
    }

    /// <summary>The last one who stands has won.</summary>
    [Fact]
    public void AMatchWithoutAServerEnds()
    {
        using var match = new ShownMatch("match");
        match.GoTo(4, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        var server = BattleLogicHelper.LocalServer;
        for (var x = 0; x < 7; x++)
            server.addChessToMap((int)match.Player.ID, 110013, x, 3);
        foreach (var other in BattleLogicHelper.PlayerList.Skip(1))
            server.setPlayerHp((int)other.ID, 1);
        while (Phase != ERoundPhase.RP_GAME_OVER)
            Next(match);
        match.Run(.5f);
        Assert.True(UIBattlePlayerFinish.Instance.ObjWinAllFinish.ActiveSelf);
        Assert.False(UIBattleMirevoMode.Instance.BattleUIPoint.ActiveSelf);
    }

    /// <summary>The lobby has the result a moment after the match. Only the first two are asked to share it.</summary>
    [Theory]
    [InlineData(0, "Game_Circle_Win0"), InlineData(1, "Game_Circle_Win1"), InlineData(2, null)]
    public void TheBestCanShareTheirPlace(uint rank, string? offer)
    {
        using var match = new ShownMatch("match");
        match.Run(.5f);
        UIBattlePlayerFinish.ShowAllFinish(rank + 1);
        match.Run(.5f);
        var end = UIBattlePlayerFinish.Instance;
        Assert.Equal((true, false), (end.ObjWinAllFinish.ActiveSelf, end.btnFlaunt.Node.ActiveSelf));
        ResultSamples.ComeFromMatch(PVPMODE.Mirevo, rank);
        match.Run(.5f);
        Assert.False(end.btnFlaunt.Node.ActiveSelf); // it was another match
        BattleLogicHelper.CreateInfo!.BattleId = PvpStatusManager.Instance.pvpStatuDatas!.PvpId;
        match.Run(.5f);
        Assert.Equal(offer != null, end.btnFlaunt.Node.ActiveSelf);
        if (offer != null)
            Assert.Equal(Localization.GetText(offer), end.txtFlaunt.Content);
        PvpStatusManager.DestroyInstance();
    }

    /// <summary>The clock stands until somebody goes on. One sees who has stopped it, and no name makes the text larger.</summary>
    [Fact]
    public void ARoomCanPause()
    {
        using var match = new ShownMatch("match");
        match.GoTo(4, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        BattleLogicHelper.CreateInfo!.PvpMode = PVPMODE.Custom;
        match.Player.Data.UserName = "<size=90>Marlow</size>";
        var banners = UITopTipWindow.Instance;
        UIBattleMenu.Show();
        UIBattleMenu.Instance.OnClickPauseGame();
        match.Run(.5f);
        Assert.True(banners.PauseRoot.ActiveSelf && UIBattleMenu.Instance.Button_Resume.Node.ActiveSelf);
        Assert.Contains("Marlow", banners.Text_PauseInvoker.Content);
        Assert.InRange(banners.Text_PauseInvoker.PreferredHeight, 20, 70);
        Assert.NotEmpty(banners.Text_AutoResumeTime.Content ?? "");
        var left = Info.CurPhaseLeftTime;
        BattleLogicHelper.LockPlayer = BattleLogicHelper.PlayerList.First(other => other != match.Player);
        match.Run(3);
        Assert.Equal((left, true), (Info.CurPhaseLeftTime, banners.PauseRoot.ActiveSelf));

        banners.OnClickResumeGame();
        match.Run(3);
        Assert.False(banners.PauseRoot.ActiveSelf || UIBattleMenu.Instance.IsOpen);
        Assert.True(Info.CurPhaseLeftTime < left);
    }

    /// <summary>The match is asked first; what it does from then on is remembered for the next one.</summary>
    [Fact]
    public void AnOptionCountsInTheMatchThatIsPlayed()
    {
        using var match = new ShownMatch("match");
        match.Run(.5f);
        UIBattleSettings.OpenUI();
        match.Run(.5f);
        var combine = UIBattleSettings.Instance.panleTans.Find("UIHallBattleSet(Clone)")!.Get<UILink>()!.Get<SwitchButton>(
            "BattleAutoAssembleChessBtn");
        Assert.Equal((1, true), (combine.CurState, match.Player.playerCPPCore.auto_upgrade));
        combine.CurState = 0;
        Assert.Equal(1u, GameSettings.Instance.GetBattleSetting(BattleParamType.AutoAssembleChess));
        match.Run(1);
        Assert.Equal((0, false, 0u),
            (combine.CurState, match.Player.playerCPPCore.auto_upgrade,
                GameSettings.Instance.GetBattleSetting(BattleParamType.AutoAssembleChess)));
    }

    /// <summary>The others have come to this match for it.</summary>
    [Theory]
    [InlineData(true, 0, false), InlineData(true, 1, true), InlineData(false, 0, true)]
    public void CupRoomsCanNotBeLeftEarly(bool isCupRoom, int roundsLater, bool canLeave)
    {
        using var match = new ShownMatch("match");
        BattleLogicHelper.CreateInfo!.IsTournamentRoom = isCupRoom;
        match.GoTo(UIBattleMenu.GetSurrenderRound + roundsLater, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        UIBattleMenu.Show();
        match.Run(.5f);
        Assert.Equal(canLeave, UIBattleMenu.Instance.Button_Surrender.Node.ActiveInTree);
    }

    [Fact]
    public void WhoHasGivenUpStandsLastAtOnce()
    {
        using var match = new ShownMatch("match");
        match.Run(.5f);
        var list = UIBattlePlayerPanel.Instance;
        var row = list.BattlePlayerSimpleList.Single(row => row.Player == match.Player);
        Assert.NotSame(list.PointContent[^1], row.BindPoint);
        BattleLogicHelper.HostController.req_Surrender(true);
        match.Run(.5f);
        Assert.Same(list.PointContent[^1], row.BindPoint);
    }

    /// <summary>The rival who was meant to come fights somebody else.</summary>
    [Fact]
    public void WhoHasGivenUpBeforeTheFightHasNoRival()
    {
        using var match = new ShownMatch("match");
        match.GoTo(6, ERoundPhase.RP_BUILD_FORMATION);
        BattleLogicHelper.HostController.req_Surrender(true);
        match.GoTo(6, ERoundPhase.RP_PREPARE_BATTLE);
        match.Run(.5f);
        Assert.Equal((match.Player.ID, false), (BattleLogicHelper.LockPlayer!.ID, Info.Text_MatchPlayerName.Node.ActiveSelf));
    }

    /// <summary>Team mates are asked, and see how the vote has ended. No toast hides the question.</summary>
    [Fact]
    public void PairsGiveUpTogether()
    {
        using var match = new ShownMatch("match-team");
        var (own, mate, vote) = (match.Player.playerCPPCore, match.Player.Teammate!.playerCPPCore, Info.GiveUpTip);
        UIPopupTips.Show("Not enough gold");
        (own.is_team_surrender, mate.is_surrender) = (true, true);
        match.Run(.2f);
        Assert.Equal((UIGiveUpTips.State.WaitSelect, true), (vote.CurState, vote.Buttons.ActiveInTree));
        Assert.True(UIPopupTips.Instance.Bg.RectNode.OffsetMax.Y < ((RectNode)vote.Node).OffsetMin.Y);

        (own.is_team_surrender, mate.is_surrender) = (false, false);
        match.Run(.2f);
        Assert.Equal((UIGiveUpTips.State.Close, false), (vote.CurState, vote.Buttons.ActiveSelf));

        own.is_surrender = true;
        match.Run(.2f);
        Assert.Equal((UIGiveUpTips.State.WaitAgree, false), (vote.CurState, vote.Buttons.ActiveSelf));

        own.is_surrender = false;
        match.Run(.2f);
        Assert.Equal((Localization.GetText("BattleHud_NotAgreed"), ""), (vote.Text_Content.Content, vote.Text_CurWaitTime.Content));
        match.Run(2.5f);
        Assert.Equal(0, vote.Text_Content.Node.Parent!.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void CreepsRoarWhenTheirFightBegins()
    {
        using var content = new GameContent();
        Assert.NotNull(new AudioClips().Load(string.Format(RoundCreepConfigItem.SoundPath, 1)));
    }

    /// <summary>Only one of them ever stands in a place, and what was there before comes back.</summary>
    [Fact]
    public void PanelsMakeRoomForEachOther()
    {
        using var match = new ShownMatch("match");
        var (shop, record, items, views) =
            (UIHeroSelectPanel.Instance, UIMatchRecordPanel.Instance, UIBattleEquipPanel.Instance, UISwitchViewControl.Instance);
        match.Until(() => shop.IsOpen);
        Open(Info.Button_Record);
        Assert.Equal((false, true, false), (shop.IsOpen, record.IsOpen, items.IsOpen));
        Open(items.Button_Equip.Get<Button>()!);
        Assert.Equal((false, true), (shop.IsOpen, items.IsOpen));
        Open(Info.Button_Store);
        Assert.Equal((true, false, false), (shop.IsOpen, record.IsOpen, items.IsOpen));
        Open(Info.Button_Store);
        Assert.True(views.CheckIsExitActiveView(BattleSwitchConfig.LeftTipArea)
            && UIBattlePlayerPanel.Instance.BattlePlayerSimpleList[0].Wide.ActiveSelf);

        void Open(Component button)
        {
            match.Press(button);
            match.Run(.5f);
        }
    }

    /// <summary>The details of the players lie over the whole board.</summary>
    [Fact]
    public void DetailsGoWithTheBackKeyAndForTheMatchRecord()
    {
        using var match = new ShownMatch("match");
        var players = UIBattlePlayerPanel.Instance;
        foreach (var end in (Action[])[BackKey.Pressed.Invoke, () => match.Press(Info.Button_Record)])
        {
            for (var tries = 0; tries < 5 && !players.IsShowDesWindow; tries++) // the first press may only close a hint that lies above
            {
                match.Press(players.Button_OpenDes);
                match.Run(.5f);
            }
            Assert.True(players.IsShowDesWindow);
            end();
            match.Until(() => !players.IsShowDesWindow, seconds: 2);
        }
        Assert.True(UIMatchRecordPanel.Instance.IsOpen);
    }

    [Fact]
    public void MatchesForMoneyTellWhatEachPlaceWouldWin()
    {
        using var match = new ShownMatch("match-money");
        match.Until(() => UIHeroSelectPanel.Instance.IsOpen);
        match.Press(Info.Button_Pot);
        Assert.False(Info.tipscs!.Node.ActiveSelf); // the shop needs the room
        UIHeroSelectPanel.Instance.CloseShop();
        match.Run(.5f);
        match.Press(Info.Button_Pot);
        Assert.True(Info.tipscs.Node.ActiveSelf);
        Assert.Equal("0 0 0 0 0 0 0 0", string.Join(' ', Info.tipscs.GoldList.Select(text => text!.Content)));
        Next(match);
        match.Run(.2f);
        Assert.False(Info.tipscs.Node.ActiveSelf || Info.SNtips.Node.ActiveSelf);
    }

    /// <summary>Spectators of a room are in the match, but have no pieces.</summary>
    [Fact]
    public void WhoDoesNotPlayCanOnlyLeave()
    {
        using var match = new ShownMatch("match-watch");
        (BattleLogicHelper.CreateInfo!.IsWatch, BattleLogicHelper.CreateInfo.PvpMode) = (false, PVPMODE.Custom);
        UIBattleMenu.Show();
        Assert.Equal("Leave match", UIBattleMenu.Instance.Text_SurrenderText.Content);
    }

    /// <summary>The switches keep what they say, and don't take clicks once they are put away.</summary>
    [Fact]
    public void WhoWatchesChoosesTheComments()
    {
        using var match = new ShownMatch("match-watch");
        UITopTipWindow.Instance.ShowTopTipBox(TipWindow.GameStart, "", "", false);
        match.Run(1);
        var bar = Info.Rect_WatchButtons.GetBelow<WatchButtons>()!;
        Assert.True(CornersOf(UITopTipWindow.Instance.GameStartTipAnim)[1].Y < CornersOf(bar.Button_LeaveWatch)[0].Y);
        foreach (var (button, isOn) in new (Button, Func<bool>)[]
        {
            (bar.Button_WatchBarrage, () => GameSettings.Instance.allBullet),
            (bar.Button_SetBattleBarrage, () => GameSettings.Instance.fightBullet),
            (bar.Button_SetWatchBarrage, () => GameSettings.Instance.spectatorBullet == 1),
            (bar.Button_SetPrivateWatchBarrage, () => GameSettings.Instance.privateBullet),
        })
        {
            var before = isOn();
            match.Press(button);
            Assert.Equal(!before, isOn());
            if (button == bar.Button_WatchBarrage) // there are some, too
                Assert.Equal((true, 1), (GameSettings.Instance.fightBullet, GameSettings.Instance.spectatorBullet));
            match.Press(button);
            Assert.Equal(before, isOn());
        }
        match.Press(bar.Button_UnflodBtn);
        match.Press(bar.Button_UnflodBtn); // too soon
        match.Run(.5f);
        Assert.Equal(0, bar.Button_WatchBarrage.Node.Parent!.LocalScale.X);
        Assert.Empty(match.FindUnseen());
        Assert.Equal((true, false, false),
            (Info.Rect_ChatArrPoint.ActiveSelf, Info.Button_OpenTrust.Node.ActiveSelf, Info.Rect_NVoiceBtns.ActiveSelf));

        static Vector3[] CornersOf(Component control)
        {
            var corners = new Vector3[4];
            control.RectNode.GetWorldCorners(corners);
            return corners;
        }
    }

    static void Next(ShownMatch match)
    {
        var now = Phase;
        BattleLogicHelper.LocalServer.goNextStage();
        match.Until(() => Phase != now);
    }
}
