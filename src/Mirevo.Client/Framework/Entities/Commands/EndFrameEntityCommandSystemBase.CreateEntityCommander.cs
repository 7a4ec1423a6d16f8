using System.Runtime.ExceptionServices;

namespace Mirevo.Client.Framework;

public abstract partial class EndFrameEntityCommandSystemBase
{
    /// <summary>Entities to create, and the callbacks that receive them.</summary>
    sealed class CreateEntityCommander
    {
        OrderedDictionary<Archetype, List<Action<Entity>?>> _commands = [], _spare = [];
        readonly Stack<List<Action<Entity>?>> _lists = new();

        public void Set(Archetype entityArchetype, Action<Entity>? action)
        {
            if (!_commands.TryGetValue(entityArchetype, out var actions))
                _commands.Add(entityArchetype, actions = _lists.TryPop(out var list) ? list : []);
            actions.Add(action);
        }

        /// <summary>
        /// If a callback creates more entities, they wait for the next playback. If one throws, the error is reported after all others
        /// have run.
        /// </summary>
        public void Execute(EntityManager entities)
        {
            if (_commands.Count == 0)
                return;
            var playing = _commands;
            (_commands, _spare) = (_spare, playing);
            Exception? failure = null;
            try
            {
                for (var i = 0; i < playing.Count; i++)
                    Create(entities, playing.GetAt(i).Key, playing.GetAt(i).Value, ref failure);
            }
            finally
            {
                playing.Clear();
            }
            if (failure is not null)
                ExceptionDispatchInfo.Throw(failure);
        }

        void Create(EntityManager entities, Archetype archetype, List<Action<Entity>?> actions, ref Exception? failure)
        {
            using var created = new RawArray<Entity>(actions.Count, Lifetime.Frame);
            entities.Create(archetype, created.AsSpan());
            for (var i = 0; i < actions.Count; i++)
            {
                try { actions[i]?.Invoke(created[i]); }
                catch (Exception exception) { failure ??= exception; }
            }
            actions.Clear();
            _lists.Push(actions);
        }
    }
}
