namespace Mirevo.Client.UI;

/// <summary>A curved path from one control to another.</summary>
[Authored]
public class MoveAnimationData
{
    [Optional] public RectNode? StartPoint, EndPoint;

    /// <summary>Sideways distance when the curve differs from the progress by 1.</summary>
    public float OffsetValue;

    public Curve MoveCurve = new();
}
