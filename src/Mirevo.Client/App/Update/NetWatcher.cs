namespace Mirevo.Client.App;

/// <summary>Notifies an updater when the device changes networks.</summary>
public class NetWatcher : Component
{
    Reachability _LastNetWorkType;
    BaseResUpdate? _ResUpdater;

    public void Init(BaseResUpdate resUpdater) => _ResUpdater = resUpdater;

    protected override void HookStart() => _LastNetWorkType = Retries.Device;

    protected override void HookUpdate()
    {
        var now = Retries.Device;
        if (now == _LastNetWorkType || _ResUpdater == null)
            return;
        _LastNetWorkType = now;
        if (now == Reachability.NotReachable)
            _ResUpdater.Pause();
        else
            _ResUpdater.ReConnect();
    }
}
