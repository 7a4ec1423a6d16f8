namespace Mirevo.Client.UI;

public partial class InputListenerManager
{
    const int MaxSceneHits = 16;

    static readonly PriorityType[] _prioritySort =
        [PriorityType.UITigger, PriorityType.UI, PriorityType.UIBase, PriorityType.SceneTop,
            PriorityType.SceneTrigger, PriorityType.SceneObj];

    // shared by all callers: each list is only valid until the next call
    readonly List<HitResult> _uiHits = [];
    readonly List<RayHit> _sceneHits = [];
    readonly List<Node> _candidates = [];
    readonly RayHit[] _allRayCastHits = new RayHit[MaxSceneHits];
    (int Frame, Vector2 Place) _sceneLook = (-1, default);

    /// <summary>In pixels from the bottom left. Jumps to the next finger when the first one is lifted.</summary>
    public Vector2 CurrentPressPos
    {
        get
        {
            for (var i = 0; i < Input.Touches.Count; i++)
                if (Input.Touches[i].IsDown)
                    return Input.Touches[i].Position;
            return Input.Touches is [var lifted, ..] ? lifted.Position : Input.Pointer;
        }
    }

    /// <summary>Whether the finger is within a panel, whatever lies over it.</summary>
    public bool IsOver(RectNode panel) => PressOutside.Covers(panel, CurrentPressPos);

    public Vector3 GetInputMouseWorldPos() => UISystem.Instance.Camera_.Ray(CurrentPressPos).Origin;

    /// <summary>Controls under the finger, topmost first.</summary>
    public List<HitResult> GetCurSelectUIList()
    {
        if (EventSystem.Current is null)
            _uiHits.Clear();
        else
            EventSystem.RaycastAll(CurrentPressPos, _uiHits);
        return _uiHits;
    }

    /// <summary>Scene objects under the finger, nearest first.</summary>
    public List<RayHit> GetCurSelectObjectListInScene()
    {
        var look = (Time.Frame, CurrentPressPos);
        if (_sceneLook == look)
            return _sceneHits;
        _sceneLook = look;
        _sceneHits.Clear();
        if (Camera.Main is { } camera)
        {
            var count = Collider.RayCast(camera.Ray(CurrentPressPos), float.PositiveInfinity, -1, _allRayCastHits);
            _sceneHits.AddRange(_allRayCastHits.AsSpan(0, count));
        }
        return _sceneHits;
    }

    /// <summary>Everything under the finger: controls, then scene objects.</summary>
    public List<Node> GetCurSelectObject()
    {
        _candidates.Clear();
        foreach (var hit in GetCurSelectUIList())
            if (hit.Node is { } node)
                _candidates.Add(node);
        foreach (var hit in GetCurSelectObjectListInScene())
            if (hit.Collider != null)
                _candidates.Add(hit.Node);
        return _candidates;
    }

    /// <summary>
    /// Finds the listener for a press at this point. The highest priority wins, then the topmost object. On the same object, listeners for
    /// a type go first.
    /// </summary>
    public (Type? Type, Node? Node) GetSelectObject()
    {
        var found = GetCurSelectObject();
        foreach (var priority in _prioritySort)
            foreach (var node in found)
            {
                foreach (var target in _types)
                    if (target.Priority == priority && TouchRaycaster.Carries(node, target.Key))
                        return (target.Key, node);
                if (_objects.TryGetValue(node, out var own) && own.Priority == priority)
                    return (null, node);
            }
        return (null, null);
    }

    /// <summary>For callers with their own targets. Returns the object for the first type found under the finger.</summary>
    /// <param name="types">Component types. <see cref="RectNode"/> means any control.</param>
    public Node? GetSelectObject(params Type[] types)
    {
        _candidates.Clear();
        foreach (var hit in GetCurSelectUIList())
            if (hit.Node is { } node)
                _candidates.Add(node);
        foreach (var type in types)
            if (TouchRaycaster.RayCast(type, 0, -1) is { } node)
                _candidates.Add(node);
        foreach (var type in types)
            foreach (var node in _candidates)
                if (!_ignoreList.Contains(node) && TouchRaycaster.Carries(node, type))
                    return node;
        return null;
    }
}
