/*
 * Tests two ways of changing how graphics look: a component that turns them grey through a shared
 * material, and options that set several colours by one index. The grey test follows one node
 * through waking, a late child, switching off and on, and the loss of the component. The colour
 * test also covers reading colours from hexadecimal strings.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class LookTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void GreyComesAndGoesWithItsOwner()
    {
        var node = Stage.Add("card", _stage.Root);
        // Inactive until the fields are set, because the grey is applied when the node wakes.
        node.SetActive(false);
        var picture = Stage.Add("picture", node).Add<Image>();
        var friend = Stage.Add("friend", _stage.Root).Add<Image>();
        var gray = node.Add<GrayGraphics>();
        gray.mIsChild = true;
        gray.WillGrayGraphics = [friend, null];
        node.SetActive(true);
        Assert.True(picture.Material!.HasKeyword("UI_GRAY"));
        // The picture is found as a child and the friend through the list, and both share one
        // material object.
        Assert.Same(picture.Material, friend.Material);

        var late = Stage.Add("late", node).Add<Image>();
        Assert.Null(late.Material);
        // A child added later stays as it was until this call looks for graphics again.
        gray.DysFreshGray();
        Assert.Same(picture.Material, late.Material);
        gray.SetGray(false);
        Assert.Equal((null, null, null), (picture.Material, friend.Material, late.Material));
        gray.SetGray(true);
        // Destroying the component while grey is on must give the graphics back their old look.
        gray.DestroyNow();
        Assert.Equal((null, null, null), (picture.Material, friend.Material, late.Material));
    }

    [Fact]
    public void OptionsChangeColoursTogether()
    {
        var text = Stage.Add("text", _stage.Root).Add<Text>();
        var rim = text.Node.Add<Outline>();
        var other = Stage.Add("other", _stage.Root).Add<Image>();
        // Index 1 gives the text its second colour, blue. The other graphic has just one option
        // and stays white, and an option without a graphic is passed over.
        UIUtility.SetOption(1, new() { Graphic = text, Options = [Color.Red, Color.Blue] },
            new() { Graphic = other, Options = [Color.Red] }, new GraphicColorOption());
        UIUtility.SetOption(0, new GraphicEffectColorOption { Effect = rim, Options = [Color.Green] });
        Assert.Equal((Color.Blue, Color.White, Color.Green), (text.Color, other.Color, rim.EffectColor));
        // The digits are red, green, blue and then alpha: FF 80 00 80 is 255, 128, 0, 128. Six
        // digits leave alpha out.
        Assert.Equal(new ByteColor(255, 128, 0, 128), (ByteColor)UIUtility.StringToColor("FF800080"));
        Assert.Equal(new ByteColor(255, 128, 0), (ByteColor)UIUtility.StringToColor("FF8000"));
    }
}
