namespace Mirevo.Client.Battle;

/// <summary>Whether a double click brings the board near.</summary>
public class ZoomCameraSet : DateSet
{
    public bool IsActive;

    protected override void Apply()
    {
        if (UIBattleMirevoPresenter.Instance is { } hand)
            hand.IsOpenZoomIn = IsActive;
    }
}
