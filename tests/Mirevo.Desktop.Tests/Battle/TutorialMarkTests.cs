using Mirevo.Client.Battle;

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
}
