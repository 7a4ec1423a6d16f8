namespace Mirevo.Client.Battle;

/// <summary>Synergies that don't work yet can be looked at.</summary>
public class HideBuffView : ActiveView
{
    public override bool GetCurValue() => UIBattleGroupBuffPanel.Instance is { IsForbiddenHideBuff: false };

    protected override void Apply()
    {
        if (UIBattleGroupBuffPanel.Instance is { } synergies)
            synergies.IsForbiddenHideBuff = !IsActive;
    }
}
