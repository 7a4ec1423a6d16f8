namespace Mirevo.Desktop.Tests.Battle;

/// <summary>Small windows that explain what one presses.</summary>
[Collection(nameof(Battle))]
public class BubbleTests
{
    /// <summary>The button for the shop stands at the right edge: there is only room on its other side.</summary>
    [Fact]
    public void ABubbleFindsRoomAndClosesWithAPressBesideIt()
    {
        using var match = new ShownMatch("match");
        match.Until(() => UIHeroSelectPanel.Instance.IsOpen);
        var button = (RectNode)UIBattleInfoPanel.Instance.Button_Store.Node;
        UIBubbleTips.OpenBubbleTip(BubbleTipType.Text,
            new BubbleTipViewData(button, new TextBubbleTipData("Shop", "Buy pieces"), isSetClickClose: true));
        match.Run(.5f);
        var bubble = UIBubbleTips.Instance.GetBubbleView<TextBubbleTipElement>(BubbleTipType.Text)!;
        match.Until(() => ShownMatch.SidesOf(bubble.Window).Right < ShownMatch.SidesOf(button).Left);

        match.Press(bubble.Text_Title);
        Assert.True(bubble.Node.ActiveSelf);
        match.Press(new Vector3(-2, 0, 0));
        Assert.False(bubble.Node.ActiveSelf);
    }

    /// <summary>A finger may still lie on one button while another one is being explained.</summary>
    [Fact]
    public void WhoeverLetsGoOnlyClosesTheirOwnBubble()
    {
        using var match = new ShownMatch("match");
        var (bubbles, info) = (UIBubbleTips.Instance, UIBattleInfoPanel.Instance);
        var (first, second) = (info.Button_Store.Node, info.Button_Level);
        UIBubbleTips.OpenBubbleTip(BubbleTipType.Text, new BubbleTipViewData(first, new TextBubbleTipData("Shop")));
        UIBubbleTips.OpenBubbleTip(BubbleTipType.Text, new BubbleTipViewData(second, new TextBubbleTipData("Level")));
        UIBubbleTips.CloseBubbleTip(BubbleTipType.Text, first);
        Assert.True(bubbles.CheckAcitve(BubbleTipType.Text));
        UIBubbleTips.CloseBubbleTip(BubbleTipType.Text, second);
        Assert.False(bubbles.CheckAcitve(BubbleTipType.Text));
    }

    [Fact]
    public void SeveralOfAKindAreUsedAgain()
    {
        using var match = new ShownMatch("match");
        var bubbles = UIBubbleTips.Instance;
        var before = bubbles.Content.ChildCount;
        for (var i = 0; i < 3; i++)
            Open();
        Assert.Equal(before + 3, bubbles.Content.ChildCount);
        bubbles.ClearCreatBubbleTip(BubbleTipType.Text);
        Assert.Equal(3, bubbles.Pool.Node.ChildCount);
        Open();
        Assert.Equal((before + 1, 2), (bubbles.Content.ChildCount, bubbles.Pool.Node.ChildCount));

        void Open() =>
            bubbles.CreatBubbleTip(BubbleTipType.Text,
                new BubbleTipViewData(UIBattleInfoPanel.Instance.Text_Money.Node, new TextBubbleTipData("Gold")));
    }

    [Fact]
    public void WhoeverDoesNotWantToBeAskedAgainIsNot()
    {
        using var match = new ShownMatch("match");
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 0;
        var done = 0;
        var question = new SecondaryPopupViewData { Key = "test_question", Target = UIBattleInfoPanel.Instance.Text_Money.Node,
            ConfirmCallback = () => done++ };
        UISecondaryPopupView.OpenView(question);
        UISecondaryPopupView.Instance.Toggle_NeverNoTip.IsOn = true;
        UISecondaryPopupView.Instance.OnClickConfirmButton();
        UISecondaryPopupView.OpenView(question);
        Assert.Equal((2, false), (done, UISecondaryPopupView.Instance.IsOpen));
        Prefs.Delete(question.Key);
    }

    /// <summary>It doesn't reach the panels behind the question.</summary>
    [Fact]
    public void TheBackKeyMeansNo()
    {
        using var match = new ShownMatch("match");
        match.Until(() => UIHeroSelectPanel.Instance.IsOpen);
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 0;
        var answers = new List<string>();
        UISecondaryPopupView.OpenView(new() { Target = UIBattleInfoPanel.Instance.Text_Money.Node,
            ConfirmCallback = () => answers.Add("yes"), CancelCallback = () => answers.Add("no") });
        BackKey.Pressed.Invoke();
        Assert.Equal((false, true), (UISecondaryPopupView.Instance.IsOpen, UIHeroSelectPanel.Instance.IsOpen));
        Assert.Equal(["no"], answers);
        BackKey.Pressed.Invoke();
        Assert.False(UIHeroSelectPanel.Instance.IsOpen);
    }
}
