namespace Mirevo.Client.Battle;

/// <summary>An item was given to a piece, or taken from it.</summary>
public class WearEquip : NewsCheck
{
    protected override void Listen() => UIBattleEquipPanel.Instance.WearEquipEvent += Trigger;

    protected override void Unlisten()
    {
        if (UIBattleEquipPanel.HasInstance)
            UIBattleEquipPanel.Instance.WearEquipEvent -= Trigger;
    }
}
