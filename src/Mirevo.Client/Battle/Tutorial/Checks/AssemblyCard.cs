namespace Mirevo.Client.Battle;

/// <summary>Three of the player's pieces have become one. Rivals combine theirs at the same time.</summary>
public class AssemblyCard : NewsCheck, IEventHandler<UpgradeDataEvent>
{
    public void OnProcess(ref UpgradeDataEvent eventData)
    {
        if (BattleLogicHelper.HostPlayer is { } host && host.playerCPPCore.swigCPtr == eventData.playerPointer)
            Trigger();
    }

    protected override Action Listen() => BattleLogicHelper.EventQueue.Begin(this);
}
