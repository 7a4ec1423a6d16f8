namespace Mirevo.Client.Battle;

/// <summary>Waits for news about the own player.</summary>
public abstract class PlayerNewsCheck : NewsCheck, IEventHandler<PlayerDataUpdateEvent>
{
    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (BattleLogicHelper.HostPlayer is { } host
            && host.playerCPPCore.swigCPtr == eventData.PlayerPresenter.swigCPtr && IsMeant(eventData))
            Trigger();
    }

    protected abstract bool IsMeant(in PlayerDataUpdateEvent news);

    protected override Action Listen() => BattleLogicHelper.EventQueue.Begin(this);
}
