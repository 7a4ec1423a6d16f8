/*
 * Shows and hides the buttons by scale alone, so their node stays active while they are hidden.
 */
namespace Mirevo.Client.Battle;

/// <summary>The buttons for settings, history and book.</summary>
public class SetPanelView : ActiveView
{
    /// <summary>
    /// Zero scale counts as hidden even if the node is active.
    /// </summary>
    public override bool GetCurValue() =>
        UIBattleInfoPanel.Instance?.Rect_SetPanel is { ActiveInTree: true } buttons && buttons.LocalScale != Vector3.Zero;

    protected override void Apply()
    {
        if (UIBattleInfoPanel.Instance is { } info)
            info.Rect_SetPanel.LocalScale = IsActive ? Vector3.One : Vector3.Zero;
    }
}
