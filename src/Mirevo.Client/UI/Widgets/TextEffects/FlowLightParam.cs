namespace Mirevo.Client.UI;

/// <summary>Settings of the light that moves over a control.</summary>
public record struct FlowLightParam
{
    public static readonly FlowLightParam Default = new()
    {
        LightColor = Color.White, LightAngle = 50, LightWidth = 50, FlowSpeed = 150, FlowItvl = 2,
    };

    public Color LightColor;

    /// <summary>In degrees.</summary>
    public float LightAngle;

    /// <summary>In units and units per second.</summary>
    public float LightWidth, FlowSpeed;

    /// <summary>Seconds between two lights.</summary>
    public float FlowItvl;

    /// <summary>Replaces the colours instead of brightening them.</summary>
    public bool UseColorTransform;
}
