namespace Mirevo.Engine;

/// <summary>Draws the mesh of its node's <see cref="MeshFilter"/>.</summary>
public sealed class MeshRenderer : Renderer
{
    MeshFilter? _filter;

    public override Bounds Bounds => Mesh?.Bounds.Transformed(Node.Matrix) ?? new Bounds(Node.Position, default);

    Mesh? Mesh => (_filter ??= Get<MeshFilter>())?.SharedMesh is { IsDestroyed: false } mesh ? mesh : null;

    public override bool IsSeenBy(DrawView view) => Mesh is not null && base.IsSeenBy(view);

    public override void Draw(DrawView view)
    {
        if (Mesh is not { } mesh)
            return;
        var lightmap = LightmapIndex >= 0 && LightmapIndex < RenderSettings.Lightmaps.Length
            ? RenderSettings.Lightmaps[LightmapIndex] : null;
        Span<Vector4> rows = stackalloc Vector4[3];
        BoneRows.Write(Node.Matrix, rows);
        foreach (var material in SharedMaterials)
        {
            if (material is not { IsDestroyed: false })
                continue;
            var program = view.Use(view.Replacement ?? material, Block);
            program.Set("bones", rows);
            program.Set("overlay", Vector4.Zero);
            program.Set("rim", IsScenery ? view.Lighting.SceneryRim : view.Lighting.Rim);
            if (lightmap is { IsDestroyed: false })
                Shade(program, lightmap);
            mesh.FormFor(Quality.Detail).Draw();
            program.Set("hasShade", 0f); // others use the program too
        }
    }

    void Shade(GpuProgram program, Texture lightmap)
    {
        program.Set("hasShade", 1f);
        program.Set("shade", lightmap, 14);
        program.Set("shadePlace", LightmapTransform);
    }
}
