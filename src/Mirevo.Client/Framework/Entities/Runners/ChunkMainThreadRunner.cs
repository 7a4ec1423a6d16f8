namespace Mirevo.Client.Framework;

public interface IChunkRunner
{
    void OnRun(Chunk chunk, int index);
}

public interface IChunkFindRunner
{
    /// <summary>Returns true to stop the search.</summary>
    bool OnRun(Chunk chunk, int index);
}

/// <summary>Runs a struct over the chunks of a query immediately. The struct keeps its results in its fields.</summary>
public static class ChunkMainThreadRunner
{
    public static void RunChunk<T>(this ref T chunkRunner, Query group) where T : struct, IChunkRunner
    {
        var index = 0;
        foreach (var chunk in group)
            chunkRunner.OnRun(chunk, index++);
    }

    /// <summary>Stops at the first chunk for which it returns true.</summary>
    public static void RunFindChunk<T>(this ref T chunkRunner, Query group) where T : struct, IChunkFindRunner
    {
        var index = 0;
        foreach (var chunk in group)
            if (chunkRunner.OnRun(chunk, index++))
                return;
    }
}
