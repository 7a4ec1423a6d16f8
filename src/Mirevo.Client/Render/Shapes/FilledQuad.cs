namespace Mirevo.Client.Render;

/// <summary>A square of side 1 that is filled like a bar or a clock: progress, or a skill that is not ready yet.</summary>
public class FilledQuad : FlatMesh
{
    /// <summary>All radial ones go round the full circle, counter-clockwise.</summary>
    public FillMethod FillDirection = FillMethod.Radial360;

    /// <summary>0 to 1.</summary>
    public float FillAmount = 1;

    /// <summary>Where a circle begins, in degrees from the right.</summary>
    public float StartAngle;

    /// <summary>Fills from the other end.</summary>
    public bool Invert;

    (float Amount, float Angle) _built;

    protected override bool IsStale => base.IsStale || _built != (FillAmount, StartAngle);

    protected override void Build()
    {
        _built = (FillAmount, StartAngle);
        Span<Vector2> points = stackalloc Vector2[QuadFill.MostPoints];
        foreach (var point in points[..QuadFill.Outline(points, FillDirection, FillAmount, StartAngle, Invert)])
            AddVertex(new Vector3(point, 0), point + new Vector2(.5f), ByteColor.White);
        AddFan();
    }
}
