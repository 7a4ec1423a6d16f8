namespace Mirevo.Client.Framework;

/// <summary>Applies the commands of one kind.</summary>
public interface IEntityCommander<T>
{
    void Execute(IEntityCommandContext<T> context, EntityCommandSystem system);
}

/// <summary>The waiting commands of a commander, in the order their queues were created.</summary>
public interface IEntityCommandContext<T>
{
    /// <summary>Returns false if there are none left.</summary>
    bool TryDequeue(out T command);
}

/// <summary>Creates queues for commands of one kind. Each can be used until the command system's next update.</summary>
public interface IEntityCommandFactory<T>
{
    EntityCommandQueue<T> Create();
}
