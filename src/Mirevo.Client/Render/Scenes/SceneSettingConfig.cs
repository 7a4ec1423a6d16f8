/*
 * Holds a set of values for RenderSettings and writes them back on request. The field initialisers
 * read what is in force at construction, which is how SceneSettingRecorder.Save takes a snapshot
 * just by creating a new object. SceneSettingRecorder.Apply then calls ApplyLightSettings for the
 * light pictures and ApplyRenderSettings for everything else.
 */
namespace Mirevo.Client.Render;

/// <summary>Light and air of a scene. A new one has those in force.</summary>
[Authored]
public class SceneSettingConfig
{
    /// <summary>
    /// Holds the wish for fog, whatever the quality; ApplyRenderSettings decides whether it shows.
    /// </summary>
    public bool fog = RenderSettings.Fog;
    public FogMode fogMode = RenderSettings.FogMode;
    public Color fogColor = RenderSettings.FogColor;
    public float fogStartDistance = RenderSettings.FogStart, fogEndDistance = RenderSettings.FogEnd, fogDensity = RenderSettings.FogDensity;

    public AmbientMode ambientMode = RenderSettings.AmbientMode;
    public Color ambientSkyColor = RenderSettings.AmbientSky, ambientEquatorColor = RenderSettings.AmbientEquator,
        ambientGroundColor = RenderSettings.AmbientGround;
    public Color ambientLight = RenderSettings.AmbientLight;
    public float ambientIntensity = RenderSettings.AmbientStrength;

    public Color subtractiveShadowColor = RenderSettings.ShadowColor;
    public float shadowReach = RenderSettings.ShadowReach;
    public Color rimLight = RenderSettings.RimLight, sceneryRimLight = RenderSettings.SceneryRimLight;
    public ColorRamp skyColors = RenderSettings.SkyColors;

    /// <summary>None takes the first sun of the scene.</summary>
    [Optional] public Light? sun;

    public float reflectionIntensity = RenderSettings.ReflectionStrength, haloStrength = RenderSettings.HaloStrength;
    public float flareStrength = RenderSettings.FlareStrength, flareFadeSpeed = RenderSettings.FlareFadeSpeed;

    /// <summary>The scene has light that was worked out beforehand; else that of the last scene stays.</summary>
    public bool UseProbes = true;
    /// <summary>
    /// Their order matters, because MapIndex in LightmapRenderInfos counts from 0 within this
    /// array.
    /// </summary>
    public LightMapInfo[] LightMapInfos = [];
    public LightmapRendererInfo[] LightmapRenderInfos = [];

    /// <summary>There is never fog at the lowest level of quality.</summary>
    public void ApplyRenderSettings()
    {
        // The level is read at the moment of the call, so a later change of quality shows only
        // after applying again. The field itself stays as it is, and fog can return at a higher
        // level.
        RenderSettings.Fog = fog && RenderLevelManager.Instance.CurLevel != RenderLevel.Low;
        (RenderSettings.FogMode, RenderSettings.FogColor, RenderSettings.FogDensity) = (fogMode, fogColor, fogDensity);
        (RenderSettings.FogStart, RenderSettings.FogEnd) = (fogStartDistance, fogEndDistance);
        (RenderSettings.AmbientMode, RenderSettings.AmbientLight, RenderSettings.AmbientStrength) =
            (ambientMode, ambientLight, ambientIntensity);
        (RenderSettings.AmbientSky, RenderSettings.AmbientEquator, RenderSettings.AmbientGround) =
            (ambientSkyColor, ambientEquatorColor, ambientGroundColor);
        (RenderSettings.ShadowColor, RenderSettings.ShadowReach) = (subtractiveShadowColor, shadowReach);
        (RenderSettings.RimLight, RenderSettings.SceneryRimLight, RenderSettings.SkyColors) = (rimLight, sceneryRimLight, skyColors);
        (RenderSettings.Sun, RenderSettings.ReflectionStrength, RenderSettings.HaloStrength) = (sun, reflectionIntensity, haloStrength);
        (RenderSettings.FlareStrength, RenderSettings.FlareFadeSpeed) = (flareStrength, flareFadeSpeed);
    }

    /// <param name="addtive">Keeps the light of what is there already.</param>
    public void ApplyLightSettings(bool addtive)
    {
        // Leaves both the list of pictures and the renderers untouched.
        if (!UseProbes)
            return;
        // Taken before the list is replaced, because its length is also the number of this scene's
        // first picture. With 2 known pictures, a MapIndex of 1 becomes 3; without addtive the
        // count starts at 0 and it stays 1.
        var known = addtive ? RenderSettings.Lightmaps : [];
        RenderSettings.Lightmaps = [.. known, .. LightMapInfos.Select(static info => info.Color)];
        foreach (var lit in LightmapRenderInfos)
            lit.Apply(known.Length);
    }
}
