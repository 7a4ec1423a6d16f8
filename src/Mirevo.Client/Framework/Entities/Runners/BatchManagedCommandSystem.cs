/*
 * Works with ordinary lists, so that commands may hold references. GetExecuterCommandList finds or
 * creates the list for a pair of command and handler type, and OnUpdate hands each list that isn't
 * empty to its handler, in the order of first request.
 */
namespace Mirevo.Client.Framework;

public interface IBatchCommandManaged<TCmd, TSystem>
{
    void OnExecute(List<TCmd> commands, TSystem system);
}

/// <summary>Like <see cref="BatchCommandSystem{T}"/>, for commands that contain objects.</summary>
/// <typeparam name="T">The system's own class.</typeparam>
public abstract class BatchManagedCommandSystem<T> : EntitySystem where T : BatchManagedCommandSystem<T>
{
    readonly List<IExecuter> _executers = [];

    interface IExecuter
    {
        void Run(T system);
    }

    /// <summary>The commands for this handler. Cleared after each update.</summary>
    public List<TCmd> GetExecuterCommandList<TCmd, TExecuter>() where TExecuter : IBatchCommandManaged<TCmd, T>, new()
    {
        // Both types must match: a handler class that implements the interface for two command
        // types gets two lists and two instances.
        foreach (var known in _executers)
            if (known is EffectExecuter<TCmd, TExecuter> match)
                return match.cmdList;
        var executer = new EffectExecuter<TCmd, TExecuter>();
        _executers.Add(executer);
        return executer.cmdList;
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < _executers.Count; i++)
            _executers[i].Run((T)this); // handlers may add more lists
    }

    /// <summary>
    /// The lists need no disposal. One fetched earlier still accepts commands, but no update runs
    /// them any more.
    /// </summary>
    protected override void OnDestroy() => _executers.Clear();

    sealed class EffectExecuter<TCmd, TExecuter> : IExecuter where TExecuter : IBatchCommandManaged<TCmd, T>, new()
    {
        public readonly List<TCmd> cmdList = [];
        readonly TExecuter _executer = new();

        public void Run(T system)
        {
            if (cmdList.Count == 0)
                return;
            _executer.OnExecute(cmdList, system);
            // Also drops the references to the commands' objects, so the list doesn't keep them
            // alive.
            cmdList.Clear();
        }
    }
}
