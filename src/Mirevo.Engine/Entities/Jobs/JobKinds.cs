namespace Mirevo.Engine;

/// <summary>Work on the chunks of a query.</summary>
public interface IChunkJob
{
    /// <param name="firstEntity">How many entities lie in the chunks before this one.</param>
    void Execute(in Chunk chunk, int chunkIndex, int firstEntity);
}

/// <summary>Work on each index from 0 on.</summary>
public interface IForJob
{
    void Execute(int index);
}

/// <summary>Work that is done once.</summary>
public interface ISingleJob
{
    void Execute();
}

/// <summary>Work on each node of an array. It may move the node.</summary>
public interface INodeJob
{
    void Execute(int index, Node node);
}

/// <summary>Who does the work. Only <see cref="Async"/> returns before it is done.</summary>
public enum JobRun
{
    /// <summary>The calling thread, and some helpers when there is much to do.</summary>
    Auto,
    /// <summary>The calling thread alone, in order: for jobs that read what they write elsewhere.</summary>
    Serial,
    /// <summary>Always with helpers.</summary>
    Split,
    /// <summary>A thread in the background. The job must not touch entities, only its own data and command queues.</summary>
    Async,
}
