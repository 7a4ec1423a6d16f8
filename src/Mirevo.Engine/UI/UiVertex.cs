namespace Mirevo.Engine;

/// <summary>A corner of a control's mesh, as mesh modifiers see it. Places are in the control's own space.</summary>
public struct UiVertex
{
    public Vector3 Position;
    public Vector3 Normal;
    public Vector4 Tangent;

    /// <summary>Not multiplied by its alpha.</summary>
    public ByteColor Color;

    /// <summary>Share of the texture, from its lower left corner.</summary>
    public Vector2 Uv0, Uv1, Uv2, Uv3;

    /// <summary>Where on the sprite pages it finds its picture; copies keep it.</summary>
    internal Ink Ink;

    public UiVertex(Vector3 position, ByteColor color, Vector2 uv) => (Position, Color, Uv0) = (position, color, uv);
}
