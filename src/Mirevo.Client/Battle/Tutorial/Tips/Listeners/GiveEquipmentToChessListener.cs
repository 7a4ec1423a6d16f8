namespace Mirevo.Client.Battle;

/// <summary>A piece of the player wears other items.</summary>
public class GiveEquipmentToChessListener : EventListenerBase, IEventHandler<CharacterAttributeEvent>
{
    object? _handle;

    public void OnProcess(ref CharacterAttributeEvent eventData)
    {
        if (eventData.DataType == CharacterAttributeEvent.Type.EquipChange && BattleLogicHelper.HostPlayer is { } host
            && host.playerCPPCore.swigCPtr == eventData.PlayerPresenter.swigCPtr)
            Notify();
    }

    protected override void OnListen() => _handle = BattleLogicHelper.EventQueue.AddCharacterAttributeEventHandler(this);

    protected override void OnStop()
    {
        BattleEventQueue.Remove<CharacterAttributeEvent>(_handle);
        _handle = null;
    }
}
