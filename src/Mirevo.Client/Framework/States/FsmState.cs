namespace Mirevo.Client.Framework;

/// <summary>A state named after its class.</summary>
public abstract class FsmState<T> : IFsmState where T : FsmState<T>
{
    public static readonly string Name = typeof(T).Name;

    eFsmStateTransition _transitionStatus = eFsmStateTransition.Accomplish;

    public string StateName => Name;

    public IFsm? ParentFsm { get; set; }

    public bool Active => ReferenceEquals(ParentFsm?.CurrentState, this);

    public abstract void OnEnterState(object? arg);

    public abstract void OnLeaveState();

    public virtual eFsmStateTransition TransitionStatus { get => _transitionStatus; set => _transitionStatus = value; }

    public virtual void OnRefreshState(object? arg) { }

    public virtual bool CanGoBack => true;

    public virtual void EnterProcessTrigger() { }

    public virtual void LeaveProcessTrigger() { }

    public virtual void Preprocess() { }
}
