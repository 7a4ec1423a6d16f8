namespace Mirevo.Engine;

/// <summary>Everything about its light that is the same for a whole figure is worked out here, not for each of its points.</summary>
static class FigureLight
{
    /// <summary>Figures are what one looks at: they hide less in the distance than their surroundings.</summary>
    const float Haze = .3f;

    static readonly PropertyId _gray = "_GrayScale", _blend = "_BlendColor", _probeSky = "_ProbeSky", _probeGround = "_ProbeGround";

    /// <param name="overlay">Lies over the whole figure; alpha says how much it hides.</param>
    public static void Tell(GpuProgram program, in Lighting light, float distance, Vector4 overlay, Material material, PropertyBlock? block)
    {
        var (above, below) = (Mixed(light.Sky, Value(_probeSky)), Mixed(light.Ground, Value(_probeGround)));
        var air = Vector3.Lerp(below, above, .6f);
        program.Set("bright", Seen(air * 1.1f + light.Sun));
        program.Set("dim", Seen(air * 1.75f));
        program.Set("edge", light.Rim * .55f);
        program.Set("faded", Value(_gray).X);
        var far = Math.Clamp((distance - light.FogRange.X) / (light.FogRange.Y - light.FogRange.X), 0, 1);
        program.Set("cover", Over(Over(light.Fog with { W = far * light.Fog.W * Haze }, Value(_blend)), overlay));

        Vector4 Value(PropertyId id)
            => block != null && block.Values.TryGet(id, out var value, out _) || material.Values.TryGet(id, out value, out _)
                ? value : material.Shader.FirstValue(id);
    }

    static Vector3 Mixed(Vector3 own, Vector4 probe) => Vector3.Lerp(own, probe.AsVector3(), probe.W);

    /// <summary>Strengths as the eye takes them.</summary>
    static Vector3 Seen(Vector3 light) => Vector3.SquareRoot(light * (Vector3.One + light / 4) / (Vector3.One + light * .55f));

    static Vector4 Over(Vector4 low, Vector4 high)
    {
        if (high.W <= 0)
            return low;
        var both = 1 - (1 - low.W) * (1 - high.W);
        return new Vector4(Vector3.Lerp(low.AsVector3() * low.W, high.AsVector3(), high.W) / both, both);
    }
}
