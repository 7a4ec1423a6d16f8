/*
 * Checks three ways in which components choose the sort order of renderers: as an offset from a
 * canvas above, by shared material, and by height. Each test builds nodes, lets the components act
 * on activation, in a frame or on Refresh, and reads the order back.
 */
namespace Mirevo.Client.Tests.Render;

[Collection(nameof(Game))]
public sealed class DepthTests : IDisposable
{
    readonly GameContent _content = new();

    public void Dispose() => _content.Dispose();

    /// <summary>Also what is put there in the same frame, and what is hidden for now.</summary>
    [Fact]
    public void AnEffectInAWindowLiesRightAboveIt()
    {
        var window = new RectNode("window");
        var canvas = window.Add<Canvas>();
        (canvas.SortLayer, canvas.SortOrder) = ("UI", 40);
        var place = new Node("place", window);
        place.SetActive(false);
        var depth = place.Add<RenderDepthOffset>();
        (depth.RootLayerName, depth.IsAutoFindCanvas, depth.SortingOrderOffset) = ("", true, 1);
        place.SetActive(true);
        var effect = new Node("effect", place).Add<MeshRenderer>();
        effect.Node.SetActive(false);
        _content.Game.Run(2);
        // 40 of the canvas plus the offset of 1, though the effect came after the place was
        // switched on and is itself inactive.
        Assert.Equal(("UI", 41), (effect.SortLayer, effect.SortOrder));

        canvas.SortOrder = 70;
        depth.Refresh();
        Assert.Equal(71, effect.SortOrder);
        depth.IsUI = true;
        depth.Refresh();
        // As UI, the place has a canvas of its own that overrides sorting, again with 70 + 1.
        Assert.Equal((true, 71), (place.Get<Canvas>()!.OverrideSorting, place.Get<Canvas>()!.SortOrder));
    }

    [Fact]
    public void RenderersWithOneMaterialAreDrawnTogether()
    {
        var (one, other) = (new Material(ShaderLab.Find("Sprites/Default")!), new Material(ShaderLab.Find("Sprites/Default")!));
        // Two materials of one shader still count as two: with a base of 2 the first gets 2001,
        // the next 2002, and the first has 2001 again when it comes back.
        Assert.Equal([2001, 2002, 2001], [.. new[] { one, other, one }.Select(material => Add(material, 0))]);
        // The back layer numbers its materials by itself: the one that was 2002 in front is 2001
        // here.
        Assert.Equal([2001, 2002], [.. new[] { other, one }.Select(material => Add(material, -1))]); // behind everything else

        static int Add(Material material, int order)
        {
            var node = new Node("thing");
            node.SetActive(false);
            var renderer = node.Add<MeshRenderer>();
            (renderer.SharedMaterial, renderer.SortOrder) = (material, order);
            node.Add<RenderBatchOrder>().BaseOrder = 2;
            node.SetActive(true);
            Assert.Equal(order < 0 ? "BatchBack" : "BatchFront", renderer.SortLayer);
            return renderer.SortOrder;
        }
    }

    [Fact]
    public void WhatStandsLowerIsDrawnOverTheRest()
    {
        Renderer[] things = [Stand(0), Stand(1), Stand(2)];
        _content.Game.Run();
        Assert.Equal([2, 1, 0], things.Select(thing => thing.SortOrder));
        things[0].Node.Position = new(0, 3, 0);
        things[2].Node.SetActive(false);
        _content.Game.Run();
        // The heights are now 3 and 1, so the lower thing gets 1 and the other 0; the hidden one
        // takes no number.
        Assert.Equal([0, 1], things.Take(2).Select(thing => thing.SortOrder));

        static Renderer Stand(float height)
        {
            var renderer = new Node("thing") { Position = new(0, height, 0) }.Add<MeshRenderer>();
            renderer.Node.Add<RenderLayerSortor>();
            return renderer;
        }
    }
}
