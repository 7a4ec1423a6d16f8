namespace Mirevo.Engine;

/// <summary>
/// The air of the present scene. Backdrops save and restore every value as written; drawing uses the linear fog,
/// the ambient colours, the sky and the sun.
/// </summary>
public static class RenderSettings
{
    public static bool Fog { get; set; } = true;
    public static FogMode FogMode { get; set; } = FogMode.Linear;

    /// <summary>Its alpha is how much the fog covers where it is full.</summary>
    public static Color FogColor { get; set; } = new(.071f, .188f, .29f, .85f);

    /// <summary>Distances from the camera where the fog begins and where it is full.</summary>
    public static float FogStart { get; set; } = 19;

    public static float FogEnd { get; set; } = 30;
    public static float FogDensity { get; set; } = .01f;

    /// <summary>Ambient colours are linear light.</summary>
    public static AmbientMode AmbientMode { get; set; }

    public static Color AmbientSky { get; set; } = new(.22f, .42f, .66f);
    public static Color AmbientEquator { get; set; } = new(.24f, .30f, .39f);
    public static Color AmbientGround { get; set; } = new(.26f, .17f, .12f);

    /// <summary>Used alone with <see cref="AmbientMode.Flat"/>.</summary>
    public static Color AmbientLight { get; set; } = new(.24f, .30f, .39f);

    public static float AmbientStrength { get; set; } = 1;

    /// <summary>Light along the edges of figures.</summary>
    public static Color RimLight { get; set; } = new(.855f, .324f, .054f);

    /// <summary>The same for scenery.</summary>
    public static Color SceneryRimLight { get; set; }

    /// <summary>Half the side of the square around the world's middle that gets shadows.</summary>
    public static float ShadowReach { get; set; } = 9.5f;

    /// <summary>From the top of the picture (0) to its bottom (1).</summary>
    public static ColorRamp SkyColors { get; set; } = new([(0, new Color(.043f, .11f, .173f)), (1, new Color(.106f, .29f, .4f))]);

    /// <summary>Null takes the first sun of the scene.</summary>
    public static Light? Sun { get; set; }

    public static Color ShadowColor { get; set; } = new(.43f, .48f, .63f);
    public static float ReflectionStrength { get; set; } = 1;
    public static float HaloStrength { get; set; } = .5f;
    public static float FlareStrength { get; set; } = 1;
    public static float FlareFadeSpeed { get; set; } = 3;

    /// <summary>Light worked out beforehand, for scenery with textures.</summary>
    public static Texture[] Lightmaps { get; set; } = [];

    internal static Lighting Lighting
    {
        get
        {
            var sun = Sun is { IsActive: true } ? Sun : Light.Sun;
            return new Lighting
            {
                Direction = sun == null ? Lighting.None.Direction : -sun.Node.Forward,
                Sun = sun == null ? new Vector3(1.42f, 1.10f, .66f) : Rgb(sun.Color) * sun.Strength,
                Sky = Rgb(AmbientMode == AmbientMode.Flat ? AmbientLight : AmbientSky) * AmbientStrength,
                Ground = Rgb(AmbientMode == AmbientMode.Flat ? AmbientLight : AmbientGround) * AmbientStrength,
                Rim = Rgb(RimLight),
                SceneryRim = Rgb(SceneryRimLight),
                Fog = Fog ? FogColor.ToVector() : default,
                FogRange = new Vector2(FogStart, Math.Max(FogEnd, FogStart + .01f)),
            };
        }
    }

    static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);
}
