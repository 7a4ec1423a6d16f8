/*
 * Hears the moves that the presenter reports and passes on those the derived class accepts.
 */
namespace Mirevo.Client.Battle;

/// <summary>The player moves a piece.</summary>
public abstract class MoveListener : EventListenerBase
{
    protected abstract bool IsMeant(CommandMoveChessman.EMoveType move);

    /// <summary>
    /// Without the presenter there is nothing to stop later, hence null.
    /// </summary>
    protected override Action? OnListen() =>
        UIBattleMirevoPresenter.HasInstance ? UIBattleMirevoPresenter.Instance.PlayerPresenterEvent.Begin(OnMove) : null;

    void OnMove(CommandMoveChessman.EMoveType move)
    {
        if (IsMeant(move))
            Notify();
    }
}
