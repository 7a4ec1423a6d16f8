using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Runs routines one after the other.</summary>
public class CommandQueue
{
    public readonly Queue<IEnumerator> CmdQueue = [];

    bool _processing, _leave;

    /// <summary>Nothing waits or runs.</summary>
    public bool Empty => CmdQueue.Count == 0 && !_processing;

    public bool Running { get; private set; }

    public void Enqueue(IEnumerator block) => CmdQueue.Enqueue(block);

    /// <summary>The routine that is running goes on to its end.</summary>
    public void Clear()
    {
        _processing = false;
        CmdQueue.Clear();
    }

    /// <summary>Ends <see cref="Start"/> after the present routine. The others wait for the next start.</summary>
    public void Stop() => _leave = true;

    /// <summary>Give this to a component as its routine.</summary>
    public IEnumerator Start()
    {
        if (Running)
            throw new InvalidOperationException("Cannot start command queue while running");
        (_leave, Running) = (false, true);
        while (!_leave)
        {
            if (!CmdQueue.TryDequeue(out var block))
            {
                yield return null;
                continue;
            }
            _processing = true;
            yield return block;
            _processing = false;
        }
        (_processing, Running) = (false, false);
    }
}
