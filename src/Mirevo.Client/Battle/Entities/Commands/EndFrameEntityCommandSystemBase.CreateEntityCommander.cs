using System.Runtime.ExceptionServices;

namespace Mirevo.Client.Battle;

public abstract partial class EndFrameEntityCommandSystemBase
{
    /// <summary>Entities to create, with those who want to have them.</summary>
    sealed class CreateEntityCommander : ICommander
    {
        OrderedDictionary<Archetype, List<Action<Entity>?>> __commands = [], spare = [];
        readonly Stack<List<Action<Entity>?>> lists = new();

        public void Set(Archetype entityArchetype, Action<Entity>? action)
        {
            if (!__commands.TryGetValue(entityArchetype, out var actions))
                __commands.Add(entityArchetype, actions = lists.TryPop(out var list) ? list : []);
            actions.Add(action);
        }

        /// <summary>What a new entity's owner asks to create waits for the next playback. A failing owner is reported after all others had their turn.</summary>
        public void Execute(EntityCommandSystem system)
        {
            if (__commands.Count == 0) return;
            var playing = __commands;
            (__commands, spare) = (spare, playing);
            Exception? failure = null;
            for (var i = 0; i < playing.Count; i++)
            {
                var (archetype, actions) = playing.GetAt(i);
                using var created = new RawArray<Entity>(actions.Count, Lifetime.Frame);
                system.Entities.Create(archetype, created.AsSpan());
                for (var k = 0; k < actions.Count; k++)
                {
                    try { actions[k]?.Invoke(created[k]); }
                    catch (Exception exception) { failure ??= exception; }
                }
                actions.Clear();
                lists.Push(actions);
            }
            playing.Clear();
            if (failure is not null) ExceptionDispatchInfo.Throw(failure);
        }

        public void Dispose() { }
    }
}
