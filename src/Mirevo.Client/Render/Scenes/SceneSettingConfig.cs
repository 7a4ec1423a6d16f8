namespace Mirevo.Client.Render;

/// <summary>Light and air of a scene. A new one has those in force.</summary>
[Authored]
public class SceneSettingConfig
{
    public bool fog = RenderSettings.Fog;
    public FogMode fogMode = RenderSettings.FogMode;
    public Color fogColor = RenderSettings.FogColor;
    public float fogStartDistance = RenderSettings.FogStart, fogEndDistance = RenderSettings.FogEnd, fogDensity = RenderSettings.FogDensity;

    public AmbientMode ambientMode = RenderSettings.AmbientMode;
    public Color ambientSkyColor = RenderSettings.AmbientSky, ambientEquatorColor = RenderSettings.AmbientEquator, ambientGroundColor = RenderSettings.AmbientGround;
    public Color ambientLight = RenderSettings.AmbientLight;
    public float ambientIntensity = RenderSettings.AmbientStrength;

    public Color subtractiveShadowColor = RenderSettings.ShadowColor;
    public float shadowReach = RenderSettings.ShadowReach;
    public Color rimLight = RenderSettings.RimLight, sceneryRimLight = RenderSettings.SceneryRimLight;
    public ColorRamp skyColors = RenderSettings.SkyColors;

    /// <summary>There is never fog at the lowest level of quality.</summary>
    public void ApplyRenderSettings()
    {
        RenderSettings.Fog = fog && RenderLevelManager.Instance.CurLevel != RenderLevel.Low;
        (RenderSettings.FogMode, RenderSettings.FogColor, RenderSettings.FogDensity) = (fogMode, fogColor, fogDensity);
        (RenderSettings.FogStart, RenderSettings.FogEnd) = (fogStartDistance, fogEndDistance);
        (RenderSettings.AmbientMode, RenderSettings.AmbientLight, RenderSettings.AmbientStrength) = (ambientMode, ambientLight, ambientIntensity);
        (RenderSettings.AmbientSky, RenderSettings.AmbientEquator, RenderSettings.AmbientGround) = (ambientSkyColor, ambientEquatorColor, ambientGroundColor);
        (RenderSettings.ShadowColor, RenderSettings.ShadowReach) = (subtractiveShadowColor, shadowReach);
        (RenderSettings.RimLight, RenderSettings.SceneryRimLight, RenderSettings.SkyColors) = (rimLight, sceneryRimLight, skyColors);
    }
}
