/*
 * Hears attribute changes from the battle's event queue and passes on changes of items that
 * concern the host.
 */
namespace Mirevo.Client.Battle;

/// <summary>A piece of the player wears other items.</summary>
public class GiveEquipmentToChessListener : EventListenerBase, IEventHandler<CharacterAttributeEvent>
{
    public void OnProcess(ref CharacterAttributeEvent eventData)
    {
        // Compares native pointers, because two wrapper objects can stand for the same player.
        if (eventData.DataType == CharacterAttributeEvent.Type.EquipChange && BattleLogicHelper.HostPlayer is { } host
            && host.playerCPPCore.swigCPtr == eventData.PlayerPresenter.swigCPtr)
            Notify();
    }

    protected override Action? OnListen() => BattleLogicHelper.EventQueue.Begin(this);
}
