namespace Mirevo.Client.Battle;

/// <summary>Three of the player's pieces have become one. Rivals combine theirs at the same time.</summary>
public class AssemblyCard : NewsCheck, IEventHandler<UpgradeDataEvent>
{
    object? _monitor;

    public void OnProcess(ref UpgradeDataEvent eventData)
    {
        if (BattleLogicHelper.HostPlayer is { } host && host.playerCPPCore.swigCPtr == eventData.playerPointer)
            Trigger();
    }

    protected override void Listen() => _monitor = BattleLogicHelper.EventQueue.AddUpgradeEventHandler(this);

    protected override void Unlisten()
    {
        BattleEventQueue.Remove<UpgradeDataEvent>(_monitor);
        _monitor = null;
    }
}
