namespace Mirevo.Engine;

/// <summary>What a camera empties before it draws.</summary>
public enum CameraClear
{
    /// <summary>Depth too, and everything becomes <see cref="Camera.Background"/>.</summary>
    Color,
    /// <summary>As <see cref="Color"/>, with the evening sky of <see cref="RenderSettings"/>.</summary>
    Sky,
    /// <summary>Draws over what other cameras left.</summary>
    DepthOnly,
    Nothing,
}
