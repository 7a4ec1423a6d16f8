namespace Mirevo.Client.Assets;

/// <summary>A repair of the resources.</summary>
public abstract class ResFix
{
    public bool IsFinishFix { get; private set; } = true;

    /// <param name="progress">Steps in all, steps done, whether it has ended. At the end the repair still counts as running.</param>
    public void Fix(Action<long, long, bool>? progress)
    {
        IsFinishFix = false;
        try
        {
            Repair(progress);
        }
        finally
        {
            IsFinishFix = true; // a failed one may be tried again
        }
    }

    protected abstract void Repair(Action<long, long, bool>? progress);
}
