namespace Mirevo.Client.Battle;

/// <summary>All pieces show their synergies, or none does, whatever the player has set.</summary>
public class TotemShowActive : InstantSet
{
    public bool IsActive = true;

    protected override void Apply()
    {
        if (UIChessmanInfoShowPresenter.Instance is { } overhead)
            overhead.TotemShowState = IsActive
                ? UIChessmanInfoShowPresenter.ETotemState.ForceShow : UIChessmanInfoShowPresenter.ETotemState.ForceHide;
    }
}
