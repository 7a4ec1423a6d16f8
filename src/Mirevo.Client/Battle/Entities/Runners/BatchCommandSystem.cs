namespace Mirevo.Client.Battle;

public interface IBatchCommand<TCmd, TSystem>
{
    void OnExecute(RawList<TCmd> commands, TSystem system);
}

/// <summary>Collects commands and passes them to their handlers at each update.</summary>
/// <typeparam name="T">The system's own class.</typeparam>
public abstract class BatchCommandSystem<T> : EntitySystem where T : BatchCommandSystem<T>
{
    readonly List<IExecuter> __executers = [];

    interface IExecuter : IDisposable
    {
        void Run(T system);
    }

    /// <summary>The commands for this handler. Cleared after each update.</summary>
    public RawList<TCmd> GetExecuterCommandList<TCmd, TExecuter>() where TExecuter : IBatchCommand<TCmd, T>, new()
    {
        foreach (var known in __executers)
            if (known is EffectExecuter<TCmd, TExecuter> match) return match.cmdList;
        var executer = new EffectExecuter<TCmd, TExecuter>();
        __executers.Add(executer);
        return executer.cmdList;
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < __executers.Count; i++) __executers[i].Run((T)this); // handlers may add more lists
    }

    protected override void OnDestroy()
    {
        foreach (var executer in __executers) executer.Dispose();
        __executers.Clear();
    }

    sealed class EffectExecuter<TCmd, TExecuter> : IExecuter where TExecuter : IBatchCommand<TCmd, T>, new()
    {
        public readonly RawList<TCmd> cmdList = new(Lifetime.Persistent);
        readonly TExecuter __executer = new();

        public void Run(T system)
        {
            if (cmdList.Count == 0) return;
            __executer.OnExecute(cmdList, system);
            cmdList.Clear();
        }

        public void Dispose() => cmdList.Dispose();
    }
}
