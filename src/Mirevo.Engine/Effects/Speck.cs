namespace Mirevo.Engine;

/// <summary>One particle, beam or disc of light that lives now.</summary>
struct Speck
{
    public FxItem Item;

    /// <summary>In the world, or relative to the effect where it follows it.</summary>
    public Vector3 Place;

    public Vector3 Speed;

    /// <summary>Solids turn about it.</summary>
    public Vector3 Axis;

    public double Age;
    public float Life;

    /// <summary>Degrees.</summary>
    public float Turn;

    /// <summary>Share of the size that the effect gives it.</summary>
    public float Size;

    /// <summary>Of a solid.</summary>
    public readonly Quaternion Rotation => Quaternion.CreateFromAxisAngle(Axis, float.DegreesToRadians(Turn));
}
