namespace Mirevo.Client.UI;

/// <summary>A mouse can ask without pressing: resting on a target for a moment, or a right click, explains it like a long press.</summary>
public partial class InputListenerManager
{
    /// <summary>Real seconds without a movement.</summary>
    public static readonly float HoverTime = .5f;

    Vector2 _mouse;

    /// <summary>When the mouse came to rest; null once it has been answered, until it moves again.</summary>
    double? _restsSince;

    bool _isExplaining;

    /// <summary>Something more important comes up while the mouse rests.</summary>
    public void StopExplaining()
    {
        if (_isExplaining)
            EndExplaining();
    }

    void FollowMouse()
    {
        var (hasMoved, isAsking) = (Input.Pointer != _mouse, Input.IsHeld(MouseButton.Right));
        _mouse = Input.Pointer;
        if (hasMoved)
            _restsSince = Time.UnscaledNow;
        if (_isExplaining && (Input.WasReleased(MouseButton.Right) || hasMoved && !isAsking && GetSelectObject().Node != CurSelectObject))
            EndExplaining();
        if (!_isExplaining && Input.WasPressed(MouseButton.Right))
            Explain(isAsked: true);
        else if (!_isExplaining && !isAsking && IsOpenLongPress && Time.UnscaledNow - _restsSince >= HoverTime)
            Explain(isAsked: false);
    }

    /// <param name="isAsked">By a right click, which may also be for the ground: that shows signs above all pieces.</param>
    void Explain(bool isAsked)
    {
        _restsSince = null;
        if (!IsOpenLongPress)
            return;
        (CurSelectObjectType, CurSelectObject) = GetSelectObject();
        if (!isAsked && (CurSelectObject == null || CurSelectObjectType == typeof(UIInputBlock)))
        {
            UIPictureHint.Explain(GetCurSelectUIList() is [var top, ..] ? top.Node : null);
            return;
        }
        _isExplaining = true;
        Tell(isAsked ? static listener => listener.OnExplain(true) : static listener => listener.OnExplain(false));
        if (isAsked)
            TouchLongPressCallback.Invoke();
    }

    /// <summary>Whoever opened something for a long press closes it when the finger is lifted.</summary>
    void EndExplaining()
    {
        _isExplaining = false;
        Tell(static listener => listener.OnExplainEnd());
        TouchUpEvents.Invoke();
        (CurSelectObjectType, CurSelectObject) = (null, null);
    }
}
