namespace Mirevo.Client.App;

/// <summary>A repair of the resources.</summary>
public abstract class ResFix
{
    public bool IsFinishFix { get; private set; } = true;

    /// <param name="progress">
    /// Called with total steps, finished steps and whether it is done. During the last call the repair still counts as running.
    /// </param>
    public void Fix(Action<long, long, bool>? progress)
    {
        IsFinishFix = false;
        try
        {
            Repair(progress);
        }
        finally
        {
            IsFinishFix = true; // also after a failure, so that it can be tried again
        }
    }

    protected abstract void Repair(Action<long, long, bool>? progress);
}
