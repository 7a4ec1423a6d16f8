namespace Mirevo.Client.App;

/// <summary>Notifies an updater when the device changes networks.</summary>
public class NetWatcher : Component
{
    Reachability _lastNetWorkType;
    BaseResUpdate? _resUpdater;

    public void Init(BaseResUpdate resUpdater) => _resUpdater = resUpdater;

    protected override void HookStart() => _lastNetWorkType = Retries.Device;

    protected override void HookUpdate()
    {
        var now = Retries.Device;
        if (now == _lastNetWorkType || _resUpdater == null)
            return;
        _lastNetWorkType = now;
        if (now == Reachability.NotReachable)
            _resUpdater.Pause();
        else
            _resUpdater.ReConnect();
    }
}
