namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class TextEffectTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>Left edges of the letters of a text.</summary>
    float[] Places(string content, Align align, float spacing)
    {
        var text = Stage.Add("text", _stage.Root, width: 400).Add<SdfText>();
        (text.Content, text.Align) = (content, align);
        text.Node.Add<TextSpacing>().Spacing = spacing;
        text.ForceUpdate();
        var (places, colors) = (new List<System.Numerics.Vector3>(), new List<Color>());
        text.ReadMesh(places, colors);
        return [.. places.Where((_, i) => i % 4 == 0).Select(place => place.X)];
    }

    [Theory]
    [InlineData("abcd\nx", Align.Center, "-3 -1 1 3 0")]
    [InlineData("abcde\nx", Align.Center, "-4 -2 0 2 4 0")]
    [InlineData("abcd", Align.Center, "-4 -2 0 2")]
    [InlineData("ab<b>cd</b>\nx", Align.Left, "0 2 4 6 0")]
    [InlineData("abc\nx", Align.Right, "-4 -2 0 0")]
    public void LettersMoveApartFromTheirAlignedSide(string content, Align align, string ways)
    {
        var (before, after) = (Places(content, align, 0), Places(content, align, 2));
        Assert.Equal(ways.Split(' ').Select(float.Parse), after.Zip(before, (a, b) => MathF.Round(a - b, 2)));
    }

    [Fact]
    public void ReflectionFadesAwayFromItsText()
    {
        var text = Stage.Add("text", _stage.Root).Add<SdfText>();
        text.Content = "H";
        var mirror = text.Node.Add<TextMirror>();
        mirror.distance = 3;
        text.ForceUpdate();
        var (places, colors) = (new List<System.Numerics.Vector3>(), new List<Color>());
        text.ReadMesh(places, colors);
        Assert.Equal(8, places.Count);
        var (top, bottom) = (places[0].Y, places[2].Y);
        Assert.Equal(bottom - 3, places[6].Y, .01);
        Assert.Equal(2 * bottom - top - 3, places[4].Y, .01);
        Assert.Equal((0f, 75 / 255f), (colors[4].A, colors[6].A));
    }

    [Fact]
    public void CurveMakesLettersLargerAroundTheirMiddle()
    {
        var text = Stage.Add("text", _stage.Root).Add<SdfText>();
        text.Content = "HH";
        text.ForceUpdate();
        var before = text.Bounds;
        var change = text.Node.Add<UITextTransform>();
        text.ForceUpdate();
        Assert.Equal(before, text.Bounds);
        change.ScaleCurve = Curve.Linear(0, 2, 1, 2);
        text.ForceUpdate();
        Assert.Equal(before.Height * 2, text.Bounds.Height, .01);
        Assert.Equal(before.Center.X, text.Bounds.Center.X, .01);
    }

    [Fact]
    public void TextInTheSceneIsColouredFromLeftToRight()
    {
        var text = new Node("text").Add<SdfText3D>();
        text.Content = "abc";
        var gradient = text.Node.Add<SdfTextHorizontalGradient>();
        (gradient.ColorFrom, gradient.ColorTo) = (Color.Black, Color.Red);
        gradient.ForceRefresh();
        var (places, colors) = (new List<System.Numerics.Vector3>(), new List<Color>());
        text.ReadMesh(places, colors);
        Assert.Equal((Color.Black, Color.Red), (colors[0], colors[^3]));
        text.Content = "";
        text.ForceUpdate();
    }

    [Fact]
    public void LightIsSwitchedOnAndOff()
    {
        var image = Stage.Add("image", _stage.Root).Add<Image>();
        image.SetTextFlowLightColor(Color.Red);
        var material = image.Material!;
        Assert.Equal((Color.Red, 50f), (material.GetColor("_Color"), material.GetFloat("_LightWidth")));
        image.DisableFlowLight();
        Assert.Null(image.Material);
        image.SetTextFlowLightColor(Color.Red);
        Assert.Same(material, image.Material);
        image.Node.DestroyNow();
        Assert.True(material.IsDestroyed);
    }
}
