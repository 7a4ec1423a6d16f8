namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class ButtonTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ButtonGivesWayAndClicksWhenItHasSprungBack()
    {
        var node = Stage.AddTarget("button", stage.Root);
        node.LocalScale = new Vector3(2);
        var scale = node.Add<ButtonClickScale>();
        var clicks = 0;
        scale.onClick.Add(() => clicks++);
        stage.Game.Run();

        stage.Touch(TouchPhase.Began, 0, 0);
        stage.Game.Run(10);
        Assert.Equal(1.8f, node.LocalScale.X, .001);
        stage.Touch(TouchPhase.Ended, 0, 0);
        Assert.Equal(0, clicks);
        stage.Game.Run(10);
        Assert.Equal((1, 2f), (clicks, node.LocalScale.X));

        stage.Touch(TouchPhase.Began, 0, 0);
        stage.Touch(TouchPhase.Moved, 500, 0);
        stage.Touch(TouchPhase.Ended, 500, 0);
        stage.Game.Run(10);
        Assert.Equal((1, 2f), (clicks, node.LocalScale.X));

        scale.UpdateDownScale(5);
        scale.OnPointerDown();
        stage.Game.Run(10);
        Assert.Equal(4, node.LocalScale.X, .001);
        node.SetActive(false);
        Assert.Equal(2, node.LocalScale.X);
    }

    [Theory]
    [InlineData("Sound/UI/click", "Sound/UI:click")]
    [InlineData("Sound/UI:click", "Sound/UI:click")]
    [InlineData("click", "click")]
    [InlineData("/click", "/click")]
    public void SoundsAreNamedByFolderAndName(string name, string key) => Assert.Equal(key, ClickAudio.KeyOf(name));

    [Theory]
    [InlineData("-30,0 -28,0", Direction.Left)]
    [InlineData("-15,0 5,0 -30,0", Direction.None)]
    [InlineData("-30,25", Direction.LeftTop)]
    [InlineData("0,-30", Direction.Bottom)]
    [InlineData("15,0", Direction.None)]
    public void SweepsHaveADirection(string way, Direction expected)
    {
        var handler = Stage.AddTarget("area", stage.Root, width: 400, height: 400).Add<UISlideEventHandler>();
        var told = Direction.None;
        handler.EventHandler.Add(direction => told = direction);
        stage.Game.Run();
        stage.Touch(TouchPhase.Began, 0, 0);
        var last = Vector2.Zero;
        foreach (var step in way.Split(' '))
        {
            var parts = Array.ConvertAll(step.Split(','), float.Parse);
            last = new Vector2(parts[0], parts[1]);
            stage.Touch(TouchPhase.Moved, last.X, last.Y);
        }
        stage.Touch(TouchPhase.Ended, last.X, last.Y);
        Assert.Equal(expected, told);
    }

    [Fact]
    public void LockedButtonTurnsItsTextGrey()
    {
        var button = Stage.AddTarget("button", stage.Root).Add<Button>();
        var text = Stage.Add("text", button.Node).Add<Text>();
        text.Color = Color.Black;
        text.Node.Add<ButtonTextGray>();
        button.Interactable = false;
        stage.Game.Run(2);
        Assert.Equal(new Color(.75f, .75f, .75f), text.Color);
        button.Interactable = true;
        stage.Game.Run();
        Assert.Equal(Color.Black, text.Color);
    }

    [Fact]
    public void FieldIsEmptiedByItsButton()
    {
        var field = Stage.AddTarget("field", stage.Root).Add<InputField>();
        var clear = Stage.AddTarget("clear", field.Node).Add<Button>();
        field.Node.Add<InputClearBtn>();
        var ended = new List<string>();
        field.OnEndEdit.Add(ended.Add);
        field.Text = "name";
        stage.Game.Run();
        Assert.True(clear.Node.ActiveSelf);
        clear.Press();
        stage.Game.Run();
        Assert.False(clear.Node.ActiveSelf);
        Assert.Equal(("", ""), (field.Text, ended[^1]));
    }
}
