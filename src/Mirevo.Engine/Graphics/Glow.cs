namespace Mirevo.Engine;

/// <summary>A soft disc of light that always faces the camera: a lamp, the moon.</summary>
public sealed class Glow : Renderer
{
    static readonly PropertyId color = "_Color";
    static readonly PropertyBlock block = new();
    static Material? shared;

    [Authored] Color shade = Color.White;
    [Authored] float radius = 1;

    /// <summary>Its alpha is the strength.</summary>
    public Color Color { get => shade; set => shade = value; }

    public float Radius { get => radius; set => radius = value; }

    public override Bounds Bounds => new(Node.Position, new Vector3(2 * radius * Node.Scale.X));

    public override int Queue => Shader.Blended;

    public override void Draw(DrawView view)
    {
        shared ??= new Material(ShaderList.Light) { Texture = SoftDisc.Texture };
        block.Set(color, shade);
        var size = radius * Node.Scale.X;
        var toWorld = new Matrix4x4(
            view.Right.X * size, view.Right.Y * size, view.Right.Z * size, 0,
            view.Up.X * size, view.Up.Y * size, view.Up.Z * size, 0,
            0, 0, 1, 0,
            Node.Position.X, Node.Position.Y, Node.Position.Z, 1);
        FullQuad.Draw(view.Use(shared, block), toWorld);
    }
}
