namespace Mirevo.Engine;

/// <summary>A soft disc of light that faces the camera, such as a lamp, or lies on the ground.</summary>
public sealed class Glow : Renderer
{
    static readonly PropertyId color = "_Color";
    static readonly PropertyBlock block = new();
    static Material? shared;

    [Authored] Color shade = Color.White;
    [Authored] float radius = 1;
    [Authored] bool isFlat;

    /// <summary>Its alpha is the strength.</summary>
    public Color Color { get => shade; set => shade = value; }

    public float Radius { get => radius; set => radius = value; }

    public bool IsFlat { get => isFlat; set => isFlat = value; }

    public override Bounds Bounds => new(Node.Position, new Vector3(2 * radius * Node.Scale.X));

    public override int Queue => Shader.Blended;

    public override void Draw(DrawView view)
    {
        shared ??= new Material(ShaderList.Light) { Texture = SoftDisc.Texture };
        block.Set(color, shade);
        var size = radius * Node.Scale.X;
        var (right, up) = isFlat ? (Vector3.UnitX * size, Vector3.UnitZ * size) : (view.Right * size, view.Up * size);
        var toWorld = new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            up.X, up.Y, up.Z, 0,
            0, 0, 1, 0,
            Node.Position.X, Node.Position.Y, Node.Position.Z, 1);
        FullQuad.Draw(view.Use(shared, block), toWorld);
    }
}
