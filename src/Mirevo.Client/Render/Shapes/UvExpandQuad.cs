namespace Mirevo.Client.Render;

/// <summary>A square whose texture repeats instead of being stretched when something grows.</summary>
public class UvExpandQuad : FlatMesh
{
    /// <summary>Whose scale counts. Without one there is nothing to see.</summary>
    [Optional] public Node? MonitorTrans;

    /// <summary>How often the texture repeats in a size of 1.</summary>
    public Vector2 UvScale = Vector2.One;

    Vector2 _size;

    protected override bool IsStale => MonitorTrans != null && (base.IsStale || _size != Size);

    Vector2 Size => new(MonitorTrans!.LocalScale.X, MonitorTrans.LocalScale.Y);

    protected override void Build()
    {
        if (MonitorTrans == null)
            return;
        _size = Size;
        var uv = UvScale * _size;
        AddVertex(new Vector3(.5f, .5f, 0), uv, ByteColor.White);
        AddVertex(new Vector3(-.5f, .5f, 0), uv with { X = 0 }, ByteColor.White);
        AddVertex(new Vector3(-.5f, -.5f, 0), Vector2.Zero, ByteColor.White);
        AddVertex(new Vector3(.5f, -.5f, 0), uv with { Y = 0 }, ByteColor.White);
        AddFan();
    }
}
