/*
 * Places the node in each late update from Progress and the present positions of the chosen path's
 * endpoints, so it follows endpoints that move. An unknown id or a missing endpoint leaves the
 * node where it is.
 */
namespace Mirevo.Client.UI;

/// <summary>Moves its node along one of several paths. An animator controls the progress.</summary>
public class UIMoveAnimationExtend : Component
{
    const int None = -1;

    public int ActiveId = None;

    /// <summary>0 to 1.</summary>
    public float Progress;

    public Dictionary<int, MoveAnimationData> MoveAnims = [];

    protected override void HookLateUpdate()
    {
        if (ActiveId != None && MoveAnims.GetValueOrDefault(ActiveId) is { StartPoint: { } start, EndPoint: { } end } way)
            Place(way, start.Position, end.Position);
    }

    void Place(MoveAnimationData way, Vector3 start, Vector3 end)
    {
        var line = end - start;
        // Unit vector across the line: (3, 4, 0) gives (-0.8, 0.6, 0). The level case also covers
        // equal endpoints, where a zero vector can't be normalized.
        var aside = line.Y == 0 ? Vector3.UnitY : Vector3.Normalize(new Vector3(-line.Y, line.X, 0));
        // With OffsetValue 100, Progress 0.5 and curve value 0.8, this is -30.
        var swing = way.OffsetValue * (Progress - Math.Clamp(way.MoveCurve.At(Progress), 0, 1));
        Node.Position = Vector3.Lerp(start, end, Math.Clamp(Progress, 0, 1)) + aside * swing;
    }
}
