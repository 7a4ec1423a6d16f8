namespace Mirevo.Client.Battle;

public abstract partial class EntityCommandSystem
{
    /// <summary>Changes all entities of a query, once a job is done.</summary>
    abstract class QueryCommander : ICommander
    {
        readonly Queue<(JobHandle JobHandle, Query Value)> groups = new();

        public void Add(Query value, JobHandle inputDeps) => groups.Enqueue((inputDeps, value));

        /// <summary>One that fails is gone, or it would hold up everything after it in each update; the others keep their turn.</summary>
        public void Execute(EntityCommandSystem system)
        {
            while (groups.TryDequeue(out var group))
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
