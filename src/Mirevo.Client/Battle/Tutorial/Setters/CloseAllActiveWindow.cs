namespace Mirevo.Client.Battle;

/// <summary>Clears the table of panels.</summary>
public class CloseAllActiveWindow : CloseSecondaryPopupWindow
{
    protected override void Apply()
    {
        base.Apply();
        if (UISwitchViewControl.HasInstance)
            UISwitchViewControl.Instance.CloseAllActiveView();
    }
}
