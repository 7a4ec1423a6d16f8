namespace Mirevo.Engine;

/// <summary>Draws a figure: a mesh whose rigid parts hang on bones, which are nodes.</summary>
public sealed class SkinRenderer : Renderer
{
    /// <summary>How far behind a figure of scale 1 its outline is drawn.</summary>
    const float OutlineDepth = .07f;

    /// <summary>Room around the resting figure for arms, weapons and jumps.</summary>
    const float Reach = .6f;

    static readonly Color _ink = Palette.Of("ink");

    [Authored] Mesh? _sharedMesh;
    [Authored] Node[] _bones = [];
    [Authored] Node? _rootBone;

    Vector4 _overlay;
    int _laidIn;
    Jolt _jolt;
    readonly Vector4[] _rows = new Vector4[3 * BoneRows.MostBones];

    public Mesh? SharedMesh { get => _sharedMesh; set => _sharedMesh = value; }

    /// <summary>In the order of the mesh's bone numbers.</summary>
    public Node[] Bones
    {
        get => _bones;
        set => _bones = value.Length <= BoneRows.MostBones ? value
            : throw new ArgumentException($"{Name} has {value.Length} bones, figures may have {BoneRows.MostBones}.");
    }

    public Node? RootBone { get => _rootBone; set => _rootBone = value; }

    /// <summary>Colour of the line around it, such as that of its side; null is ink.</summary>
    public Color? OutlineColor { get; set; }

    /// <summary>Where it stood when it was last drawn.</summary>
    internal Vector3 DrawnAt { get; private set; }

    /// <summary>What a jolt does to every bone just now.</summary>
    internal Matrix4x4 Sway => _jolt.IsOver ? Matrix4x4.Identity : _jolt.Sway(Node.Position);

    public override Bounds Bounds => BoundsWith(Reach);

    /// <summary>Of the figure when it doesn't move.</summary>
    public Bounds RestBounds => BoundsWith(0);

    public override bool IsFigure => !IsScenery && Queue < Shader.SeeThrough;

    private protected override int PartsVersion
    {
        get
        {
            var version = 0;
            foreach (var bone in _bones)
                version = HashCode.Combine(version, bone.Version);
            return version;
        }
    }

    /// <summary>Gives way for a moment and swings back. Only the picture does: what hangs on the bones stays calm.</summary>
    /// <param name="push">Where to and how far, in the world.</param>
    /// <param name="squash">Share of its height that it loses; below 0 it grows.</param>
    /// <param name="flash">How white it gets, from 0 to 1.</param>
    public void Jolt(Vector3 push, float squash, float flash, float seconds) => _jolt = new Jolt(push, squash, flash, seconds);

    /// <summary>Colours the whole figure in the next picture; of several the strongest counts.</summary>
    internal void LayOver(Vector4 color)
    {
        if (_laidIn != Time.Frame)
            _overlay = default;
        _laidIn = Time.Frame;
        if (color.W > _overlay.W)
            _overlay = color;
    }

    public override bool IsSeenBy(DrawView view) => _sharedMesh is { IsDestroyed: false } && base.IsSeenBy(view);

    public override void Draw(DrawView view)
    {
        if (_sharedMesh is not { IsDestroyed: false } mesh || SharedMaterial is not { IsDestroyed: false } material)
            return;
        var form = mesh.FormFor(IsFigure && CastsShadows ? view.DetailOf(mesh.Bounds.Transformed(Node.Matrix)) : Quality.Detail);
        var (isMirrored, hasOwnLight) = (Node.Matrix.GetDeterminant() < 0, form.HasOutwards && !IsScenery);
        var program = view.Use(view.Replacement ?? material, Block, hasOwnLight, isMirrored);
        program.Set("bones", Pose(mesh));
        if (view.Replacement == null)
            Light(view, program, hasOwnLight ? material : null);
        form.Draw();
        if (view.Replacement != null || !IsFigure || !CastsShadows)
            return; // lanterns in the wind and the like
        DrawnAt = Node.Position;
        if (view.Lighting.SunMap == null)
            GroundShadows.Add(this, view);
        if (hasOwnLight)
            DrawOutline(view, program, form, isMirrored);
    }

    /// <param name="material">Null for the light of scenery.</param>
    void Light(DrawView view, GpuProgram program, Material? material)
    {
        var flash = _jolt.IsOver ? default : _jolt.Cover;
        if (_laidIn == Time.Frame && _overlay.W > flash.W)
            flash = _overlay;
        if (material != null)
        {
            FigureLight.Tell(program, view.Lighting, view.DistanceTo(Node.Position), flash, material, Block);
            return;
        }
        program.Set("rim", IsScenery ? view.Lighting.SceneryRim : view.Lighting.Rim);
        program.Set("overlay", flash);
    }

    /// <summary>The inside of a slightly larger figure.</summary>
    void DrawOutline(DrawView view, GpuProgram program, Mesh form, bool isMirrored)
    {
        Gpu.Set(isMirrored ? DrawState.Hull.Mirrored : DrawState.Hull);
        var color = OutlineColor ?? _ink;
        program.Set("ink", new Vector3(color.R, color.G, color.B));
        program.Set("hull", view.OutlineWidth(Bounds));
        program.Set("hullDepth", OutlineDepth * Node.Scale.Y);
        form.Draw(form.OutlinedIndices);
        program.Set("hull", 0f);
    }

    /// <summary>Where the bones are now, as the programs take it.</summary>
    ReadOnlySpan<Vector4> Pose(Mesh mesh)
    {
        var count = Math.Min(_bones.Length, mesh.BindPoses.Length);
        var (sway, isCalm) = (Sway, _jolt.IsOver);
        for (var i = 0; i < count; i++)
        {
            var matrix = mesh.BindPoses[i] * _bones[i].Matrix;
            BoneRows.Write(isCalm ? matrix : matrix * sway, _rows.AsSpan(3 * i));
        }
        return _rows.AsSpan(0, 3 * count);
    }

    Bounds BoundsWith(float reach) => _sharedMesh is { IsDestroyed: false, Bounds: var rest }
        ? new Bounds(rest.Center, rest.Size + new Vector3(2 * reach)).Transformed((_rootBone ?? Node).Matrix)
        : new Bounds(Node.Position, default);
}
