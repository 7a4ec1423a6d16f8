/*
 * Hears phase changes from the battle's event queue.
 */
namespace Mirevo.Client.Battle;

/// <summary>A phase begins.</summary>
public class PhaseChangeListener : EventListenerBase, IEventHandler<PhaseChangeEvent>
{
    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        if (IsMeant(eventData.Phase))
            Notify();
    }

    /// <summary>
    /// Accepts each phase by default; a derived class narrows this, as RoundStartListener does.
    /// </summary>
    protected virtual bool IsMeant(ERoundPhase phase) => true;

    protected override Action? OnListen() => BattleLogicHelper.EventQueue.Begin(this);
}
