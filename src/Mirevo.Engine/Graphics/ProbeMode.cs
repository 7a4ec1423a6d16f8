namespace Mirevo.Engine;

/// <summary>Where a renderer takes its ambient light from.</summary>
public enum ProbeMode
{
    /// <summary>The scene's three ambient colours.</summary>
    Off,
    Blend,
    /// <summary>From its property block.</summary>
    Own,
}
