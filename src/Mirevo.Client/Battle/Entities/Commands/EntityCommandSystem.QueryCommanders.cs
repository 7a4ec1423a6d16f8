namespace Mirevo.Client.Battle;

public abstract partial class EntityCommandSystem
{
    /// <summary>Changes all entities of a query, once a job is done.</summary>
    abstract class QueryCommander : ICommander
    {
        readonly List<(JobHandle JobHandle, Query Value)> groups = [];

        public void Add(Query value, JobHandle inputDeps) => groups.Add((inputDeps, value));

        public void Execute(EntityCommandSystem system)
        {
            foreach (var (jobHandle, value) in groups)
            {
                jobHandle.Complete();
                Apply(system.Entities, value);
            }
            groups.Clear();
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
