namespace Mirevo.Client.Framework;

/// <summary>The band of light that runs over a control.</summary>
public record struct FlowLightParam
{
    public static readonly FlowLightParam Default = new()
    {
        LightColor = Color.White, LightAngle = 50, LightWidth = 50, FlowSpeed = 150, FlowItvl = 2,
    };

    public Color LightColor;

    /// <summary>In degrees.</summary>
    public float LightAngle;

    /// <summary>In units, as a second's way is.</summary>
    public float LightWidth, FlowSpeed;

    /// <summary>Seconds from one band to the next.</summary>
    public float FlowItvl;

    /// <summary>The light replaces colours instead of adding to them.</summary>
    public bool UseColorTransform;
}
