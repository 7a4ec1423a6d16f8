namespace Mirevo.Client.Render;

/// <summary>Draws flat shadows anew when their light or what throws them has moved.</summary>
[AutoCreateSingleton]
public class LightShadow2DManager : Singleton<LightShadow2DManager>
{
    readonly List<Light2D> _lightList = [];
    readonly List<Shadow2D> _shadows = [];

    /// <summary>The one that throws the shadows: the first that was switched on.</summary>
    public Light2D? MainLight => _lightList.Count > 0 ? _lightList[0] : null;

    public void AddLight(Light2D light)
    {
        _lightList.Add(light);
        light.Dirty = true;
    }

    public void RemoveLight(Light2D light)
    {
        _lightList.Remove(light);
        MainLight?.Dirty = true;
    }

    public void AddShadow(Shadow2D shadow)
    {
        _shadows.Add(shadow);
        shadow.Dirty = true;
    }

    public void RemoveShadow(Shadow2D shadow) => _shadows.Remove(shadow);

    /// <summary>Once a frame; the main light sees to it.</summary>
    public void Update()
    {
        if (MainLight is not { } light)
            return;
        var hasLightMoved = light.Dirty;
        light.Dirty = false;
        foreach (var shadow in _shadows)
        {
            if (!hasLightMoved && !shadow.Dirty)
                continue;
            shadow.Dirty = false;
            Draw(shadow, light);
        }
    }

    /// <summary>Also those that nothing has moved, as after a change of colour.</summary>
    public void UpdateAllShadows()
    {
        if (MainLight is { } light)
            UpdateShadowsForLight(light);
    }

    public void UpdateShadowsForLight(Light2D light)
    {
        foreach (var shadow in _shadows)
            Draw(shadow, light);
    }

    /// <summary>Lamps throw none.</summary>
    static void Draw(Shadow2D shadow, Light2D light)
    {
        if (light.EngineLight is { Kind: LightKind.Sun })
            shadow.UpdateShadow(light);
    }
}
