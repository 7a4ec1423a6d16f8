namespace Mirevo.Client.Battle;

/// <summary>The player moves a piece.</summary>
public abstract class MoveListener : EventListenerBase
{
    protected abstract bool IsMeant(CommandMoveChessman.EMoveType move);

    protected override void OnListen()
    {
        if (UIBattleMirevoPresenter.HasInstance)
            UIBattleMirevoPresenter.Instance.PlayerPresenterEvent += OnMove;
    }

    protected override void OnStop()
    {
        if (UIBattleMirevoPresenter.HasInstance)
            UIBattleMirevoPresenter.Instance.PlayerPresenterEvent -= OnMove;
    }

    void OnMove(CommandMoveChessman.EMoveType move)
    {
        if (IsMeant(move))
            Notify();
    }
}
