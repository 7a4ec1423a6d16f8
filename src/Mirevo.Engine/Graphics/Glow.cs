namespace Mirevo.Engine;

/// <summary>A soft disc of light that faces the camera, such as a lamp, or lies on the ground.</summary>
public sealed class Glow : Renderer
{
    static readonly PropertyId _color = "_Color";
    static readonly PropertyBlock _block = new();
    static Material? _shared;

    [Authored] Color _shade = Color.White;
    [Authored] float _radius = 1;
    [Authored] bool _isFlat;

    /// <summary>Its alpha is the strength.</summary>
    public Color Color { get => _shade; set => _shade = value; }

    public float Radius { get => _radius; set => _radius = value; }

    public bool IsFlat { get => _isFlat; set => _isFlat = value; }

    public override Bounds Bounds => new(Node.Position, new Vector3(2 * _radius * Node.Scale.X));

    public override int Queue => Shader.Blended;

    public override void Draw(DrawView view)
    {
        _shared ??= new Material(ShaderList.Light) { Texture = SoftDisc.Texture };
        _block.Set(_color, _shade);
        var size = _radius * Node.Scale.X;
        var (right, up) = _isFlat ? (Vector3.UnitX * size, Vector3.UnitZ * size) : (view.Right * size, view.Up * size);
        var toWorld = new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            up.X, up.Y, up.Z, 0,
            0, 0, 1, 0,
            Node.Position.X, Node.Position.Y, Node.Position.Z, 1);
        FullQuad.Draw(view.Use(_shared, _block), toWorld);
    }
}
