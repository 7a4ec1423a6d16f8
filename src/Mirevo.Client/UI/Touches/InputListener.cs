namespace Mirevo.Client.UI;

/// <summary>Detects clicks, double clicks, long presses and drags for one registration. Each press becomes only one of them.</summary>
public class InputListener(InputCallback callback)
{
    /// <summary>A finger is over the object.</summary>
    public bool IsSelect;

    public State CurState;

    public readonly InputCallback Callback = callback;

    public enum State { None, Click, LongPress, Touch, Drag, CancelTouch, Double }

    public virtual void OnPointerDown()
    {
        CurState = State.None;
        Callback.PressCallBack?.Invoke();
    }

    public virtual void OnLongPress() => Become(State.LongPress, Callback.LongPressCallBack);

    public virtual void OnDoubleClick() => Become(State.Double, Callback.DoubleClickCallBack);

    public virtual void OnDrag()
    {
        if (CurState == State.LongPress)
        {
            Callback.CancelCallBack?.Invoke(State.LongPress);
            CurState = State.None;
        }
        CurState = State.Drag;
        Callback.DragCallBack?.Invoke();
    }

    public virtual void OnPointerUp()
    {
        Become(State.Click, Callback.ClickCallBack);
        Callback.CancelCallBack?.Invoke(CurState);
    }

    public virtual void OnPointEnter()
    {
        if (IsSelect)
            return;
        IsSelect = true;
        Callback.PointEnterCallBack?.Invoke();
    }

    public virtual void OnPointExit()
    {
        if (!IsSelect)
            return;
        IsSelect = false;
        Callback.PointExitCallBack?.Invoke();
    }

    /// <summary>A mouse rests here, or asks by a right click. What has only to be held for a tip shows that, too.</summary>
    /// <param name="isAsked">Else only what goes again with the mouse may come.</param>
    public virtual void OnExplain(bool isAsked)
    {
        CurState = State.None;
        if (isAsked || Callback is { IsKnown: false, CancelCallBack: not null })
            Become(State.LongPress, Callback.LongPressCallBack
                ?? (Callback is { CancelCallBack: not null, ClickCallBack: null, DragCallBack: null } ? Callback.PressCallBack : null));
    }

    public virtual void OnExplainEnd()
    {
        if (CurState == State.LongPress)
            Callback.CancelCallBack?.Invoke(State.LongPress);
        CurState = State.None;
    }

    /// <summary>Only changes to states with a listener. Otherwise the press can still become something else.</summary>
    void Become(State state, Action? callback)
    {
        if (callback is null || CurState != State.None)
            return;
        CurState = state;
        callback();
    }
}
