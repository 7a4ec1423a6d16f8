using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Framework;

/// <summary>A key of a curve, in fixed-point numbers.</summary>
public struct CurveFrame
{
    public long Time;
    public long Value;
    public long InTangent;
    public long OutTangent;
    public int TargentMode;

    public static CurveFrame FromKeyFrame(CurveKey key) => new()
    {
        Time = FloatToFix(key.Time),
        Value = FloatToFix(key.Value),
        InTangent = FloatToFix(key.In),
        OutTangent = FloatToFix(key.Out),
    };

    public readonly CurveKey ToKeyFrame() => new(FixToFloat(Time), FixToFloat(Value), FixToFloat(InTangent), FixToFloat(OutTangent));
}
