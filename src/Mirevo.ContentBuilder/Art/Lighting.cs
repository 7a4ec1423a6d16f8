namespace Mirevo.ContentBuilder;

/// <summary>Light on a photographed model.</summary>
/// <param name="Sun">Towards it.</param>
/// <param name="Sky">From above.</param>
/// <param name="Ground">From below.</param>
/// <param name="Rim">Along the edges.</param>
readonly record struct Lighting(Vector3 Sun, Vector3 SunColor, Vector3 Sky, Vector3 Ground, Vector3 Rim)
{
    public Vector3 On(Vector3 normal, Vector3 viewer)
    {
        var edge = 1 - Math.Clamp(Vector3.Dot(normal, viewer), 0, 1);
        return Vector3.Lerp(Ground, Sky, normal.Y * .5f + .5f) + SunColor * Math.Max(0, Vector3.Dot(normal, Sun))
            + Rim * (edge * edge * edge);
    }
}
