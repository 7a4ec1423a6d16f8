using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Base of all conditions. A kind only says how to wait.</summary>
public abstract class BaseCheck : IGuideCheck
{
    int _run; // steps of an earlier run end by themselves
    bool _isForced;

    public event Action<IGuideCheck>? OverCallback;

    public virtual bool IsMet => false;

    public IEnumerator Check()
    {
        var run = ++_run;
        _isForced = false;
        var steps = OnInstall();
        try
        {
            while (run == _run && !_isForced && steps.MoveNext())
                yield return steps.Current;
        }
        finally
        {
            (steps as IDisposable)?.Dispose();
        }
        if (run == _run)
            OverCallback?.Invoke(this);
    }

    public virtual void Clear() => _run++;

    public virtual void ForceOver() => _isForced = true;

    /// <summary>Ends when the condition holds.</summary>
    protected abstract IEnumerator OnInstall();
}
