/*
 * Checks the small behaviours attached to controls: click scaling, click sound keys, sweeps, grey
 * text and the clear button. Apart from the sound keys, the tests build their controls under
 * _stage.Root and feed them touches or new property values. They then run frames where a component
 * needs time to react, and read the result.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class ButtonTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void ButtonGivesWayAndClicksWhenItHasSprungBack()
    {
        var node = Stage.AddTarget("button", _stage.Root);
        node.LocalScale = new Vector3(2);
        var scale = node.Add<ButtonClickScale>();
        var clicks = 0;
        scale.onClick.Add(() => clicks++);
        _stage.Game.Run();

        _stage.Touch(TouchPhase.Began, 0, 0);
        _stage.Game.Run(10);
        // Held down, the button shrinks to .9 of its resting scale: 2 * .9 = 1.8.
        Assert.Equal(1.8f, node.LocalScale.X, .001);
        _stage.Touch(TouchPhase.Ended, 0, 0);
        // The touch has ended, but the click waits until the button is back at 2.
        Assert.Equal(0, clicks);
        _stage.Game.Run(10);
        Assert.Equal((1, 2f), (clicks, node.LocalScale.X));

        _stage.Touch(TouchPhase.Began, 0, 0);
        // The finger leaves the button before it is lifted, so the count stays at 1.
        _stage.Touch(TouchPhase.Moved, 500, 0);
        _stage.Touch(TouchPhase.Ended, 500, 0);
        _stage.Game.Run(10);
        Assert.Equal((1, 2f), (clicks, node.LocalScale.X));

        // A factor of 5 would lead to 10, yet the scale ends at 4, twice the resting one.
        scale.UpdateDownScale(5);
        scale.OnPointerDown();
        _stage.Game.Run(10);
        Assert.Equal(4, node.LocalScale.X, .001);
        // Switching the node off restores the scale at once, with no frame in between.
        node.SetActive(false);
        Assert.Equal(2, node.LocalScale.X);
    }

    /// <summary>
    /// The last slash becomes a colon, unless the name has a colon already or the slash is its
    /// first character.
    /// </summary>
    [Theory]
    [InlineData("Sound/UI/click", "Sound/UI:click")]
    [InlineData("Sound/UI:click", "Sound/UI:click")]
    [InlineData("click", "click")]
    [InlineData("/click", "/click")]
    public void SoundsAreNamedByFolderAndName(string name, string key) => Assert.Equal(key, ClickAudio.KeyOf(name));

    /// <summary>
    /// Places are measured from the touch at 0,0. A way of 30 is enough for a direction and 15 is
    /// not; two axes together give a diagonal. The second way also ends at -30, but turns back to 5
    /// in between, which cancels it.
    /// </summary>
    [Theory]
    [InlineData("-30,0 -28,0", Direction.Left)]
    [InlineData("-15,0 5,0 -30,0", Direction.None)]
    [InlineData("-30,25", Direction.LeftTop)]
    [InlineData("0,-30", Direction.Bottom)]
    [InlineData("15,0", Direction.None)]
    public void SweepsHaveADirection(string way, Direction expected)
    {
        var handler = Stage.AddTarget("area", _stage.Root, width: 400, height: 400).Add<UISlideEventHandler>();
        var told = Direction.None;
        handler.EventHandler.Add(direction => told = direction);
        _stage.Game.Run();
        _stage.Touch(TouchPhase.Began, 0, 0);
        var last = Vector2.Zero;
        foreach (var step in way.Split(' '))
        {
            var parts = Array.ConvertAll(step.Split(','), float.Parse);
            last = new Vector2(parts[0], parts[1]);
            _stage.Touch(TouchPhase.Moved, last.X, last.Y);
        }
        _stage.Touch(TouchPhase.Ended, last.X, last.Y);
        Assert.Equal(expected, told);
    }

    [Fact]
    public void LockedButtonTurnsItsTextGrey()
    {
        var button = Stage.AddTarget("button", _stage.Root).Add<Button>();
        var text = Stage.Add("text", button.Node).Add<Text>();
        text.Color = Color.Black;
        text.Node.Add<ButtonTextGray>();
        button.Interactable = false;
        _stage.Game.Run(2);
        // The text's own black is remembered while it is grey and comes back on unlocking.
        Assert.Equal(new Color(.75f, .75f, .75f), text.Color);
        button.Interactable = true;
        _stage.Game.Run();
        Assert.Equal(Color.Black, text.Color);
    }

    [Fact]
    public void FieldIsEmptiedByItsButton()
    {
        var field = Stage.AddTarget("field", _stage.Root).Add<InputField>();
        var clear = Stage.AddTarget("clear", field.Node).Add<Button>();
        field.Node.Add<InputClearBtn>();
        var ended = new List<string>();
        field.OnEndEdit.Add(ended.Add);
        field.Text = "name";
        _stage.Game.Run();
        Assert.True(clear.Node.ActiveSelf);
        // Clearing also fires OnEndEdit, so listeners hear of the empty text. The button hides
        // itself again once the field is empty.
        clear.Press();
        _stage.Game.Run();
        Assert.False(clear.Node.ActiveSelf);
        Assert.Equal(("", ""), (field.Text, ended[^1]));
    }
}
