namespace Mirevo.Client.Battle;

/// <summary>Waits for news about the own player.</summary>
public abstract class PlayerNewsCheck : NewsCheck, IEventHandler<PlayerDataUpdateEvent>
{
    object? _monitor;

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (BattleLogicHelper.HostPlayer is { } host
            && host.playerCPPCore.swigCPtr == eventData.PlayerPresenter.swigCPtr && IsMeant(eventData))
            Trigger();
    }

    protected abstract bool IsMeant(in PlayerDataUpdateEvent news);

    protected override void Listen() => _monitor = BattleLogicHelper.AddPlayerDataMonitor(this);

    protected override void Unlisten()
    {
        BattleLogicHelper.RemovePlayerDataMonitor(_monitor);
        _monitor = null;
    }
}
