using System.Collections;

namespace Mirevo.Client.Framework;

/// <summary>
/// A state machine with a stack of requested states, so that windows can go back. A request changes the top of the stack; the current state
/// then follows through a transition, which starts at the end of the frame and waits for the leave and enter animations of the states.
/// </summary>
public class StackFsm(string? defaultStateName) : FsmBase
{
    readonly List<FsmStateParam> _stack = [];
    readonly string? _defaultStateName = defaultStateName;

    /// <summary>The current state's request until that state has been left, the destination's from then on.</summary>
    FsmStateParam _curStateParam;
    bool _isTransition;
    Routine? _coTransition;
    Action? _leaveCallback;

    /// <summary>Phase, name of the old state, name of the new one.</summary>
    public event Action<eFsmStateChange, string?, string?>? StateChangeCallback;

    /// <summary>True from the end of the frame in which a transition was requested until it is complete or has failed.</summary>
    public bool IsTransition => _isTransition && _coTransition is { IsOver: false };

    /// <summary>The last requested state. The transition to it may still be running.</summary>
    public string? TopStateName => Top.Name;

    /// <summary>The state that <see cref="GoBack"/> would return to.</summary>
    public string? LastStateName => _stack.Count < 2 ? null : _stack[^2].Name;

    FsmStateParam Top => _stack.Count == 0 ? FsmStateParam.Empty : _stack[^1];

    public static StackFsm Create<T>(string? defaultStateName)
    {
        var fsm = new StackFsm(defaultStateName);
        fsm.RegisterAll(typeof(T));
        return fsm;
    }

    [MethodInvoke("CreateInstance")]
    public static StackFsm CreateSingleton<TAttr>(string? defaultStateName) where TAttr : TypeRegisterAttribute
    {
        var fsm = new StackFsm(defaultStateName);
        fsm.RegisterSingletons(typeof(TAttr));
        return fsm;
    }

    public bool HasState(string? stateName) => GetState(stateName) != null;

    public override void EnterState(string? stateName, object? arg = null)
    {
        var request = new FsmStateParam(stateName, arg);
        if (_stack.Count > 0 && Top == request)
            return;
        Trace("EnterState:" + stateName);
        if (_stack.Count > 0)
        {
            if (GetState(Top.Name) is not { CanGoBack: true })
                _stack.RemoveAt(_stack.Count - 1);
            // Entering a state again removes its earlier visit and everything before it.
            _stack.RemoveRange(0, _stack.FindLastIndex(entry => entry.Name == stateName) + 1);
        }
        _stack.Add(request);
        DoTransitState();
    }

    /// <summary>Returns to the previous state, or else to the default one. False if there is neither.</summary>
    public bool GoBack()
    {
        switch (_stack.Count)
        {
            case 0:
            case 1 when string.IsNullOrEmpty(_defaultStateName):
                return false;
            case 1:
                GoBackToDefault();
                return true;
            default:
                _stack.RemoveAt(_stack.Count - 1);
                DoTransitState();
                return true;
        }
    }

    /// <summary>Returns to the default state and forgets the way: the lowest entry can be another state.</summary>
    public void GoBackToDefault()
    {
        _stack.Clear();
        EnterState(_defaultStateName);
    }

    /// <summary>Returns to the lowest entry with this name. If there is none, leaves all states. False only for an empty stack.</summary>
    public bool TryTracebackState(string? StateName)
    {
        if (_stack.Count == 0)
            return false;
        var kept = _stack.FindIndex(entry => entry.Name == StateName) + 1;
        _stack.RemoveRange(kept, _stack.Count - kept);
        DoTransitState();
        return true;
    }

    /// <summary>Removes all entries with this name from the stack, without leaving the current state.</summary>
    public void RemoveTargetState(string? stateName) => _stack.RemoveAll(entry => entry.Name == stateName);

