namespace Mirevo.Engine;

/// <summary>A system that does its work in jobs. The next update waits for what this one left running.</summary>
public abstract class EntityJobSystem : EntitySystem
{
    JobHandle running;

    /// <summary>Returns the last of the jobs it started; the zero handle when all are done.</summary>
    protected abstract JobHandle OnUpdate(JobHandle input);

    protected sealed override void OnUpdate()
    {
        running.Complete();
        running = OnUpdate(default);
    }

    internal sealed override void Destroy()
    {
        try { running.Complete(); }
        finally { base.Destroy(); }
    }
}
