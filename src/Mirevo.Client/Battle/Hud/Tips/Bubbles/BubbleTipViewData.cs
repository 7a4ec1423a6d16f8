namespace Mirevo.Client.Battle;

/// <summary>The content of a bubble and what it points at.</summary>
public class BubbleTipViewData
{
    public Node? Target;
    public object? Data;

    /// <summary>The target is a figure inside a window.</summary>
    public bool IsUIModel;

    /// <summary>Moves along with the target.</summary>
    public bool IsFollow;

    /// <summary>Closes on any press outside.</summary>
    public bool IsSetClickClose;

    public Vector3 OffsetPos;
    public OrderType OverrideOrder = OrderType.Top;

    /// <summary>Takes the place of the side that the bubble prefers.</summary>
    public UIBubbleTipElement.AdaptionDir OverrideDir;

    RectNode? _uiTarget;

    public BubbleTipViewData(object? data) => Data = data;

    public BubbleTipViewData(Node? target, object? data) => (Target, Data) = (target, data);

    public BubbleTipViewData(bool isUIModel, Node? target, object? data) : this(target, data) => IsUIModel = isUIModel;

    public BubbleTipViewData(Node? target, object? data, bool isSetClickClose,
        UIBubbleTipElement.AdaptionDir overrideDir = UIBubbleTipElement.AdaptionDir.None)
        : this(target, data) => (IsSetClickClose, OverrideDir) = (isSetClickClose, overrideDir);

    /// <summary>What a bubble lies above.</summary>
    public enum OrderType { None = 0, UI = 0, Top = 1010, Scene = -1000 }

    public void Install() => _uiTarget = Target as RectNode;

    /// <summary>The middle of the target, in pixels from the bottom left.</summary>
    public Vector2 FindTargetPos()
    {
        if (Target == null)
            return Vector2.Zero;
        var place = _uiTarget is { } control ? control.PointToWorld(new Vector3(control.Rect.Center, 0)) : Target.Position;
        var camera = _uiTarget != null || IsUIModel ? UISystem.Instance.Camera_ : Camera.Main;
        return camera?.WorldToScreen(place).AsVector2() ?? Vector2.Zero;
    }

    /// <summary>From the middle of a control to its edges, as a window measures it.</summary>
    public Vector2 FindTargetReach(RectNode window) =>
        _uiTarget is { } control ? control.Size / 2 * (control.Scale.X / window.Scale.X) : Vector2.Zero;
}
