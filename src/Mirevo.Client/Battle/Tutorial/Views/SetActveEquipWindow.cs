/*
 * Opens and closes the item window through the shared view switch, while its state is read from
 * the panel itself.
 */
namespace Mirevo.Client.Battle;

/// <summary>The list of items.</summary>
public class SetActveEquipWindow : ActiveView, IEqualData
{
    protected override bool IsInstant => true;

    public override bool GetCurValue() => UIBattleEquipPanel.Instance is { IsOpen: true };

    protected override void Apply()
    {
        // Without the panel or the switch nothing happens.
        if (UIBattleEquipPanel.Instance is not { } items || !UISwitchViewControl.HasInstance)
            return;
        if (IsActive)
            UISwitchViewControl.Instance.OpenView(items.Node);
        else
            UISwitchViewControl.Instance.CloseView(items.Node, isOpenDefault: true);
    }
}
