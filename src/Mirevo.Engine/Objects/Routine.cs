using System.Collections;

namespace Mirevo.Engine;

/// <summary>Steps of a component that spread over frames. Ends when its node becomes inactive, and does not resume.</summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> _steps = new();
    object? _waitingFor;
    bool _isRunning;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        _steps.Push(steps);
    }

    public bool IsOver { get; private set; }

    internal Component Owner { get; }

    internal bool WaitsForEndOfFrame => ReferenceEquals(_waitingFor, Wait.EndOfFrame);

    public void Stop()
    {
        if (IsOver)
            return;
        IsOver = true;
        if (!_isRunning)
            Close(); // steps that stop themselves still run to their next wait
    }

    /// <summary>Goes on if what it waited for has come.</summary>
    internal void Advance()
    {
        _isRunning = true;
        try
        {
            if (_waitingFor is not (Wait { KeepWaiting: true } or Routine { IsOver: false }))
                Run();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{Owner.GetType().Name} of '{Owner.Node.Path}', routine");
            IsOver = true;
        }
        _isRunning = false;
        if (IsOver)
            Close();
    }

    void Close()
    {
        while (_steps.TryPop(out var open))
            (open as IDisposable)?.Dispose();
    }

    void Run()
    {
        _waitingFor = null;
        while (!IsOver)
        {
            var goesOn = _steps.Peek().MoveNext();
            if (IsOver)
                return; // stopped by itself
            if (!goesOn)
            {
                _steps.Pop();
                if (_steps.Count == 0)
                    IsOver = true;
                continue;
            }
            switch (_steps.Peek().Current)
            {
                case IEnumerator inner: _steps.Push(inner); break;
                case Routine { IsOver: true }: break;
                case var wait:
                    _waitingFor = wait;
                    (wait as Wait)?.Begin();
                    return;
            }
        }
    }
}
