namespace Mirevo.Client.Battle;

/// <summary>A synergy has begun to work.</summary>
public class TriggerGroupBuff : NewsCheck
{
    protected override void Listen() => UIBattleGroupBuffPanel.Instance.TriggerBuffEffectEvent += Trigger;

    protected override void Unlisten()
    {
        if (UIBattleGroupBuffPanel.HasInstance)
            UIBattleGroupBuffPanel.Instance.TriggerBuffEffectEvent -= Trigger;
    }
}
