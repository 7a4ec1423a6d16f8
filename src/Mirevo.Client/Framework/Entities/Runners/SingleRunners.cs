namespace Mirevo.Client.Framework;

/// <summary>Runs a chunk job for all chunks in order, as a single job.</summary>
public struct JobChunkSingleRunner<T> : ISingleJob where T : struct, IChunkJob
{
    public T instance;
    public RawList<Chunk> chunks;

    public void Execute()
    {
        var firstEntity = 0;
        for (var i = 0; i < chunks.Count; i++)
        {
            instance.Execute(chunks[i], i, firstEntity);
            firstEntity += chunks[i].Count;
        }
    }
}

/// <summary>Runs a parallel job in order, as a single job.</summary>
public struct JobParallelForSingleRunner<T> : ISingleJob where T : struct, IForJob
{
    public int count;
    public T instance;

    public void Execute()
    {
        for (var i = 0; i < count; i++)
            instance.Execute(i);
    }
}
