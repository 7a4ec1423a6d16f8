/*
 * Tests components that fit text and its surroundings to one another: a box growing with its text,
 * letters shrinking to a height, a bubble following its text, and dots that are added in turn.
 * Some results are there at once and others need a frame, so the places where Game.Run is called
 * are part of what is tested.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class FittingTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void TextGrowsUpToItsBox()
    {
        var text = Stage.Add("text", _stage.Root, width: 10, height: 10).Add<Text>();
        (text.Content, text.FontSize) = ("abc", 20);
        var size = text.Node.Add<SizeFitter>();
        (size.Width, size.Height) = (Fit.Preferred, Fit.Preferred);
        // Added after the SizeFitter and the content are set up, because the next line expects the
        // result without a frame in between.
        var fitter = text.Node.Add<TextSizeFitter>();
        Assert.Equal((text.PreferredWidth, false), (text.RectNode.Size.X, text.BestFit));
        text.Content = "a text of more than a hundred units that needs three lines in its box";
        fitter.Refresh();
        _stage.Game.Run();
        // The long text stops at 100 by 50, and from there on BestFit makes the letters smaller.
        // The 10 by 10 given at the start is no limit.
        Assert.Equal((new Vector2(100, 50), true), (text.RectNode.Size, text.BestFit));
        text.Content = "abc";
        fitter.Refresh();
        // Short text takes the box back to its preferred width, this time without a frame.
        Assert.Equal(text.PreferredWidth, text.RectNode.Size.X);
    }

    [Theory]
    [InlineData(30, 20)]
    [InlineData(2, 14)]
    public void LettersShrinkToTheHeightOnce(float height, int fontSize)
    {
        var text = Stage.Add("text", _stage.Root, width: 200, height: height).Add<Text>();
        (text.Content, text.FontSize) = ("one line", 20);
        text.Node.Add<ChangeFontSize>();
        _stage.Game.Run();
        // At height 30 the line fits and size 20 stays. Height 2 is too low even for 14, yet the
        // shrinking ends there.
        Assert.Equal(fontSize, text.FontSize);
    }

    [Fact]
    public void BubbleFollowsItsText()
    {
        var bubble = Stage.Add("bubble", _stage.Root);
        var updater = Stage.Add("text", _stage.Root).Add<MessageBubbleSizeUpdater>();
        // The field is looked up by its name, so renaming _container in the component breaks this
        // test when it runs.
        AuthoredFields.Of(typeof(MessageBubbleSizeUpdater)).ToArray().Single(field => field.Name == "_container").SetValue(updater, bubble);
        var told = Vector2.Zero;
        updater.OnSizeChanged.Add(size => told = size);
        updater.RectNode.SetSize(new Vector2(200, 40));
        // The bubble is 40 wider and 20 higher than the text: 200 by 40 gives 240 by 60. Listeners
        // are told the bubble's size, not the text's.
        Assert.Equal((new Vector2(240, 60), new Vector2(240, 60)), (bubble.Size, told));
    }

    [Fact]
    public void DotsComeAndGo()
    {
        var text = Stage.Add("text", _stage.Root).Add<Text>();
        text.Content = "Loading.";
        text.Node.Add<TextEndRepeatAnim>();
        var seen = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            _stage.Game.Run(6, .1f); // a little more than a step takes
            seen.Add(text.Content);
        }
        // Starts with one dot, grows to three and then falls back to one, never to none.
        Assert.Equal(["Loading..", "Loading...", "Loading.", "Loading.."], seen);
    }
}
