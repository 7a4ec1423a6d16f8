namespace Mirevo.Engine;

/// <param name="In">Slope on the side before the key.</param>
/// <param name="Out">Slope on the side after it.</param>
public record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);
