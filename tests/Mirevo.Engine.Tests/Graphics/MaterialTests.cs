namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class MaterialTests
{
    static readonly Shader _figure = Shader.Find("Character/Character_Fresnel_emission")!, _plain = Shader.Find("Unlit/Texture")!;

    [Fact]
    public void ARenderersOwnMaterialLeavesTheSharedOneAlone()
    {
        using var game = new Game();
        var shared = new Material(_figure);
        var (first, second) = (new Node("a").Add<SkinRenderer>(), new Node("b").Add<SkinRenderer>());
        first.SharedMaterial = second.SharedMaterial = shared;

        var own = first.Material!;
        own.Set("_GrayScale", 1f);
        own.Shader = _plain;
        own.Shader = _figure;

        Assert.Same(own, first.SharedMaterial);
        Assert.Equal(1, own.GetFloat("_GrayScale")); // changing the program keeps all values
        Assert.Same(shared, second.SharedMaterial);
        Assert.Equal(0, shared.GetFloat("_GrayScale"));
    }

    [Fact]
    public void BlocksAreCopiedBothWays()
    {
        using var game = new Game();
        var renderer = new Node("a").Add<SkinRenderer>();
        var block = new PropertyBlock();
        block.Set("_GrayScale", 1f);
        block.Set("_MainColor", Color.Red);
        renderer.SetBlock(block);
        block.Clear();
        renderer.GetBlock(block);
        block.Set("_GrayScale", .5f);
        renderer.SetBlock(block);

        var seen = new PropertyBlock();
        renderer.GetBlock(seen);
        Assert.Equal((.5f, Color.Red), (seen.GetFloat("_GrayScale"), seen.GetColor("_MainColor")));
    }

    [Fact]
    public void AMaterialKnowsWhatItsProgramReads()
    {
        var material = new Material(_figure);
        material.Set("_AlphaTex_ST", Vector4.One);

        Assert.True(material.Has("_MainColor"));
        Assert.False(material.Has("_AlphaTex_ST")); // figures are told from flipbooks by it
        Assert.Equal(Color.White, material.GetColor("_MainColor")); // what the program begins with
        Assert.Equal(1, new Material(Shader.Find("Character/Character_Lock")!).GetFloat("_GrayScale"));
        Assert.Null(Shader.Find("Character/Nobody"));
    }
}
