namespace Mirevo.Client.Battle;

public interface IChunkRunner
{
    void OnRun(Chunk chunk, int index);
}

public interface IChunkFindRunner
{
    /// <summary>True when it has found what it looks for.</summary>
    bool OnRun(Chunk chunk, int index);
}

/// <summary>Runs small records over the chunks of a query, here and now. What a record gathers stays in its fields.</summary>
public static class ChunkMainThreadRunner
{
    public static void RunChunk<T>(this ref T chunkRunner, Query group) where T : struct, IChunkRunner
    {
        var index = 0;
        foreach (var chunk in group) chunkRunner.OnRun(chunk, index++);
    }

    /// <summary>Stops at the first chunk that has it.</summary>
    public static void RunFindChunk<T>(this ref T chunkRunner, Query group) where T : struct, IChunkFindRunner
    {
        var index = 0;
        foreach (var chunk in group)
            if (chunkRunner.OnRun(chunk, index++)) return;
    }
}
