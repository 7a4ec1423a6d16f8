namespace Mirevo.Engine;

public enum AmbientMode
{
    /// <summary>Sky, equator and ground.</summary>
    ThreeColors,
    /// <summary>One colour from everywhere.</summary>
    Flat,
}
