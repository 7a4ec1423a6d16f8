namespace Mirevo.Client.Battle;

/// <summary>A phase begins.</summary>
public class PhaseChangeListener : EventListenerBase, IEventHandler<PhaseChangeEvent>
{
    object? _phaseHander;

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        if (IsMeant(eventData.Phase))
            Notify();
    }

    protected virtual bool IsMeant(ERoundPhase phase) => true;

    protected override void OnListen() => _phaseHander = BattleLogicHelper.AddPhaseChangeMonitor(this);

    protected override void OnStop()
    {
        BattleLogicHelper.RemovePhaseChangeMonitor(_phaseHander);
        _phaseHander = null;
    }
}
