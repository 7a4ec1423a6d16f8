namespace Mirevo.Client.Battle;

/// <summary>Whether the list of items is cut off at its edges.</summary>
public class EquipPanelMaskActive : InstantSet
{
    public bool IsActive;

    protected override void Apply()
    {
        if (UIBattleEquipPanel.Instance is { } items)
            items.Image_ScrollMask.Enabled = IsActive;
    }
}
