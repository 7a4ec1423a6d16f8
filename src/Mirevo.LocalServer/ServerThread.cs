using System.Collections.Concurrent;

namespace Mirevo.LocalServer;

/// <summary>Runs everything that touches the server's state, one thing after the other.</summary>
sealed class ServerThread : IDisposable
{
    readonly BlockingCollection<Action> work = [];
    readonly Thread thread;
    readonly Action<string> log;

    public ServerThread(Action<string> log)
    {
        this.log = log;
        thread = new Thread(Run) { Name = "Local server", IsBackground = true };
        thread.Start();
    }

    public void Post(Action action)
    {
        try
        {
            work.Add(action);
        }
        catch (InvalidOperationException)
        {
            // The server has stopped; nobody waits for an answer any more.
        }
    }

    /// <summary>Finishes what was posted before.</summary>
    public void Dispose()
    {
        work.CompleteAdding();
        thread.Join();
    }

    void Run()
    {
        foreach (var action in work.GetConsumingEnumerable())
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                log(error.ToString());
            }
        }
    }
}
