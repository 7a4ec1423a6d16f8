namespace Mirevo.Client.Assets;

/// <summary>A load that takes several frames. Routines can wait for it; reading its result finishes it immediately.</summary>
public abstract class LoadOperation : Wait
{
    static readonly List<LoadOperation> _running = [];

    static LoadOperation() => Frame.On(FrameStep.Input, Advance);

    protected LoadOperation() => _running.Add(this);

    public event Action? Completed;

    public bool IsDone { get; private set; }

    public override bool KeepWaiting => !IsDone;

    /// <summary>Checked once per frame.</summary>
    protected virtual bool IsReady => true;

    public void Complete()
    {
        if (IsDone)
            return;
        IsDone = true;
        _running.Remove(this);
        Finish();
        Completed?.Invoke();
    }

    /// <summary>Cancels the load, because the result is no longer needed.</summary>
    public void Drop()
    {
        IsDone = true;
        _running.Remove(this);
    }

    protected abstract void Finish();

    static void Advance()
    {
        for (var i = _running.Count - 1; i >= 0; i--)
            if (i < _running.Count && _running[i].IsReady)
                _running[i].Complete();
    }
}
