namespace Mirevo.Client.Framework;

public abstract partial class EntityCommandSystem
{
    /// <summary>Changes all entities of a query after a job has finished.</summary>
    abstract class QueryCommander : ICommander
    {
        readonly Queue<(JobHandle JobHandle, Query Value)> _groups = new();

        public void Add(Query value, JobHandle inputDeps) => _groups.Enqueue((inputDeps, value));

        /// <summary>Removes a command that fails, or it would block the ones after it in every update.</summary>
        public void Execute(EntityCommandSystem system)
        {
            while (_groups.TryDequeue(out var group))
            {
                group.JobHandle.Complete();
                Apply(system.Entities, group.Value);
            }
        }

        public void Dispose() { }

        protected abstract void Apply(EntityManager entities, Query query);
    }

    sealed class InternalDestroyEntityCommander : QueryCommander
    {
        protected override void Apply(EntityManager entities, Query query) => entities.Destroy(query);
    }

    sealed class InternalRemoveComponentCommander<T> : QueryCommander
    {
        protected override void Apply(EntityManager entities, Query query) => entities.Remove<T>(query);
    }
}
