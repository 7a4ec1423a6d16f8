namespace Mirevo.Client.Battle;

/// <summary>The button that buys experience.</summary>
public class ReadChessBookButton : PanelView
{
    protected override Node? Shown => UIBattleInfoPanel.Instance?.GuideButton_ReadChessBook.Node;
}
