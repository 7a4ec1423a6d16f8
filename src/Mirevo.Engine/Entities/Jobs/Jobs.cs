namespace Mirevo.Engine;

/// <summary>
/// Runs job records. A record that runs on the calling thread alone keeps what it gathers in its fields;
/// helpers work on copies of it, so results of large jobs belong into containers.
/// </summary>
public static class Jobs
{
    /// <summary>Below so many rows help costs more than it saves.</summary>
    const int WorthSplitting = 8192;

    /// <summary>Once for each chunk of the query.</summary>
    public static JobHandle Run<T>(ref T job, Query query, JobHandle after = default, JobRun how = JobRun.Auto) where T : struct, IChunkJob
    {
        after.Complete();
        RefuseAsync(how);
        if (how == JobRun.Split || how == JobRun.Auto && query.Count >= WorthSplitting)
        {
            using var chunks = query.ToChunks(Lifetime.Job);
            if (chunks.Count == 0)
                return default;
            using var firsts = new RawArray<int>(chunks.Count, Lifetime.Job);
            for (var i = 1; i < chunks.Count; i++)
                firsts[i] = firsts[i - 1] + chunks[i - 1].Count;
            query.World.Lock(query);
            try { SplitWork<ChunkWork<T>>.Run(new(job, chunks, firsts), chunks.Count); }
            finally { query.World.Unlock(); }
            return default;
        }

        var (index, first) = (0, 0);
        foreach (var chunk in query)
        {
            job.Execute(chunk, index++, first);
            first += chunk.Count;
        }
        return default;
    }

    /// <summary>Once for each index below the count. Helpers take as many as a batch holds at a time.</summary>
    public static JobHandle For<T>(ref T job, int count, int batch, JobHandle after = default, JobRun how = JobRun.Auto)
        where T : struct, IForJob
    {
        if (how == JobRun.Async)
            return BackgroundWork<ForWork<T>>.Start(new(job, count, count), after);
        after.Complete();
        if (how == JobRun.Split || how == JobRun.Auto && count >= WorthSplitting)
        {
            batch = Math.Max(1, batch);
            SplitWork<ForWork<T>>.Run(new(job, count, batch), (count + batch - 1) / batch);
            return default;
        }
        for (var i = 0; i < count; i++)
            job.Execute(i);
        return default;
    }

    public static JobHandle Single<T>(ref T job, JobHandle after = default, JobRun how = JobRun.Auto) where T : struct, ISingleJob
    {
        if (how == JobRun.Async)
            return BackgroundWork<SingleWork<T>>.Start(new(job), after);
        after.Complete();
        job.Execute();
        return default;
    }

    /// <summary>On the calling thread, since moving a node reads its parents. Destroyed nodes are left out.</summary>
    public static JobHandle Nodes<T>(ref T job, NodeArray nodes, JobHandle after = default) where T : struct, INodeJob
    {
        after.Complete();
        for (var i = 0; i < nodes.Length; i++)
            if (nodes[i] is { IsDestroyed: false } node)
                job.Execute(i, node);
        return default;
    }

    static void RefuseAsync(JobRun how)
    {
        if (how == JobRun.Async)
            throw new ArgumentException("Chunks change while a background job runs: give it its own data.", nameof(how));
    }
}
