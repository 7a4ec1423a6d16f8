namespace Mirevo.Client.Framework;

public interface IFsmState
{
    string StateName { get; }

    IFsm? ParentFsm { get; set; }

    /// <summary>If false, the state is removed from the stack when another one is entered.</summary>
    bool CanGoBack { get; }

    void OnEnterState(object? arg);

    void OnLeaveState();

    /// <summary>Called when the current state is entered again with another argument.</summary>
    void OnRefreshState(object? arg);

    /// <summary>Called before the state is entered, while the old one is still closing.</summary>
    void Preprocess();

    eFsmStateTransition TransitionStatus { get; set; }

    /// <summary>Starts the enter animation, if there is one: the machine waits for <see cref="TransitionStatus"/>.</summary>
    void EnterProcessTrigger();

    void LeaveProcessTrigger();
}
