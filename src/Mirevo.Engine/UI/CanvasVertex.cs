namespace Mirevo.Engine;

/// <summary>A vertex as the canvas programs read it.</summary>
struct CanvasVertex
{
    /// <summary>In the control's space, later in that of its canvas.</summary>
    public Vector2 Position;
    public Vector2 Uv;
    public ByteColor Color;
    public Ink Ink;
    byte _unused;
    public ClipArea Clip;
}
