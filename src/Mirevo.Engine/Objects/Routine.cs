using System.Collections;

namespace Mirevo.Engine;

/// <summary>Steps of a component that spread over frames. Ends when its node becomes inactive, and does not resume.</summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> steps = new();
    object? waitingFor;
    bool isRunning;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        this.steps.Push(steps);
    }

    public bool IsOver { get; private set; }

    internal Component Owner { get; }

    internal bool WaitsForEndOfFrame => ReferenceEquals(waitingFor, Wait.EndOfFrame);

    public void Stop()
    {
        if (IsOver)
            return;
        IsOver = true;
        if (!isRunning)
            Close(); // steps that stop themselves still run to their next wait
    }

    /// <summary>Goes on if what it waited for has come.</summary>
    internal void Advance()
    {
        isRunning = true;
        try
        {
            if (waitingFor is not (Wait { KeepWaiting: true } or Routine { IsOver: false }))
                Run();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{Owner.GetType().Name} of '{Owner.Node.Path}', routine");
            IsOver = true;
        }
        isRunning = false;
        if (IsOver)
            Close();
    }

    void Close()
    {
        while (steps.TryPop(out var open))
            (open as IDisposable)?.Dispose();
    }

    void Run()
    {
        waitingFor = null;
        while (!IsOver)
        {
            var goesOn = steps.Peek().MoveNext();
            if (IsOver)
                return; // stopped by itself
            if (!goesOn)
            {
                steps.Pop();
                if (steps.Count == 0)
                    IsOver = true;
                continue;
            }
            switch (steps.Peek().Current)
            {
                case IEnumerator inner: steps.Push(inner); break;
                case Routine { IsOver: true }: break;
                case var wait:
                    waitingFor = wait;
                    (wait as Wait)?.Begin();
                    return;
            }
        }
    }
}
