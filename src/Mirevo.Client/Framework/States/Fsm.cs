namespace Mirevo.Client.Framework;

/// <summary>
/// A state machine that changes its state immediately. Requests from within a state's callback are handled when the callback returns;
/// if there are several, only the last is used.
/// </summary>
public class Fsm : FsmBase
{
    object? _curStateArg;
    FsmStateParam _destParam;
    bool _isProcessing;

    public static Fsm Create<T>()
    {
        var fsm = new Fsm();
        fsm.RegisterAll(typeof(T));
        return fsm;
    }

    [MethodInvoke("CreateInstance")]
    public static Fsm CreateSingleton<TAttr>() where TAttr : TypeRegisterAttribute
    {
        var fsm = new Fsm();
        fsm.RegisterSingletons(typeof(TAttr));
        return fsm;
    }

    /// <summary>Entering the current state with another argument refreshes it. An empty name only leaves the current state.</summary>
    public override void EnterState(string? stateName, object? arg = null)
    {
        var request = new FsmStateParam(stateName, arg);
        if (request == _destParam)
            return;
        Trace("EnterState:" + stateName);
        _destParam = request;
        ProcessChangeState();
    }

    public override void LeaveCurrentState()
    {
        _destParam.Clear();
        ProcessChangeState();
    }

    public override void LeaveCurrentStateAsync(Action? callback)
    {
        LeaveCurrentState();
        callback?.Invoke();
    }

    void ProcessChangeState()
    {
        if (_isProcessing)
            return;
        _isProcessing = true;
        try
        {
            while (TakeStep())
            {
            }
        }
        catch
        {
            _destParam = new FsmStateParam(CurrentStateName, _curStateArg); // so that the request can be repeated
            throw;
        }
        finally
        {
            _isProcessing = false;
        }
        Trace("ProcessChangeState:" + CurrentStateName);
    }

    /// <returns>Whether a state was called. It may have requested another one.</returns>
    bool TakeStep()
    {
        if (_destParam.Name == CurrentStateName)
        {
            if (ReferenceEquals(_destParam.Param, _curStateArg))
                return false;
            _curStateArg = _destParam.Param;
            CurrentState?.OnRefreshState(_curStateArg);
            return true;
        }

        if (CurrentState is { } old)
        {
            old.OnLeaveState();
            CurrentState = null;
        }
        _curStateArg = _destParam.Param;
        if (string.IsNullOrEmpty(_destParam.Name) || GetState(_destParam.Name) is not { } next)
            return false;
        CurrentState = next;
        next.OnEnterState(_curStateArg);
        return true;
    }
}
