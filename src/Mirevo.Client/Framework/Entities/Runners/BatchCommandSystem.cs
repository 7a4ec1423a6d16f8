/*
 * Keeps one command list and one handler instance for each pair of command and handler type.
 * Callers fetch a list with GetExecuterCommandList and add to it; OnUpdate then runs the handlers
 * in the order in which their lists were first requested.
 */
namespace Mirevo.Client.Framework;

public interface IBatchCommand<TCmd, TSystem>
{
    void OnExecute(RawList<TCmd> commands, TSystem system);
}

/// <summary>Collects commands and passes them to their handlers at each update.</summary>
/// <typeparam name="T">The system's own class.</typeparam>
public abstract class BatchCommandSystem<T> : EntitySystem where T : BatchCommandSystem<T>
{
    readonly List<IExecuter> _executers = [];

    /// <summary>
    /// Hides the command and handler types, so that differently typed lists fit into one
    /// collection.
    /// </summary>
    interface IExecuter : IDisposable
    {
        void Run(T system);
    }

    /// <summary>The commands for this handler. Cleared after each update.</summary>
    public RawList<TCmd> GetExecuterCommandList<TCmd, TExecuter>() where TExecuter : IBatchCommand<TCmd, T>, new()
    {
        foreach (var known in _executers)
            if (known is EffectExecuter<TCmd, TExecuter> match)
                return match.cmdList;
        var executer = new EffectExecuter<TCmd, TExecuter>();
        _executers.Add(executer);
        return executer.cmdList;
    }

    protected override void OnUpdate()
    {
        // Count is read again each time, so a list added by a handler still runs in this update.
        // Commands that handler 1 adds to list 0 wait for the next one.
        for (var i = 0; i < _executers.Count; i++)
            _executers[i].Run((T)this); // handlers may add more lists
    }

    protected override void OnDestroy()
    {
        foreach (var executer in _executers)
            executer.Dispose();
        _executers.Clear();
    }

    sealed class EffectExecuter<TCmd, TExecuter> : IExecuter where TExecuter : IBatchCommand<TCmd, T>, new()
    {
        public readonly RawList<TCmd> cmdList = new(Lifetime.Persistent);
        readonly TExecuter _executer = new();

        public void Run(T system)
        {
            if (cmdList.Count == 0)
                return;
            // The handler gets the list itself, not a copy, and must not use its contents after
            // returning, as they are cleared next.
            _executer.OnExecute(cmdList, system);
            cmdList.Clear();
        }

        public void Dispose() => cmdList.Dispose();
    }
}
