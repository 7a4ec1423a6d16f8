namespace Mirevo.Engine;

/// <summary>One line of an effect. Distances are board cells (in windows hundreds of pixels), times seconds, angles degrees.</summary>
public sealed class FxItem
{
    public FxKind Kind { get; init; }

    /// <summary>Of the effect or sound that it plays; of a particle the effect that begins where it dies.</summary>
    public string Plays = "";

    /// <summary>First frame on the page and their number; for solids its kind.</summary>
    public int Cell, Frames = 1;

    /// <summary>Shows only this frame; −1 all, one after the other.</summary>
    public int Frame = -1;

    /// <summary>Frames a second; 0 spreads them over the life.</summary>
    public float FrameRate;

    // Birth
    public float At, For, Rate, Step, PerCell;
    public int Number = 1;
    public bool Stays, IsAlong, IsThere;
    public float Ring, Disc, Ball;
    public Vector3 Offset;
    public Vector2 Life = new(.5f);

    // Movement
    public Vector2 Speed, Outwards;
    public Vector3 Direction = Vector3.UnitY;
    public float Cone, Gravity, Drag, Orbit, Arc;
    public bool Follows;

    // Look
    public FxCurve Size = new(.1f), Red = new(1), Green = new(1), Blue = new(1), Alpha = new(1);
    public Vector2 Turn = new(0, 360);
    public float Spin, Stretch, Vary, Width = 1, Front = .8f, Tile = 1, Jag, Amount = 1;
    public bool Adds, IsFlat, IsOnFoot, Aims, IsRadial;
}
