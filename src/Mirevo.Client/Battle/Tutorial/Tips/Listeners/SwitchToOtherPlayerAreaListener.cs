namespace Mirevo.Client.Battle;

/// <summary>The player looks at another board.</summary>
public class SwitchToOtherPlayerAreaListener : EventListenerBase, IEventHandler<PlayerSwitchEvent>
{
    public bool isOwnArea, isOthersArea = true;

    object? _playerSwitchDataHander;

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock && (BattleLogicHelper.HostPlayer is not { } host || (eventData.Id == host.ID ? isOwnArea : isOthersArea)))
            Notify();
    }

    protected override void OnListen() => _playerSwitchDataHander = BattleLogicHelper.AddMonitor(this);

    protected override void OnStop()
    {
        BattleLogicHelper.RemoveMonitor(_playerSwitchDataHander);
        _playerSwitchDataHander = null;
    }
}
