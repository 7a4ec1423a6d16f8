/*
 * Counts the shop as shown only if its node is active and the panel also says IsOpen.
 */
namespace Mirevo.Client.Battle;

/// <summary>The open shop.</summary>
public class StoreView : PanelView
{
    protected override Node? Shown => UIHeroSelectPanel.Instance?.ViewPanel;

    public override bool GetCurValue() => base.GetCurValue() && UIHeroSelectPanel.Instance is { IsOpen: true };
}
