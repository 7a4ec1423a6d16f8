namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class TutorialMarkTests
{
    const int Kettleburn = 110011;

    /// <summary>On an occupied cell the drop would swap the two pieces, and the lesson would wait for a second one on the board.</summary>
    [Fact]
    public void TheMarkForADropKeepsToAFreeCell()
    {
        using var match = new ShownMatch("match");
        var area = SceneTemplatesArea.Instance;
        var (mark, free) = (new Node("mark"), GuidePlaces.OnScreen(area.GetGrid(4, 2)!.Node.Position));
        var follow = new FollowCell { FollowObj = mark, X = 3, Y = 2, IsFree = true };
        follow.Start();
        match.Run(.2f);
        Assert.NotEqual(free, mark.Position);

        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(.5f);
        match.Drag(UIChessmanPresenterPanel.Instance.HandCards[0].Node.Position, area.GetGrid(3, 2)!.Node.Position, static () => { });
        match.Run(.5f);
        Assert.False(UIBattleHelper.FindUIChessDataFromXY(3, 2).IsNull);
        Assert.Equal(GuidePlaces.OnScreen(area.GetGrid(4, 2)!.Node.Position), mark.Position);
        follow.Cancel();
        mark.Destroy();
    }

    /// <summary>The lesson doesn't wait for ever, but whoever hasn't understood it is reminded when the round is nearly over.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStepThatWasNotDoneLeavesItsTipBehind(bool isDone)
    {
        using var match = new ShownMatch("match");
        TipsManager.DestroyInstance();
        var round = BattleLogicHelper.Context.currentRound;
        var step = new GuideNode_ActionTip
        {
            Round = round, LaterTip = 6, DelayerTime = 0, OverChecks = [isDone ? new PiecesOnBoard { Least = 0 } : new BuyCard()],
        };
        GuideManager.Instance.StartRoutine(step.Run());
        match.Run(.2f);
        Assert.False(TipsManager.HasInstance);

        match.GoTo(round + 1, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.2f);
        Assert.Equal(!isDone, TipsManager.HasInstance);
        if (isDone)
            return;
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        UIBattleHelper.ShowErrorPopTips(BattleError.NoGold); // a tip of other matches
        match.Until(static () => UIDynamicTips.Instance.Node.ActiveSelf, seconds: 90);
        Assert.Contains(UIDynamicTips.Instance.Node.GetAllBelow<Text>(),
            static text => text.Content == Localization.GetText("DynamicTips_6"));
    }

    /// <summary>
    /// Who has looked away fights with the piece all the same, and finds it where the next lesson speaks of it. Who has sold it goes on.
    /// </summary>
    [Fact]
    public void APieceThatNobodyPlacedStandsOnTheBoardInTheEnd()
    {
        using var match = new ShownMatch("match");
        var step = new GuideNode_ActionTip
        {
            OverChecks = [new PiecesOnBoard { Least = 1 }], LeaveSets = [new BenchToBoard { Least = 1, X = 3, Y = 2 }],
        };
        var ended = 0;
        step.OverCallback += _ => ended++;
        GuideManager.Instance.StartRoutine(step.Leave());
        match.Run(.5f);
        Assert.Equal(1, ended);
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(.5f);
        for (var time = 0; time < 2; time++)
        {
            GuideManager.Instance.StartRoutine(step.Leave());
            match.Run(.5f);
            Assert.Equal((1, false), (match.Player.GetBattleCardCount(false), UIBattleHelper.FindUIChessDataFromXY(3, 2).IsNull));
            match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
            match.Run(.5f); // the bench is the player's own business from now on
        }
    }

    [Fact]
    public void AutoPlayEndsTheStep()
    {
        using var match = new ShownMatch("match");
        var (step, isOver) = (new GuideNode_ActionTip { DelayerTime = 0, OverChecks = [new BuyCard()] }, false);
        step.OverCallback += _ => isOver = true;
        GuideManager.Instance.StartRoutine(step.Run());
        match.Run(.2f);
        Assert.False(isOver);
        match.Press(UIBattleInfoPanel.Instance.Button_OpenTrust);
        match.Run(.2f);
        Assert.True(isOver);
    }
}
