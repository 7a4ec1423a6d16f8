namespace Mirevo.Client.UI;

/// <summary>Shows a random cell of a sprite sheet, for variety in things like grass.</summary>
public class TextureSheetQuad : Component
{
    static readonly Vector3[] _vec4 = [new(-.5f, -.5f, 0), new(.5f, -.5f, 0), new(-.5f, .5f, 0), new(.5f, .5f, 0)];
    static readonly int[] _triangles6 = [0, 1, 2, 2, 1, 3];

    /// <summary>Columns and rows. The material scales the texture to one cell.</summary>
    public int TileX = 1, TileY = 1;

    Mesh? _mesh;

    public void Rebuild()
    {
        var cell = Rand.Shared.Range(0, TileX * TileY);
        var corner = new Vector2(cell % TileX, cell / TileX);
        _mesh ??= new Mesh();
        _mesh.Positions = _vec4;
        _mesh.Uv = [corner, corner + Vector2.UnitX, corner + Vector2.UnitY, corner + Vector2.One];
        _mesh.Triangles = _triangles6;
        _mesh.DropCopy();
        if (Get<MeshFilter>() is { } filter)
            filter.SharedMesh = _mesh;
    }

    protected override void HookWake() => Rebuild();

    protected override void HookDestroy() => _mesh.DestroyNow();
}
