namespace Mirevo.Client.Battle;

/// <summary>The list of items.</summary>
public class FollowEquipPanel : BaseFollow
{
    protected override Node? FindTarget() => UIBattleEquipPanel.Instance?.Window;
}
