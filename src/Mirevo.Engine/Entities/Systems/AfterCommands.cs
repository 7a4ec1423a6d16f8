/*
 * Queues component changes and destructions as plain entries, which Play later applies to the
 * entity manager in the order they were recorded. The list is emptied after each replay and used
 * again.
 */
namespace Mirevo.Engine;

/// <summary>Records changes of a system while it runs; they happen in this order as soon as its update is over.</summary>
public sealed class AfterCommands
{
    readonly List<(Kind Kind, Entity Entity, ComponentType Type)> _commands = [];

    enum Kind { Add, Remove, Destroy }

    public void Add<T>(Entity entity) => _commands.Add((Kind.Add, entity, ComponentType.Of<T>()));

    public void Remove<T>(Entity entity) => _commands.Add((Kind.Remove, entity, ComponentType.Of<T>()));

    /// <summary>
    /// No type is needed here; Play ignores it for this kind.
    /// </summary>
    public void Destroy(Entity entity) => _commands.Add((Kind.Destroy, entity, default));

    internal void Play(EntityManager entities)
    {
        if (_commands.Count == 0)
            return;
        try
        {
            foreach (var (kind, entity, type) in _commands)
            {
                switch (kind)
                {
                    case Kind.Add: entities.Add(entity, type); break;
                    case Kind.Remove: entities.Remove(entity, type); break;
                    default: entities.Destroy(entity); break;
                }
            }
        }
        finally
        {
            // Also runs when a command throws: those after it are dropped, and none is repeated at
            // the next replay.
            _commands.Clear();
        }
    }
}
