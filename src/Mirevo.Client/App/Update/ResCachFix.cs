namespace Mirevo.Client.App;

/// <summary>Deletes all downloads. The next start uses the package.</summary>
public class ResCachFix : ResFix
{
    protected override void Repair(Action<long, long, bool>? progress)
    {
        ResManager.DeleteResources();
        progress?.Invoke(1, 1, true);
    }
}
