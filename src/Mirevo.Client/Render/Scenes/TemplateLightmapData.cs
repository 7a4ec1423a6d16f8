namespace Mirevo.Client.Render;

/// <summary>Brings the light of something that is added to a running scene.</summary>
public class TemplateLightmapData : Component
{
    public LightmapRendererInfo[] LightmapRenderInfos = [];
    public LightMapInfo[] LightMapInfos = [];

    /// <summary>Number that the next picture gets. A scene that sets its own light begins anew.</summary>
    public static int LightMapIndexOffset => RenderSettings.Lightmaps.Length;

    public void SetLightMapInfoInRenderers()
    {
        foreach (var lit in LightmapRenderInfos)
            lit.Apply(LightMapIndexOffset);
    }

    public void SetLightMaps() =>
        RenderSettings.Lightmaps = [.. RenderSettings.Lightmaps, .. LightMapInfos.Select(static info => info.Color)];

    /// <summary>Takes over the light that is there now.</summary>
    public void SavaLightmapInfo()
    {
        LightmapRenderInfos = [.. Node.GetAllBelow<MeshRenderer>().Where(static lit => lit.LightmapIndex != -1)
            .Select(
                static lit =>
                    new LightmapRendererInfo { Renderer = lit, UVOffsetScale = lit.LightmapTransform, MapIndex = lit.LightmapIndex })];
        LightMapInfos = [.. RenderSettings.Lightmaps.Select(static picture => new LightMapInfo { Color = picture })];
    }

    protected override void HookWake()
    {
        SetLightMapInfoInRenderers();
        SetLightMaps();
    }
}
