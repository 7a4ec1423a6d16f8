namespace Mirevo.Client.Battle;

/// <summary>Something of a player changes, usually of the own one.</summary>
public abstract class PlayerDataListener : EventListenerBase, IEventHandler<PlayerDataUpdateEvent>
{
    /// <summary>Whose news it is about. Null for nobody's.</summary>
    protected virtual ChessPlayerBridge? Whose => BattleLogicHelper.HostPlayer;

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (Whose is { } player && player.playerCPPCore.swigCPtr == eventData.PlayerPresenter.swigCPtr && IsMeant(eventData))
            Notify();
    }

    protected abstract bool IsMeant(in PlayerDataUpdateEvent news);

    protected override Action? OnListen() => BattleLogicHelper.EventQueue.Begin(this);
}
