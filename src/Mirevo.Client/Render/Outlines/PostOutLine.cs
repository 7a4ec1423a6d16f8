/*
 * Draws the layer's objects with one material into a rented target as large as the picture, then
 * hands both to a second material that writes the destination. HookWake has to make the two
 * materials before Render uses them.
 */
namespace Mirevo.Client.Render;

/// <summary>Draws a thin line around everything on the layer "OutLine".</summary>
public class PostOutLine : Component, IImageEffect
{
    static readonly PropertyId _scene = "_SceneTex";
    static readonly int _outlined = Layers.Mask("OutLine");

    [Optional] public Shader? Post_Outline, DrawSimple;

    Material? _postMat, _silhouette;

    public void Render(Target source, Target? destination)
    {
        var silhouettes = Target.Rent(source.Width, source.Height);
        Get<Camera>()!.Draw(silhouettes, _outlined, _silhouette!);
        // The blit already takes the silhouettes as its source, so the picture goes in as a
        // further texture.
        _postMat!.Set(_scene, source);
        Blit.Draw(silhouettes, destination, _postMat);
        Target.Return(silhouettes);
    }

    protected override void HookWake()
    {
        _postMat = new Material(Post_Outline ?? ShaderLab.Find("OutLine/PostOutline")!);
        _silhouette = new Material(DrawSimple ?? ShaderLab.Find("OutLine/OutLinePrePass")!);
    }

    protected override void HookFreed()
    {
        _postMat.DestroyNow();
        _silhouette.DestroyNow();
    }
}
