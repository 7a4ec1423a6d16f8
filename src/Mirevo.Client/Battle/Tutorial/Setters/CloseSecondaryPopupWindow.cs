namespace Mirevo.Client.Battle;

/// <summary>Takes back a question that is being asked.</summary>
public class CloseSecondaryPopupWindow : DateSet
{
    protected override void Apply()
    {
        if (UISecondaryPopupView.HasInstance)
            UISecondaryPopupView.Instance.CloseView();
    }
}
