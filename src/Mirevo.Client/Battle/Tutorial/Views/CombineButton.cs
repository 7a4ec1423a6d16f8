namespace Mirevo.Client.Battle;

/// <summary>What a piece wears can be made into something better.</summary>
public class CombineButton : PanelView
{
    protected override Node? Shown => UIEquipComposeTreePanel.Instance?.Button_InChessman.Node;
}
