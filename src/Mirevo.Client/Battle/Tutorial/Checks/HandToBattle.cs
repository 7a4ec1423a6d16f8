namespace Mirevo.Client.Battle;

/// <summary>A piece was dragged from the bench onto the board.</summary>
public class HandToBattle : NewsCheck
{
    protected override void Listen() => UIBattleMirevoPresenter.Instance.PlayerPresenterEvent += OnMove;

    protected override void Unlisten()
    {
        if (UIBattleMirevoPresenter.HasInstance)
            UIBattleMirevoPresenter.Instance.PlayerPresenterEvent -= OnMove;
    }

    void OnMove(CommandMoveChessman.EMoveType move)
    {
        if (move == CommandMoveChessman.EMoveType.HandToBattle)
            Trigger();
    }
}
