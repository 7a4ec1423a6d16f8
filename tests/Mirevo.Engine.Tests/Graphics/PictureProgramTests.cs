namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class PictureProgramTests
{
    [Theory]
    [InlineData("", .2f, 200, 100, 50)]
    [InlineData("_USESATURATE", 0, 124, 124, 124)]
    [InlineData("_USEEXPOSURE", 0, 100, 50, 25)] // one step darker
    public void CombineChangesColorsByKeyword(string keyword, float saturation, int red, int green, int blue) => Display.Run(() =>
    {
        var material = new Material(Shader.Find("PostProcessing/Combine")!);
        if (keyword != "")
            material.SetKeyword(keyword, true);
        material.Set("_Saturation", saturation);
        material.Set("_EV", -1f);
        var seen = Draw(material, new ByteColor(200, 100, 50), 0)[4, 4];
        Assert.InRange(Math.Abs(seen.R - red) + Math.Abs(seen.G - green) + Math.Abs(seen.B - blue), 0, 4);
    });

    [Fact]
    public void EveryStepKeepsAPlainPicture() => Display.Run(() =>
    {
        var material = new Material(Shader.Find("PostProcessing/Combine")!);
        for (var pass = 0; pass <= 5; pass++)
        {
            material.Set("_Filter", new Vector4(0, 0, 0, 0));
            var seen = Draw(material, new ByteColor(200, 100, 50), pass)[4, 4];
            Assert.InRange(Math.Abs(seen.R - 200) + Math.Abs(seen.G - 100) + Math.Abs(seen.B - 50), 0, 6);
        }
    });

    [Fact]
    public void APictureCanBeDrawnIntoItself() => Display.Run(() =>
    {
        var target = new Target(8, 8);
        Target.Use(target);
        Target.Clear(new Color(1, .5f, 0));
        Blit.Draw(target, target, new Material(Shader.Find("Sprites/Default")!) { Color = new Color(.5f, 1, 1) });
        Assert.Equal((128, 128, 0), (target.Read()[3, 3].R, target.Read()[3, 3].G, target.Read()[3, 3].B));
    });

    static Picture Draw(Material material, ByteColor color, int pass)
    {
        var picture = new Texture(new Picture(8, 8, [.. Enumerable.Repeat(color, 64)]));
        var target = new Target(8, 8);
        Target.Use(target);
        Target.Clear(Color.Black);
        Blit.Draw(picture, target, material, pass);
        return target.Read();
    }
}
