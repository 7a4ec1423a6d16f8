namespace Mirevo.Client.Battle;

/// <summary>The way to the settings.</summary>
public class GameSetButton : PanelView
{
    protected override Node? Shown => UIBattleInfoPanel.Instance?.Button_Set.Node;
}
