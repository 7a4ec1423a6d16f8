namespace Mirevo.Engine;

/// <summary>Works on entities once a frame, or whenever somebody calls <see cref="Update"/>.</summary>
public abstract class EntitySystem
{
    readonly List<Query> _queries = [];
    readonly bool _isAlways;

    protected EntitySystem() => _isAlways = GetType().IsDefined(typeof(RunAlwaysAttribute), inherit: true);

    public World World { get; private set; } = null!;

    public EntityManager Entities => World.Entities;

    /// <summary>A disabled system keeps everything it has and skips its updates.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Seconds of the game since the last frame.</summary>
    protected static float DeltaTime => Time.Delta;

    /// <summary>Changes that happen as soon as the running update is over.</summary>
    protected AfterCommands After { get; } = new();

    /// <summary>The world's version at the previous update: newer writes are changes to this system.</summary>
    internal uint SeenVersion { get; private set; }

    /// <summary>
    /// Skipped while the system is disabled, and while none of its queries finds an entity;
    /// a system without queries, or marked to run always, asks nobody.
    /// </summary>
    public void Update()
    {
        Guard.MainThread(World, "updating a system");
        if (!Enabled || !IsDue())
            return;
        var outer = World.Enter(this);
        var version = World.Version;
        try
        {
            OnUpdate();
        }
        finally
        {
            World.Leave(outer);
            After.Play(Entities);
        }
        SeenVersion = version;
    }

    /// <summary>A query that lets the system update when it finds something. Build it in <see cref="OnCreate"/>.</summary>
    protected QueryBuilder Find() => new(World, this);

    protected virtual void OnCreate() { }

    protected abstract void OnUpdate();

    protected virtual void OnDestroy() { }

    internal void Create(World world)
    {
        World = world;
        OnCreate();
    }

    internal virtual void Destroy() => OnDestroy();

    internal void Own(Query query) => _queries.Add(query);

    bool IsDue()
    {
        if (_isAlways || _queries.Count == 0)
            return true;
        foreach (var query in _queries)
            if (!query.IsEmpty)
                return true;
        return false;
    }
}
