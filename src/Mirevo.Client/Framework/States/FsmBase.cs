/*
 * Holds the table of states by name, while the derived machines decide when to switch. Their
 * factories fill it through RegisterAll or RegisterSingletons; later requests resolve a name with
 * GetState and set CurrentState.
 */
using System.Reflection;

namespace Mirevo.Client.Framework;

/// <summary>Base of state machines: registers and finds states by name.</summary>
public abstract class FsmBase : IFsm
{
    readonly OrderedDictionary<string, IFsmState> _states = [];

    public IFsmState? CurrentState { get; protected set; }

    public string? CurrentStateName => CurrentState?.StateName;

    /// <summary>
    /// A new list at each read, so changing it doesn't change the machine.
    /// </summary>
    public List<IFsmState> AllStates => [.. _states.Values];

    /// <summary>Replaces a state with the same name.</summary>
    public void RegisterState(IFsmState state)
    {
        _states[state.StateName] = state;
        // FsmState.Active compares this machine's CurrentState with the state.
        state.ParentFsm = this;
    }

    /// <summary>
    /// Null, with a warning, for a null or unknown name; both machines then stay without a current
    /// state.
    /// </summary>
    public IFsmState? GetState(string? stateName)
    {
        if (stateName != null && _states.TryGetValue(stateName, out var state))
            return state;
        DebugLogger.LogWarning("Can not Find State: " + stateName);
        return null;
    }

    public T? GetState<T>() where T : FsmState<T> => GetState(FsmState<T>.Name) as T;

    public abstract void EnterState(string? stateName, object? arg = null);

    public abstract void LeaveCurrentState();

    public abstract void LeaveCurrentStateAsync(Action? callback);

    /// <summary>Creates and registers an object of every class with this key in the type registry.</summary>
    protected void RegisterAll(Type key)
    {
        foreach (var type in TypeFactory.GetTypes(key))
            if (TypeFactory.CreateInstance(type) is IFsmState state)
                RegisterState(state);
    }

    /// <summary>Like <see cref="RegisterAll"/>, for singletons.</summary>
    protected void RegisterSingletons(Type key)
    {
        // CreateInstance is declared on the generic base class, and reflection finds inherited
        // statics only with FlattenHierarchy.
        const BindingFlags inheritedStatic = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;
        // Types without such a method are skipped; an exception from Initialize arrives unwrapped.
        foreach (var type in TypeFactory.GetTypes(key))
            if (type.GetMethod("CreateInstance", inheritedStatic, [])?.Invoke(null, BindingFlags.DoNotWrapExceptions, null, null,
                null) is IFsmState state)
                RegisterState(state);
    }

    private protected static void Trace(string message)
    {
        if (DebugLogger.EnableNormalLog)
            Log.Info($"{message}\n{Environment.StackTrace}");
    }
}
