/*
 * Shows or hides the button point of the pieces that have a mount when this is applied, and does
 * nothing without the presenter.
 */
namespace Mirevo.Client.Battle;

/// <summary>Whether pieces offer to be combined.</summary>
public class MountViewShow : DateSet
{
    public bool IsStarUpButton;

    protected override void Apply()
    {
        if (UIChessmanInfoShowPresenter.Instance is { } overhead)
            foreach (var piece in overhead.ChessmanMount.RoleMountElements)
                piece.Rect_ButtonPoint.SetActive(IsStarUpButton);
    }
}
