namespace Mirevo.Client.Framework;

public abstract partial class EndFrameEntityCommandSystemBase
{
    /// <summary>Values for components that don't exist yet. If an entity gets several, the last one wins.</summary>
    sealed class SetComponentCommander
    {
        readonly Dictionary<ComponentType, Values> _commands = [];

        public void SetComponentData<T>(Entity entity, in T data) where T : struct
        {
            var type = ComponentType.Of<T>();
            if (!_commands.TryGetValue(type, out var values))
                _commands[type] = values = new Values<T>();
            ((Values<T>)values).ByEntity[entity] = data;
        }

        public bool Remove(Entity entity, ComponentType componentType)
            => _commands.TryGetValue(componentType, out var values) && values.Remove(entity);

        public bool Remove(Entity entity)
        {
            var found = false;
            foreach (var values in _commands.Values)
                found |= values.Remove(entity);
            return found;
        }

        public void Execute(EntityManager entities)
        {
            foreach (var values in _commands.Values)
                values.Play(entities);
        }

        abstract class Values
        {
            public abstract bool Remove(Entity entity);
            public abstract void Play(EntityManager entities);
        }

        sealed class Values<T> : Values where T : struct
        {
            public readonly Dictionary<Entity, T> ByEntity = [];

            public override bool Remove(Entity entity) => ByEntity.Remove(entity);

            public override void Play(EntityManager entities)
            {
                foreach (var (entity, value) in ByEntity)
                    entities.SetIfPresent(entity, value);
                ByEntity.Clear();
            }
        }
    }
}
