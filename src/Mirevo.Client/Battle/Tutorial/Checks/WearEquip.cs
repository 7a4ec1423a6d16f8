namespace Mirevo.Client.Battle;

/// <summary>An item was given to a piece, or taken from it.</summary>
public class WearEquip : NewsCheck
{
    protected override Action Listen() => UIBattleEquipPanel.Instance.WearEquipEvent.Begin(Trigger);
}
