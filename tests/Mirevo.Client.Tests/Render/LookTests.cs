/*
 * Checks that several users can share the look of one renderer and one list of lightmaps. Values
 * given to a RendererMpbWrapper are collected and reach the renderer's block with Flush, where the
 * test reads them. Nodes that bring lightmaps append them to RenderSettings.Lightmaps when
 * switched on and shift the index of their renderers to match.
 */
namespace Mirevo.Client.Tests.Render;

[Collection(nameof(Game))]
public sealed class LookTests : IDisposable
{
    readonly GameContent _content = new();
    readonly PropertyBlock _seen = new();

    public void Dispose()
    {
        // The list is static and would stay for the tests that follow.
        RenderSettings.Lightmaps = [];
        _content.Dispose();
    }

    /// <summary>One part of the game tints a figure and another lets it glow; whoever is done takes only its own back.</summary>
    [Fact]
    public void SeveralChangeTheLookOfOneRenderer()
    {
        var renderer = new Node("figure").Add<MeshRenderer>();
        var look = RendererMpbWrapper.Get(renderer.Node);
        look.SetProperty("_Glow", .5f);
        look.SetProperty("_Tint", new Vector4(1, 2, 3, 4));
        Assert.Equal((0, default), Seen());
        look.Flush();
        Assert.Equal((.5f, new Vector4(1, 2, 3, 4)), Seen());

        // Get is called anew, yet the change comes through with the Flush of look, so both work on
        // the same state.
        RendererMpbWrapper.Get(renderer.Node).RemoveProperty("_Tint");
        look.SetProperty("_Glow", new Vector4(.7f));
        look.Flush();
        Assert.Equal((.7f, default), Seen());

        look.RemoveProperty("_Glow");
        look.Flush();
        renderer.GetBlock(_seen);
        Assert.True(_seen.IsEmpty);

        (float, Vector4) Seen()
        {
            renderer.GetBlock(_seen);
            return (_seen.GetFloat("_Glow"), _seen.GetVector("_Tint"));
        }
    }

    /// <summary>Each finds its own pictures, also when a scene has replaced those that were there.</summary>
    [Fact]
    public void WhatIsAddedToASceneBringsItsLight()
    {
        // The first starts at 0, so its own 1 stays 1; the second comes after those two pictures,
        // 2 + 1 = 3.
        Assert.Equal((1, 3), (Add(pictures: 2, own: 1), Add(pictures: 3, own: 1)));
        Assert.Equal(5, RenderSettings.Lightmaps.Length);

        var scene = new Node("scene").Add<SceneSettingRecorder>();
        scene.Configs = [new SceneSettingConfig { LightMapInfos = [new LightMapInfo()] }];
        scene.Apply(0);
        // The scene has put a single picture in place of the five, so 1 + 0 = 1.
        Assert.Equal(1, Add(pictures: 1, own: 0));

        static int Add(int pictures, int own)
        {
            var node = new Node("house");
            node.SetActive(false);
            var (light, house) = (node.Add<TemplateLightmapData>(), node.Add<MeshRenderer>());
            light.LightMapInfos = [.. Enumerable.Range(0, pictures).Select(_ => new LightMapInfo())];
            light.LightmapRenderInfos = [new LightmapRendererInfo { Renderer = house, MapIndex = own }];
            node.SetActive(true);
            return house.LightmapIndex;
        }
    }
}
