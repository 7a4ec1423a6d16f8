namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class TipTests : IDisposable
{
    readonly GameContent _content = new();
    readonly List<string> _told = [];
    readonly RectNode _root = new("page");

    public TipTests() => _root.Add<Canvas>();

    public void Dispose() => _content.Dispose();

    static UIPopupTipsExt Tip => UIPopupTipsExt.Instance;

    [Theory]
    [InlineData(400, 300, eTipsPos.Auto, eTipsPos.Below)]
    [InlineData(600, 50, eTipsPos.Auto, eTipsPos.Left)]
    [InlineData(-600, -50, eTipsPos.Auto, eTipsPos.Right)]
    [InlineData(0, -200, eTipsPos.Auto, eTipsPos.Above)]
    [InlineData(0, 0, eTipsPos.Auto, eTipsPos.Above)]
    [InlineData(400, 300, eTipsPos.Right, eTipsPos.Right)]
    public void TipStandsBesideItsControl(float x, float y, eTipsPos wanted, eTipsPos side)
    {
        UIPopupTipsExt.ShowItem(Control(x, y), "", "text", wanted);
        _content.Game.Run(2);
        Assert.Equal([side], Enumerable.Range(0, 4).Where(i => Tip.ArrowObjs[i]!.ActiveInTree).Select(i => (eTipsPos)i));
        var (tip, control) = (WorldRect(Tip.TraRoot), WorldRect(_root.Children[0]));
        Assert.False(tip.Overlaps(control));
        Assert.Equal(10, side switch
        {
            eTipsPos.Above => tip.Y - control.Top,
            eTipsPos.Below => control.Y - tip.Top,
            eTipsPos.Left => control.X - tip.Right,
            _ => tip.X - control.Right,
        }, .01);
        Assert.False(Tip.TxtTitle.IsActive);
        Assert.Empty(_content.Complaints);
    }

    [Fact]
    public void ArrowStaysWhenTheTipIsMoved()
    {
        UIPopupTipsExt.ShowItem(Control(0, 100), "title", "text", eTipsPos.Below, offsetX: 30);
        _content.Game.Run(2);
        Assert.Equal((30f, 0f), (Tip.TraRoot.Position.X, Tip.ArrowObjs[1]!.Position.X));
    }

    /// <summary>Large tips lean towards the middle, so that none leaves the screen.</summary>
    [Theory]
    [InlineData("hero", -600, 300)]
    [InlineData("hero", 600, -300)]
    [InlineData("equipment", -600, -300)]
    [InlineData("equipment", 600, 300)]
    public void LargeTipStaysOnTheScreenUntilAPressBesideIt(string what, float x, float y)
    {
        var target = Control(x, y);
        Func<bool> isShown;
        if (what == "hero")
        {
            UIPopupChessTips.OpenUI(target, new ChessCardData(new ChessCardRes()), UIPopupChessTips.EPopupType.AutoPos, null,
                isClickClose: true, isOpenEquip: false, skillShortDesc: false);
            isShown = () => UIPopupChessTips.Instance.Node.ActiveInTree;
        }
        else
        {
            UIPopupEquipTips.OpenUI(target, new EquipmentRes(), UIPopupEquipTips.EPopupType.AutoPos, null, false, false);
            isShown = () => UIPopupEquipTips.HasInstance;
        }
        _content.Game.Run(2);
        var panel =
            (RectNode)(what == "hero" ? UIPopupChessTips.Instance.Node : UIPopupEquipTips.Instance.Node).Get<UILink>()!.Get("Panle")!;
        var tip = WorldRect(panel);
        Assert.False(tip.Overlaps(WorldRect(target)));
        Assert.True(tip.X >= -667 && tip.Right <= 667 && tip.Y >= -375 && tip.Top <= 375, $"{tip}");

        Touch(tip.X + 20, tip.Y + 20);
        Assert.True(isShown());
        Touch(0, tip.Y > 0 ? -300 : 300);
        Assert.False(isShown());

        void Touch(float atX, float atY)
        {
            _content.Touch(TouchPhase.Began, new(atX + 667, atY + 375));
            _content.Touch(TouchPhase.Ended, new(atX + 667, atY + 375));
        }
    }

    [Theory]
    [InlineData("touch")]
    [InlineData("key")]
    [InlineData("nothing")]
    public void AnythingEndsTheTip(string what)
    {
        UIPopupTipsExt.ShowItem(Control(0, 100), "title", "text");
        _content.Game.Run(3);
        Assert.True(UIPopupTipsExt.HasInstance);
        if (what == "touch")
            _content.Touch(TouchPhase.Began, new(667, 375));
        else if (what == "key")
            _content.Press(KeyCode.A);
        else
            UIPopupTipsExt.ShowItem(null, "title", "text");
        Assert.False(UIPopupTipsExt.HasInstance);
        _content.Touch(TouchPhase.Ended, new(667, 375));
    }

    /// <summary>A question of two seconds; "+" is one.</summary>
    [Theory]
    [InlineData("", "", "00:02")]
    [InlineData("++", "", "00:00")]
    [InlineData("+++", "no", null)]
    [InlineData("+ yes +++", "yes", null)]
    [InlineData("no ++++", "no", null)]
    [InlineData("+ again +", "", "01:04")]
    public void QuestionAnswersItself(string steps, string answers, string? left)
    {
        Ask(2);
        foreach (var step in steps.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (step[0] == '+')
                _content.Game.Run(10 * step.Length, .101f);
            else if (step == "again")
                Ask(65);
            else
                (step == "yes" ? UIPopupTimeCountBar.Instance.ConfirmButton : UIPopupTimeCountBar.Instance.CancelButton).Press();
        Assert.Equal(answers, string.Join(' ', _told));
        Assert.Equal(left, UIPopupTimeCountBar.HasInstance ? UIPopupTimeCountBar.Instance.CurWaitTimeText.Content : null);
    }

    void Ask(int seconds) => UIPopupTimeCountBar.Open("really?", seconds, () => _told.Add("yes"), () => _told.Add("no"));

    RectNode Control(float x, float y) => new("control", _root) { AnchoredPosition = new(x, y), SizeDelta = new(80) };

    static Rect WorldRect(Node node)
    {
        var rect = (RectNode)node;
        return new Rect(rect.Position.X + rect.Rect.X, rect.Position.Y + rect.Rect.Y, rect.Rect.Width, rect.Rect.Height);
    }
}
