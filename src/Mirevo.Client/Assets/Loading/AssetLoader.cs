namespace Mirevo.Client.Assets;

/// <summary>Runs the loads of a model and stops them when it is destroyed.</summary>
public class AssetLoader : Component
{
    protected override void HookDestroy()
    {
        StopAllRoutines();
        CancelCalls();
    }
}
