namespace Mirevo.Client.Framework;

public interface IFsm
{
    IFsmState? CurrentState { get; }

    List<IFsmState> AllStates { get; }

    void EnterState(string? stateName, object? arg = null);

    void LeaveCurrentState();

    /// <param name="callback">Called once the state has been left.</param>
    void LeaveCurrentStateAsync(Action? callback);
}
