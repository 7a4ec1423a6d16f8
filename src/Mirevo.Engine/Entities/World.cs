namespace Mirevo.Engine;

/// <summary>Entities and the systems that work on them. The game has one, <see cref="Default"/>, from its start to its end.</summary>
public sealed partial class World : IDisposable
{
    int _locks;
    Query? _lockedBy;

    public World(string name)
    {
        Name = name;
        Entities = new(this);
        Initialisation = GetOrCreate<InitialisationGroup>();
        Simulation = GetOrCreate<SimulationGroup>();
        Presentation = GetOrCreate<PresentationGroup>();
    }

    /// <summary>None before <see cref="Start"/> and after its disposal.</summary>
    public static World? Default { get; private set; }

    public string Name { get; }

    public EntityManager Entities { get; }

    public bool IsDisposed { get; private set; }

    /// <summary>Rises around each system's update. Every write leaves its number on what was written.</summary>
    internal uint Version { get; private set; } = 1;

    internal int ThreadId { get; } = Environment.CurrentManagedThreadId;

    internal EntitySystem? Running { get; private set; }

    internal string RunningText => Running is null ? "" : $" (running {Running.GetType().Name})";

    /// <summary>A query of no system.</summary>
    public QueryBuilder Find() => new(this, null);

    /// <summary>Ends the systems in reverse order of their making. Objects on entities belong to others and stay as they are.</summary>
    public void Dispose()
    {
        if (IsDisposed)
            return;
        IsDisposed = true;
        EndSystems();
        if (Default == this)
            Stop();
    }

    /// <summary>No entity may come, go or change its types until <see cref="Unlock"/>.</summary>
    internal void Lock(Query? query)
    {
        _locks++;
        _lockedBy = query;
    }

    internal void Unlock() => _locks--;

    internal void RequireOpen(string operation)
    {
        if (_locks > 0)
            ThrowLocked(operation);
        Guard.MainThread(this, operation);
    }

    internal EntitySystem? Enter(EntitySystem system)
    {
        var outer = Running;
        Running = system;
        Version++;
        return outer;
    }

    /// <summary>What is written from here on is newer than all that the system saw.</summary>
    internal void Leave(EntitySystem? outer)
    {
        Running = outer;
        Version++;
    }

    void ThrowLocked(string operation) => throw new InvalidOperationException(
        $"No {operation} while the chunks of {_lockedBy?.ToString() ?? "a job"} are walked over{RunningText}: "
        + "collect the entities first, queue commands, or walk over Each().");
}
