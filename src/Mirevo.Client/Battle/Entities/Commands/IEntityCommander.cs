namespace Mirevo.Client.Battle;

/// <summary>Applies the commands of one kind.</summary>
public interface IEntityCommander<T>
{
    void Execute(IEntityCommandContext<T> context, EntityCommandSystem system);
}

/// <summary>The commands that wait for a commander, in the order in which their queues were handed out.</summary>
public interface IEntityCommandContext<T>
{
    /// <summary>False when none is left.</summary>
    bool TryDequeue(out T command);
}

/// <summary>Hands out queues for commands of one kind. Each is good until the command system's next update.</summary>
public interface IEntityCommandFactory<T>
{
    EntityCommandQueue<T> Create();
}
