namespace Mirevo.Client.Battle;

/// <summary>The items are shown, and there are some.</summary>
public class GetEquip : NewsCheck
{
    protected override void Listen() => UIBattleEquipPanel.Instance.ExitEquipEvent += Trigger;

    protected override void Unlisten()
    {
        if (UIBattleEquipPanel.HasInstance)
            UIBattleEquipPanel.Instance.ExitEquipEvent -= Trigger;
    }
}
