/*
 * Turns chunk, index and single jobs into numbered pieces behind one Do method, so whoever runs
 * the pieces needn't know the kind of job. Each struct holds its own copy of the job.
 */
namespace Mirevo.Engine;

/// <summary>A job cut into pieces that any thread can do.</summary>
interface IWork
{
    void Do(int piece);
}

struct ChunkWork<T>(T job, RawList<Chunk> chunks, RawArray<int> firsts) : IWork where T : struct, IChunkJob
{
    T _job = job;

    public void Do(int piece) => _job.Execute(chunks[piece], piece, firsts[piece]);
}

struct ForWork<T>(T job, int count, int batch) : IWork where T : struct, IForJob
{
    T _job = job;

    public void Do(int piece)
    {
        // With count 10 and batch 4, piece 2 would end at 12 and is cut to 10, so it does 8 and 9.
        var end = Math.Min(count, (piece + 1) * batch);
        for (var i = piece * batch; i < end; i++)
            _job.Execute(i);
    }
}

struct SingleWork<T>(T job) : IWork where T : struct, ISingleJob
{
    T _job = job;

    public void Do(int piece) => _job.Execute();
}
