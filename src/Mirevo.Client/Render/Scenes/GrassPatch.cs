/*
 * Builds one upright blade per vertex of the ground mesh, as a single mesh that is shown by this
 * node's own filter and renderer. HookWake runs both builders, so the ground, sizes, wind and
 * textures must be set before the node wakes; Meadow keeps the node inactive until then.
 * Subclasses choose through Rows how finely a blade is divided.
 */
namespace Mirevo.Client.Render;

/// <summary>Lets a blade of grass grow on every corner of a mesh. The node has to stand where the world begins.</summary>
public abstract class GrassPatch : Component
{
    static readonly PropertyId _mainTexture = "_MainTex", _alphaTexture = "_AlphaTex", _height = "_Height",
        _width = "_Width", _wind = "_Wind";

    /// <summary>The ground, and what the grass takes its colours from.</summary>
    public MeshFilter OriginMeshFilter;

    /// <inheritdoc cref="OriginMeshFilter"/>
    public MeshRenderer OriginMeshRenderer;

    [Optional] public Texture? GrassMap, GrassAlphaMap;
    public float Height, Width;

    /// <summary>Direction and strength; W is how often it blows.</summary>
    public Vector4 Wind;

    Mesh? _mesh;
    Material? _material;

    /// <summary>Pieces that a blade bends between.</summary>
    protected abstract int Rows { get; }

    public void BuildMesh()
    {
        var ground = OriginMeshFilter.SharedMesh?.Positions ?? [];
        // Each row has two vertices and there is one more row than pieces, so 3 Rows make 8
        // vertices a blade.
        var (blade, toWorld) = (2 * (Rows + 1), OriginMeshFilter.Node.Matrix);
        var (positions, uv, sway, triangles) =
            (new Vector3[blade * ground.Length], new Vector2[blade * ground.Length], new Vector2[blade * ground.Length], new List<int>());
        for (var i = 0; i < ground.Length; i++)
        {
            var foot = Vector3.Transform(ground[i], toWorld);
            for (var row = 0; row <= Rows; row++)
            {
                // For blade 2 and row 1 of 3, at is 8 * 2 + 2 = 18 and share is 1/3. Rows must be
                // at least 1, as share divides by it.
                var (at, share) = (blade * i + 2 * row, (float)row / Rows);
                var (middle, half) = (foot + Vector3.UnitY * (Height * share), Vector3.UnitX * (Width / 2));
                (positions[at], positions[at + 1]) = (middle + half, middle - half);
                (uv[at], uv[at + 1]) = (new Vector2(0, share), new Vector2(1, share));
                // Grows from 0 at the foot to .9 at the tip.
                sway[at] = sway[at + 1] = new Vector2(.9f * share, 0);
                // The top row starts no piece, since at + 2 and at + 3 would lie beyond this
                // blade.
                if (row < Rows)
                    triangles.AddRange([at, at + 1, at + 2, at + 2, at + 1, at + 3]);
            }
        }
        _mesh = new Mesh { Name = Name, Positions = positions, Uv = uv, Uv1 = sway, Triangles = [.. triangles] };
        Node.GetOrAdd<MeshFilter>().SharedMesh = _mesh;
    }

    public void BuildMaterial()
    {
        // Works on a new material, so the values set below don't change the ground's own.
        _material = OriginMeshRenderer.SharedMaterial is { } ground ? new Material(ground) : new Material(ShaderLab.Find("Scene/Grass")!);
        _material.Set(_mainTexture, GrassMap);
        _material.Set(_alphaTexture, GrassAlphaMap);
        _material.Set(_height, Height);
        _material.Set(_width, Width);
        _material.Set(_wind, Wind);
        Node.GetOrAdd<MeshRenderer>().SharedMaterial = _material;
    }

    protected override void HookWake()
    {
        BuildMesh();
        BuildMaterial();
    }

    protected override void HookFreed()
    {
        _mesh.DestroyNow();
        _material.DestroyNow();
    }
}
