/*
 * Reports an open popup, asking HasInstance first so that Instance is read only when there is one.
 */
namespace Mirevo.Client.Battle;

/// <summary>The player is being asked something.</summary>
public class SecondaryPopupView : EqualData
{
    public bool IsActive;

    public override bool GetSetValue() => IsActive;

    public override bool GetCurValue() => UISecondaryPopupView.HasInstance && UISecondaryPopupView.Instance.IsOpen;
}
