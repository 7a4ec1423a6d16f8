namespace Mirevo.Client.Render;

/// <summary>How much a picture may cost.</summary>
public enum RenderLevel
{
    Low = 0,
    Middle = 1,
    High = 2,
    VeryHigh = 3,
    Unknown = 4,
}
