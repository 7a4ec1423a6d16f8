namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class ButtonMenuTests : IDisposable
{
    readonly GameContent _content = new();
    readonly List<string> _told = [];

    public void Dispose() => _content.Dispose();

    static UIPopupButtonMenu Menu => UIPopupButtonMenu.Instance;

    static IEnumerable<Node> Buttons => Menu.BtnRoot.Children.Where(node => node.ActiveSelf);

    [Theory]
    [InlineData(100)]
    [InlineData(-100)]
    public void ListGrowsTowardsTheMiddle(float y)
    {
        Open(y, "one", "two");
        Assert.False(Menu.BtnRoot.ActiveSelf);
        _content.Game.Run(2);
        Assert.True(Menu.BtnRoot.ActiveSelf);
        Assert.Equal(y > 0, Menu.BtnRoot.Children[^1].Position.Y < y);
        Open(y, "three");
        Assert.Equal(["three"], Buttons.Select(button => button.GetBelow<Text>(includeInactive: true)!.Content));
    }

    [Fact]
    public void PressedButtonClosesTheMenuFirst()
    {
        Open(0, "one");
        Menu.AddButton("two", "ui_lt_juxing_2", () => _told.Add($"{UIPopupButtonMenu.HasInstance}"));
        _content.Game.Run(2);
        _content.Click(Buttons.Last());
        Assert.Equal(["False"], _told);
        Open(0, "one");
        _content.Game.Run(2);
        _content.Click(Buttons.First());
        Assert.False(UIPopupButtonMenu.HasInstance);
        Assert.Empty(_content.Complaints);
    }

    [Fact]
    public void PressBesideItClosesItButADragDoesNot()
    {
        Open(0, "one");
        _content.Game.Run(2);
        _content.Touch(TouchPhase.Began, new Vector2(10, 10));
        _content.Touch(TouchPhase.Moved, new Vector2(10, 90));
        _content.Touch(TouchPhase.Ended, new Vector2(10, 90));
        Assert.True(UIPopupButtonMenu.HasInstance);
        _content.Touch(TouchPhase.Began, new Vector2(10, 10));
        _content.Touch(TouchPhase.Ended, new Vector2(10, 10));
        Assert.False(UIPopupButtonMenu.HasInstance);
    }

    [Fact]
    public void TheBackKeyClosesItBeforeTheWindowBelow()
    {
        BackKey.Pressed.Add(() => _told.Add("below"));
        Open(0, "one");
        BackKey.Pressed.Invoke();
        Assert.False(UIPopupButtonMenu.HasInstance);
        Assert.Empty(_told);
        BackKey.Pressed.Invoke();
        Assert.Equal(["below"], _told);
    }

    [Theory]
    [InlineData(-370, -365)]
    [InlineData(200, 200)]
    public void MenuStaysAboveTheLowerEdge(float y, float placed)
    {
        Open(0, "one");
        Menu.SetPos(new Vector3(0, y, 0));
        Assert.Equal(placed, Menu.Root.AnchoredPosition.Y, .01);
    }

    static void Open(float y, params string[] captions)
    {
        var menu = UIPopupButtonMenu.Show(new Vector3(0, y, 0));
        foreach (var caption in captions)
            menu.AddButton(caption, "ui_lt_juxing_1", null);
    }
}
