/*
 * Fetches a pooled line effect and lays it anew between startNode and endNode in every late
 * update. HookUpdate asks the pool until the effect is there, and HookLateUpdate computes the
 * points and hands them to each Line in it. Death and disabling both give the effect back through
 * Release, and after a death _isDead stops HookUpdate from fetching another until the component is
 * enabled again.
 */
namespace Mirevo.Client.Battle;

/// <summary>Draws a sagging or rising line between two nodes of a figure, such as a fishing rod's.</summary>
public class CurveHeightLine : Component
{
    /// <summary>Height along the way: 0 as the start, 1 as the end.</summary>
    public Curve heightCurve = new();
    public Node? startNode, endNode;

    /// <summary>Way from one point to the next.</summary>
    public float lerpStep = .1f;
    public string effectPath = "";

    /// <summary>Widths on the board and in windows.</summary>
    public float sceneScale = 1, uiScale = 1;

    readonly List<Vector3> _positions = [];
    readonly List<Line> _lines = [];
    PoolResProcessor.PoolGameNode _poolObject;
    bool _isDead, _isReported;

    public Node? GameNode => _poolObject.node;

    public void OnCharacterDead()
    {
        // Set before the release, since empty _lines would make HookUpdate fetch the effect again.
        _isDead = true;
        Release();
    }

    protected override void HookStart()
    {
        if (Get<CharacterPerformer>() is { } figure)
            figure.deadAction += OnCharacterDead;
    }

    protected override void HookEnable() => _isDead = false;

    protected override void HookDisable() => Release();

    protected override void HookUpdate()
    {
        if (_isDead || _lines.Count > 0)
            return;
        _poolObject = PoolResProcessor.AllocateNodeAsync(effectPath).asset;
        if (_poolObject.node is not { } line)
            return;
        line.GetAllBelow(_lines, includeInactive: true);
        line.SetLayer(Node.Layer, withDescendants: true);
        // The width is chosen once, by the layer the figure has when the effect arrives.
        foreach (var part in _lines)
            part.WidthFactor = Node.Layer == Layers.UI ? uiScale : sceneScale;
    }

    protected override void HookLateUpdate()
    {
        if (_lines.Count == 0 || _poolObject.node is not { } line)
            return;
        if (startNode == null || endNode == null)
        {
            // Reported once per component, not in every frame.
            if (!_isReported)
                Log.Error($"{Node.Name}: 未绑定骨胳节点");
            _isReported = true;
            return;
        }
        (line.Position, line.LocalScale, line.Rotation) = (Node.Position, Node.Scale, Node.Rotation);
        var (from, to) = (startNode.Position, endNode.Position);
        _positions.Clear();
        _positions.Add(from);
        // A step of 0.4 gives points at 0, 0.4, 0.8 and the end. X and Z run straight while the
        // curve sets the height: from 2 down to 1, a curve value of 0.25 gives 1.75. A step of 0
        // or less would never finish, so it yields just the two ends.
        for (var t = lerpStep; t <= 1 && lerpStep > 0; t += lerpStep)
            _positions.Add(Vector3.Lerp(from, to, t) with { Y = from.Y + (to.Y - from.Y) * heightCurve.At(t) });
        _positions.Add(to);
        foreach (var part in _lines)
            part.Set(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_positions));
    }

    void Release()
    {
        if (_poolObject.node != null)
            _poolObject.FreeSelf(true);
        // Clearing both node and lines lets HookUpdate fetch a new effect later.
        _poolObject = default;
        _lines.Clear();
    }
}
