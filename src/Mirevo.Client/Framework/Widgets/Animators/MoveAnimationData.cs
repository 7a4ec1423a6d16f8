namespace Mirevo.Client.Framework;

/// <summary>A way from one control to another that swings to the side.</summary>
[Authored]
public class MoveAnimationData
{
    [Optional] public RectNode? StartPoint, EndPoint;

    /// <summary>How far it swings where the curve differs by 1 from the progress.</summary>
    public float OffsetValue;

    public Curve MoveCurve = new();
}
