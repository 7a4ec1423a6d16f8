namespace Mirevo.Engine;

/// <summary>Light and distance of a scene. They become those of the game while the scene is shown.</summary>
public sealed class SceneAir : Component
{
    static readonly List<SceneAir> _shown = [];

    [Authored] Color _sky = RenderSettings.AmbientSky, _ground = RenderSettings.AmbientGround, _rim = RenderSettings.RimLight, _sceneryRim;
    [Authored] Color _fog = RenderSettings.FogColor;
    [Authored] float _fogStart = RenderSettings.FogStart, _fogEnd = RenderSettings.FogEnd, _shadowReach = 9.5f;
    [Authored] ColorRamp _back = RenderSettings.SkyColors;

    /// <summary>Takes a value line of a scene's recipe.</summary>
    internal void Read(RecipeLine line)
    {
        try
        {
            switch (line[0])
            {
                case "air": (_sky, _ground) = (ColorAt(line, 1), ColorAt(line, 4)); break;
                case "rim": (_rim, _sceneryRim) = (ColorAt(line, 1), ColorAt(line, 4)); break;
                case "fog":
                    (_fog, _fogStart, _fogEnd) = (Palette.Of(line[1]).WithAlpha(line.Number(2)), line.Number(3), line.Number(4));
                    break;
                case "shadow": _shadowReach = line.Number(1); break;
                case "back": _back = RampOf(line); break;
            }
        }
        catch (KeyNotFoundException fault)
        {
            throw line.Fault(fault.Message);
        }
    }

    /// <summary>Of the scenes that are shown now.</summary>
    internal static SceneAir? NearestTo(Vector3 point) => _shown.MinBy(air => Vector3.DistanceSquared(air.Node.Position, point));

    protected override void HookDisable() => _shown.Remove(this);

    protected override void HookEnable()
    {
        _shown.Add(this);
        (RenderSettings.AmbientMode, RenderSettings.AmbientSky, RenderSettings.AmbientGround) = (AmbientMode.ThreeColors, _sky, _ground);
        RenderSettings.AmbientEquator = Color.Lerp(_sky, _ground, .5f);
        (RenderSettings.RimLight, RenderSettings.SceneryRimLight) = (_rim, _sceneryRim);
        (RenderSettings.Fog, RenderSettings.FogMode, RenderSettings.FogColor) = (true, FogMode.Linear, _fog);
        (RenderSettings.FogStart, RenderSettings.FogEnd, RenderSettings.ShadowReach) = (_fogStart, _fogEnd, _shadowReach);
        RenderSettings.SkyColors = _back;
    }

    static Color ColorAt(RecipeLine line, int index) => new(line.Number(index), line.Number(index + 1), line.Number(index + 2));

    /// <summary>"back top bottom", and further colours after their shares of the height.</summary>
    static ColorRamp RampOf(RecipeLine line)
    {
        var stops = new List<(float Share, Color Color)> { (0, Palette.Of(line[1])), (1, Palette.Of(line[2])) };
        for (var i = 3; i < line.Count; i += 2)
            stops.Add((line.Number(i), Palette.Of(line[i + 1])));
        return new ColorRamp([.. stops.OrderBy(static stop => stop.Share)]);
    }
}
