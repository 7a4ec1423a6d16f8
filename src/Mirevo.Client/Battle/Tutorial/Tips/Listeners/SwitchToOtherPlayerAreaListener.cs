namespace Mirevo.Client.Battle;

/// <summary>The player looks at another board.</summary>
public class SwitchToOtherPlayerAreaListener : EventListenerBase, IEventHandler<PlayerSwitchEvent>
{
    public bool isOwnArea, isOthersArea = true;

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock && (BattleLogicHelper.HostPlayer is not { } host || (eventData.Id == host.ID ? isOwnArea : isOthersArea)))
            Notify();
    }

    protected override Action? OnListen() => BattleLogicHelper.EventQueue.Begin(this);
}
