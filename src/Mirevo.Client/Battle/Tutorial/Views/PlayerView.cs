namespace Mirevo.Client.Battle;

/// <summary>The list of players.</summary>
public class PlayerView : PanelView
{
    protected override Node? Shown => UIBattlePlayerPanel.Instance?.ViewAnim;
}
