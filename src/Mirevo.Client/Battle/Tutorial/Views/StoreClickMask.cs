namespace Mirevo.Client.Battle;

/// <summary>Keeps presses from the cards of the shop.</summary>
public class StoreClickMask : PanelView
{
    protected override Node? Shown => UIHeroSelectPanel.Instance?.Rect_GuideMask;

    protected override bool IsInstant => true;

    public override bool GetCurValue() => Shown is { ActiveSelf: true };
}
