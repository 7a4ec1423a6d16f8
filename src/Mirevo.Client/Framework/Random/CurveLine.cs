using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Framework;

/// <summary>A curve that gives the same values on every device.</summary>
public class CurveLine
{
    /// <summary>Sorted by time.</summary>
    public CurveFrame[]? Frames;

    public void CopyFromAnimationCurve(Curve curve)
    {
        if (Frames?.Length != curve.Keys.Count)
            Frames = new CurveFrame[curve.Keys.Count];
        for (var i = 0; i < Frames.Length; i++)
            Frames[i] = CurveFrame.FromKeyFrame(curve.Keys[i]);
    }

    public Curve ToAnimationCurve()
    {
        var curve = new Curve();
        foreach (var frame in Frames ?? [])
            curve.Add(frame.ToKeyFrame());
        return curve;
    }

    /// <summary>Before the first and after the last frame, the value stays the same. 0 without frames.</summary>
    public long Evaluate(long t)
    {
        if (Frames is not { Length: > 0 } frames)
            return 0;
        var next = 0;
        while (next < frames.Length && frames[next].Time < t)
            next++;
        if (next == frames.Length)
            return frames[^1].Value;
        var q = frames[next];
        if (next == 0 || q.Time == t)
            return q.Value;

        var p = frames[next - 1];
        var span = q.Time - p.Time;
        var s = FixDiv(t - p.Time, span);
        var s2 = FixMul(s, s);
        var s3 = FixMul(s2, s);
        return FixMul(2 * s3 - 3 * s2 + One, p.Value) + FixMul(s + s3 - 2 * s2, FixMul(p.OutTangent, span))
            + FixMul(s3 - s2, FixMul(q.InTangent, span)) + FixMul(3 * s2 - 2 * s3, q.Value);
    }
}