    /// <summary>Changes the argument of the lowest entry with this name, for when it is returned to.</summary>
    public void UpdateStateParam(string? _name, object? _arg)
    {
        var index = _stack.FindIndex(entry => entry.Name == _name);
        if (index >= 0)
            _stack[index] = new FsmStateParam(_name, _arg);
    }

    /// <summary>Leaves immediately, without animation.</summary>
    public override void LeaveCurrentState()
    {
        StopTransition();
        _stack.Clear();
        LeaveState();
        CurrentState = null;
        _curStateParam.Clear();
    }

    public override void LeaveCurrentStateAsync(Action? callback)
    {
        StopTransition();
        _stack.Clear();
        if (CurrentState == null)
        {
            _curStateParam.Clear();
            callback?.Invoke();
            return;
        }
        _leaveCallback = callback;
        DoTransitState();
    }

    void StopTransition()
    {
        Scheduler.Instance.StopRoutine(ref _coTransition);
        _isTransition = false;
    }

    void DoTransitState()
    {
        if (IsTransition && (Top.Name ?? "") == (_curStateParam.Name ?? ""))
            return;
        StopTransition();
        Scheduler.Instance.StartRoutine(Guarded(TransitState()), ref _coTransition);
    }

    /// <summary>If a state throws, logs that and ends the transition.</summary>
    IEnumerator Guarded(IEnumerator transition)
    {
        while (TryStep(transition))
            yield return transition.Current;
    }

    bool TryStep(IEnumerator transition)
    {
        try
        {
            return transition.MoveNext();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"State {CurrentStateName}, on the way to {Top.Name}");
            return false;
        }
    }

    IEnumerator TransitState()
    {
        yield return Wait.EndOfFrame;
        _isTransition = true;
        var dest = Top;
        if (dest.Name == _curStateParam.Name)
        {
            Refresh(dest);
            _isTransition = false;
            yield break;
        }

        var oldName = CurrentStateName;
        StateChangeCallback?.Invoke(eFsmStateChange.BeginChange, oldName, dest.Name);
        if (CurrentState != null)
        {
            CurrentState.LeaveProcessTrigger();
            for (var prepared = false; CurrentState is { TransitionStatus: not eFsmStateTransition.Accomplish } old;)
            {
                if (!prepared && old.TransitionStatus == eFsmStateTransition.LeaveInTransition)
                {
                    prepared = true;
                    GetState(dest.Name)?.Preprocess();
                }
                yield return null;
            }
            if (CurrentState == null)
                LogHandler.Instance.AddException("DoCorTransitState CurrentState=null When Leave");
            LeaveState();
            dest = Top; // whoever asks for a state while it fades out gets it back
        }

        CurrentState = null;
        _curStateParam.Clear();
        StateChangeCallback?.Invoke(eFsmStateChange.OldLeave, oldName, dest.Name);
        _curStateParam = dest;
        if (string.IsNullOrEmpty(dest.Name) || GetState(dest.Name) is not { } next)
        {
            _isTransition = false;
            yield break;
        }

        CurrentState = next;
        next.OnEnterState(dest.Param);
        next.EnterProcessTrigger();
        while (CurrentState is { TransitionStatus: not eFsmStateTransition.Accomplish })
            yield return null;
        if (CurrentState == null)
            LogHandler.Instance.AddException("DoCorTransitState CurrentState=null When Enter");

        StateChangeCallback?.Invoke(eFsmStateChange.NewEnter, oldName, dest.Name);
        _isTransition = false;
    }

    void LeaveState()
    {
        CurrentState?.OnLeaveState();
        var callback = _leaveCallback;
        _leaveCallback = null;
        callback?.Invoke();
    }

    /// <summary>Called if the requested state is the current one. Only the argument can be different.</summary>
    void Refresh(FsmStateParam dest)
    {
        if (ReferenceEquals(dest.Param, _curStateParam.Param))
            return;
        _curStateParam = dest;
        CurrentState?.OnRefreshState(dest.Param);
    }
}
