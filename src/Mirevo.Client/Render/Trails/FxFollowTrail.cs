using System.Collections;

namespace Mirevo.Client.Render;

/// <summary>Draws a trail that is an object of its own, so that it can fade after its owner is gone.</summary>
public class FxFollowTrail : Component
{
    const string Board = "BattleAreaRoot";

    /// <summary>Key of the trail.</summary>
    public string ResPath = "";

    /// <summary>Name of the layer on which it is drawn meanwhile.</summary>
    public string Layer = "Default";

    /// <summary>Seconds that it stays after its owner.</summary>
    public float DelayDestoryTime;

    /// <summary>This node by default.</summary>
    [Optional] public Node? FollowPoint;

    Node? _trailObj;
    FXTrailClear? _fxClear;
    int _cacheLayer;
    bool _isCleared;

    /// <summary>The nearest node above whose name contains a text.</summary>
    public static Node? FindParent(Node node, string key)
    {
        for (var parent = node.Parent; parent != null; parent = parent.Parent)
            if (parent.Name.Contains(key))
                return parent;
        return null;
    }

    /// <summary>With its next step.</summary>
    public void Clear() => _isCleared = true;

    protected override void HookEnable()
    {
        FollowPoint ??= Node;
        _isCleared = true;
        _trailObj = SceneObjectPoolMgr.Alloc(ResPath);
        if (_trailObj == null)
            return;
        _trailObj.SetParent(FindParent(Node, Board) ?? Node.Parent);
        (_trailObj.Position, _trailObj.Rotation) = (FollowPoint.Position, FollowPoint.Rotation);
        _fxClear = _trailObj.Get<FXTrailClear>();
        _fxClear?.Clear();
        _cacheLayer = _trailObj.Layer;
        _trailObj.SetLayer(Layers.Named(Layer), withDescendants: true);
        Scheduler.Instance.StartRoutine(OnUpdateFollow());
    }

    IEnumerator OnUpdateFollow()
    {
        var (trail, point, layer, clear) = (_trailObj!, FollowPoint, _cacheLayer, _fxClear);
        while (!IsDestroyed && Node.ActiveSelf && !trail.IsDestroyed)
        {
            if (point is { IsDestroyed: false })
                trail.Position = point.Position;
            if (_isCleared)
                clear?.Clear();
            _isCleared = false;
            if (point is { IsDestroyed: false })
                trail.Rotation = point.Rotation;
            yield return null;
        }
        for (var wait = Time.Delta; wait <= DelayDestoryTime; wait += Time.Delta)
            yield return null;
        if (trail.IsDestroyed)
            yield break;
        trail.SetLayer(layer, withDescendants: true);
        SceneObjectPoolMgr.Recycle(trail);
    }
}
