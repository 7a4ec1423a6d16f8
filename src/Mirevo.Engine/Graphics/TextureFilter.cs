namespace Mirevo.Engine;

public enum TextureFilter
{
    /// <summary>Sharp squares.</summary>
    Nearest,
    Linear,
    /// <summary>Linear, with smaller copies for what is drawn small.</summary>
    Smooth,
}
