namespace Mirevo.Client.Battle;

/// <summary>Marks the first item of the open list.</summary>
public class GuideFollowEquipItemHelper : GuideMark
{
    protected override Vector3? Place => UIBattleEquipPanel.Instance is { IsDragEquip: false } ? GuideSight.FirstItem?.Node.Position : null;
}
