namespace Mirevo.Client.Framework;

public interface IFsmState
{
    string StateName { get; }

    IFsm? ParentFsm { get; set; }

    /// <summary>A state that can't be gone back to leaves the stack when another one is entered.</summary>
    bool CanGoBack { get; }

    void OnEnterState(object? arg);

    void OnLeaveState();

    /// <summary>The state is asked for again with another argument.</summary>
    void OnRefreshState(object? arg);

    /// <summary>The state comes next; the old one is still animating out.</summary>
    void Preprocess();

    eFsmStateTransition TransitionStatus { get; set; }

    /// <summary>Starts the enter animation, if there is one: the machine waits for <see cref="TransitionStatus"/>.</summary>
    void EnterProcessTrigger();

    void LeaveProcessTrigger();
}
