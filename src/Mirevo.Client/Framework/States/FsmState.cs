namespace Mirevo.Client.Framework;

/// <summary>A state named after its class.</summary>
public abstract class FsmState<T> : IFsmState where T : FsmState<T>
{
    public static readonly string Name = typeof(T).Name;

    eFsmStateTransition _transitionStatus = eFsmStateTransition.Accomplish;
    Ends _ends;

    public string StateName => Name;

    public IFsm? ParentFsm { get; set; }

    public bool Active => ReferenceEquals(ParentFsm?.CurrentState, this);

    public abstract void OnEnterState(object? arg);

    public abstract void OnLeaveState();

    void IFsmState.OnLeaveState() => LeaveNow();

    /// <summary>For whoever can't wait until the state machine leaves it.</summary>
    public void LeaveNow()
    {
        _ends.Run();
        OnLeaveState();
    }

    public virtual eFsmStateTransition TransitionStatus { get => _transitionStatus; set => _transitionStatus = value; }

    public virtual void OnRefreshState(object? arg) { }

    public virtual bool CanGoBack => true;

    public virtual void EnterProcessTrigger() { }

    public virtual void LeaveProcessTrigger() { }

    public virtual void Preprocess() { }

    /// <summary>Calls <paramref name="listener"/> at each <paramref name="signal"/>, until the state is left.</summary>
    protected void When<TListener>(SignalBase<TListener> signal, TListener listener) where TListener : Delegate =>
        AtEnd(signal.Begin(listener));

    /// <summary>Ends what begins now when the state is left.</summary>
    protected void AtEnd(Action end) => _ends.Add(end);
}
