namespace Mirevo.Client.Battle;

/// <summary>A synergy has begun to work.</summary>
public class TriggerGroupBuff : NewsCheck
{
    protected override Action Listen() => UIBattleGroupBuffPanel.Instance.TriggerBuffEffectEvent.Begin(Trigger);
}
