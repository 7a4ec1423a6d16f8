namespace Mirevo.Client.Battle;

/// <summary>The list of players.</summary>
public class FollowPlayerListPanel : BaseFollow
{
    protected override Node? FindTarget() => UIBattlePlayerPanel.Instance?.SimpleContent;
}
