namespace Mirevo.Client.Battle;

/// <summary>The damage of each piece.</summary>
public class DPSView : PanelView
{
    protected override Node? Shown => UIBattleDPSPanel.Instance?.Node;
}
