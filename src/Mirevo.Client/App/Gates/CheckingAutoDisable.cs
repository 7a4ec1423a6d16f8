namespace Mirevo.Client.App;

/// <summary>Hides its node while a store is reviewing the app.</summary>
public class CheckingAutoDisable : Component
{
    protected override void HookWake()
    {
        Log.Info($"是否是审核服>>>>>>>>>>{HallConnector.TagPackageCheckSkip}");
        Refresh();
    }

    protected override void HookEnable() => Refresh();

    void Refresh() => Node.SetActive(!HallConnector.TagPackageCheckSkip);
}
