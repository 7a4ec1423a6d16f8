namespace Mirevo.Client.Assets;

/// <summary>Deletes everything that was downloaded. The next start begins with the package.</summary>
public class ResCachFix : ResFix
{
    protected override void Repair(Action<long, long, bool>? progress)
    {
        ResManager.DeleteResources();
        progress?.Invoke(1, 1, true);
    }
}
