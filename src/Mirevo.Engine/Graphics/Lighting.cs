namespace Mirevo.Engine;

/// <summary>The light of a moment as programs want it. Strengths are linear and may exceed 1.</summary>
readonly record struct Lighting
{
    public Lighting() { }

    /// <summary>Everything in its own colour.</summary>
    public static readonly Lighting None = new();

    /// <summary>Towards the sun.</summary>
    public Vector3 Direction { get; init; } = Vector3.Normalize(new Vector3(-.55f, 1, -.35f));

    public Vector3 Sun { get; init; }
    public Vector3 Sky { get; init; } = Vector3.One;
    public Vector3 Ground { get; init; } = Vector3.One;

    /// <summary>Light along the edges of figures.</summary>
    public Vector3 Rim { get; init; }

    public Vector3 SceneryRim { get; init; }

    /// <summary>W is how much of the distance it covers.</summary>
    public Vector4 Fog { get; init; }

    /// <summary>Where fog begins and where it is full.</summary>
    public Vector2 FogRange { get; init; } = new(0, 1);

    public Texture? SunMap { get; init; }
    public Matrix4x4 SunMatrix { get; init; }

    public void Tell(GpuProgram program)
    {
        program.Set("sunDir", Direction);
        program.Set("sun", Sun);
        program.Set("sky", Sky);
        program.Set("ground", Ground);
        program.Set("fog", Fog);
        program.Set("fogRange", FogRange);
        program.Set("shadows", SunMap == null ? 0f : 1f);
        if (SunMap == null)
            return;
        program.Set("sunProj", SunMatrix);
        program.Set("sunMap", SunMap, 15);
    }
}
