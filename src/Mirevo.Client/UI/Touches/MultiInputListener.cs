namespace Mirevo.Client.UI;

/// <summary>Several listeners for the same type of target. The newest is notified first.</summary>
public class MultiInputListener() : InputListener(new InputCallback())
{
    public readonly List<InputCallback> MultiCallback = [];

    public override void OnPointerDown()
    {
        CurState = State.None;
        Tell(static callback => callback.PressCallBack?.Invoke());
    }

    /// <summary>If nobody listens, a slow click is still a click.</summary>
    public override void OnLongPress()
    {
        if (MultiCallback.Exists(static callback => callback.LongPressCallBack is not null))
            Become(State.LongPress, static callback => callback.LongPressCallBack?.Invoke());
    }

    public override void OnExplain(bool isAsked)
    {
        CurState = State.None;
        if (isAsked || MultiCallback.TrueForAll(static callback => callback.CancelCallBack is not null))
            OnLongPress();
    }

    public override void OnExplainEnd()
    {
        if (CurState == State.LongPress)
            Tell(static callback => callback.CancelCallBack?.Invoke(State.LongPress));
        CurState = State.None;
    }

    public override void OnDoubleClick() => Become(State.Double, static callback => callback.DoubleClickCallBack?.Invoke());

    public override void OnDrag()
    {
        if (CurState == State.LongPress)
            Tell(static callback => callback.CancelCallBack?.Invoke(State.LongPress));
        CurState = State.Drag;
        Tell(static callback => callback.DragCallBack?.Invoke());
    }

    public override void OnPointerUp()
    {
        Become(State.Click, static callback => callback.ClickCallBack?.Invoke());
        for (var i = MultiCallback.Count - 1; i >= 0; i--)
            if (i < MultiCallback.Count)
                MultiCallback[i].CancelCallBack?.Invoke(CurState);
    }

    public override void OnPointEnter()
    {
        if (IsSelect)
            return;
        IsSelect = true;
        Tell(static callback => callback.PointEnterCallBack?.Invoke());
    }

    public override void OnPointExit()
    {
        if (!IsSelect)
            return;
        IsSelect = false;
        Tell(static callback => callback.PointExitCallBack?.Invoke());
    }

    void Become(State state, Action<InputCallback> tell)
    {
        if (CurState != State.None)
            return;
        CurState = state;
        Tell(tell);
    }

    void Tell(Action<InputCallback> tell)
    {
        for (var i = MultiCallback.Count - 1; i >= 0; i--)
            if (i < MultiCallback.Count) // a callback may remove others
                tell(MultiCallback[i]);
    }
}
