namespace Mirevo.Client.Battle;

/// <summary>The button of the items.</summary>
public class EquipButtonView : PanelView
{
    protected override Node? Shown => UIBattleEquipPanel.Instance?.Button_Equip;

    protected override void Apply() => UIBattleEquipPanel.Instance?.SetEquipButonActive(IsActive);
}
