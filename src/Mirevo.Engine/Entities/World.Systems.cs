using System.Reflection;

namespace Mirevo.Engine;

public sealed partial class World
{
    readonly Dictionary<Type, EntitySystem> _byType = [];
    readonly List<EntitySystem> _systems = [];

    public EntitySystemGroup Initialisation { get; }
    public EntitySystemGroup Simulation { get; }
    public EntitySystemGroup Presentation { get; }

    /// <summary>The one system of exactly this class. A new one has been created, but is in no group yet.</summary>
    public T GetOrCreate<T>() where T : EntitySystem => (T)GetOrCreate(typeof(T));

    public EntitySystem GetOrCreate(Type type)
    {
        if (_byType.TryGetValue(type, out var system))
            return system;
        system = (EntitySystem)Activator.CreateInstance(type, nonPublic: true)!;
        _byType[type] = system; // first, for systems that ask for each other
        try
        {
            system.Create(this);
        }
        catch
        {
            _byType.Remove(type);
            throw;
        }
        _systems.Add(system);
        return system;
    }

    public T? Get<T>() where T : EntitySystem => _byType.TryGetValue(typeof(T), out var system) ? (T)system : null;

    /// <summary>Puts a system into the groups that its class names, or else into the simulation group. Sort afterwards.</summary>
    public void Place(EntitySystem system)
    {
        var markers = system.GetType().GetCustomAttributes<RunInAttribute>(inherit: true).ToArray();
        if (markers.Length == 0)
            Simulation.Add(system);
        foreach (var marker in markers)
        {
            if (typeof(EntitySystemGroup).IsAssignableFrom(marker.Group))
                ((EntitySystemGroup)GetOrCreate(marker.Group)).Add(system);
            else
                Log.Error($"{marker} must be derived from componentsystemgroup");
        }
    }

    /// <summary>Puts the systems of all groups into the order that their markers ask for.</summary>
    public void Sort()
    {
        Initialisation.Sort();
        Simulation.Sort();
        Presentation.Sort();
    }

    void EndSystems()
    {
        for (var i = _systems.Count - 1; i >= 0; i--)
        {
            try { _systems[i].Destroy(); }
            catch (Exception exception) { Log.Exception(exception, $"{_systems[i].GetType().Name}, end"); }
        }
        _systems.Clear();
        _byType.Clear();
    }
}
