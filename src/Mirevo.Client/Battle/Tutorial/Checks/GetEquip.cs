namespace Mirevo.Client.Battle;

/// <summary>The items are shown, and there are some.</summary>
public class GetEquip : NewsCheck
{
    protected override Action Listen() => UIBattleEquipPanel.Instance.ExitEquipEvent.Begin(Trigger);
}
