namespace Mirevo.Client.Assets;

/// <summary>Carries the loads of a model: they end with it.</summary>
public class AssetLoader : Component
{
    protected override void HookDestroy()
    {
        StopAllRoutines();
        CancelCalls();
    }
}
