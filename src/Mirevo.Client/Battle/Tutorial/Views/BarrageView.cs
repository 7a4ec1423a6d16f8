namespace Mirevo.Client.Battle;

/// <summary>Lines about what happens.</summary>
public class BarrageView : ActiveView
{
    public override bool GetCurValue() => UIBarragePanel.HasInstance && UIBarragePanel.Instance.IsOpenBattleBarrage;

    protected override void Apply()
    {
        if (UIBarragePanel.HasInstance)
            UIBarragePanel.Instance.IsOpenBattleBarrage = IsActive;
    }
}
