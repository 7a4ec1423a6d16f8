namespace Mirevo.Client.Battle;

/// <summary>The button of the shop.</summary>
public class ChessmanStoreButton : PanelView
{
    protected override Node? Shown => UIBattleInfoPanel.Instance?.Button_Store.Node;
}
