namespace Mirevo.Engine;

/// <summary>Draws a figure: a mesh whose rigid parts hang on bones, which are nodes. One draw call.</summary>
public sealed class SkinRenderer : Renderer
{
    /// <summary>Edges that turn this far away get dark.</summary>
    const float DarkEdge = .30f;

    /// <summary>How far behind a figure of scale 1 its outline is drawn.</summary>
    const float OutlineDepth = .07f;

    /// <summary>Room around the resting figure for arms, weapons and jumps.</summary>
    const float Reach = .6f;

    [Authored] Mesh? sharedMesh;
    [Authored] Node[] bones = [];
    [Authored] Node? rootBone;

    Vector4 overlay;
    int laidIn;
    readonly Vector4[] rows = new Vector4[3 * BoneRows.MostBones];

    public Mesh? SharedMesh { get => sharedMesh; set => sharedMesh = value; }

    /// <summary>In the order of the mesh's bone numbers.</summary>
    public Node[] Bones
    {
        get => bones;
        set => bones = value.Length <= BoneRows.MostBones ? value
            : throw new ArgumentException($"{Name} has {value.Length} bones, figures may have {BoneRows.MostBones}.");
    }

    public Node? RootBone { get => rootBone; set => rootBone = value; }

    public override Bounds Bounds
    {
        get
        {
            if (sharedMesh is not { IsDestroyed: false } mesh) return new Bounds(Node.Position, default);
            var rest = mesh.Bounds;
            return new Bounds(rest.Center, rest.Size + new Vector3(2 * Reach)).Transformed((rootBone ?? Node).Matrix);
        }
    }

    /// <summary>Colours the whole figure in the next picture; of several the strongest counts.</summary>
    internal void LayOver(Vector4 color)
    {
        if (laidIn != Time.Frame) overlay = default;
        laidIn = Time.Frame;
        if (color.W > overlay.W) overlay = color;
    }

    public override bool IsSeenBy(DrawView view) => sharedMesh is { IsDestroyed: false } && base.IsSeenBy(view);

    public override void Draw(DrawView view)
    {
        if (sharedMesh is not { IsDestroyed: false } mesh || SharedMaterial is not { IsDestroyed: false } material) return;
        var form = mesh.FormFor(Quality.Detail);
        var isMirrored = Node.Matrix.GetDeterminant() < 0;
        var program = view.Use(view.Replacement ?? material, Block, carved: Gpu.IsSoftware && form.HasFacets, isMirrored);
        program.Set("bones", Pose(mesh));
        if (view.Replacement != null)
        {
            form.Draw();
            return;
        }
        program.Set("rim", view.Lighting.Rim);
        program.Set("overlay", laidIn == Time.Frame ? overlay : default);
        program.Set("edge", Quality.HasOutlines ? 0 : DarkEdge);
        form.Draw();
        if (CastsShadows && view.Lighting.SunMap == null) GroundShadows.Add(this, view);
        if (Quality.HasOutlines && !material.Shader.State.Blend) DrawOutline(view, program, form, isMirrored);
    }

    /// <summary>The inside of a slightly larger figure.</summary>
    void DrawOutline(DrawView view, GpuProgram program, Mesh form, bool isMirrored)
    {
        Gpu.Set(isMirrored ? DrawState.Hull.Mirrored : DrawState.Hull);
        program.Set("hull", view.OutlineWidth(Bounds));
        program.Set("hullDepth", OutlineDepth * Node.Scale.Y);
        form.Draw(form.OutlinedIndices);
        program.Set("hull", 0f);
    }

    /// <summary>Where the bones are now, as the programs take it.</summary>
    ReadOnlySpan<Vector4> Pose(Mesh mesh)
    {
        var count = Math.Min(bones.Length, mesh.BindPoses.Length);
        for (var i = 0; i < count; i++) BoneRows.Write(mesh.BindPoses[i] * bones[i].Matrix, rows.AsSpan(3 * i));
        return rows.AsSpan(0, 3 * count);
    }
}
