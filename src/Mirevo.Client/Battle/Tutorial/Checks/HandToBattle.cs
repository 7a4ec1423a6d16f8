namespace Mirevo.Client.Battle;

/// <summary>A piece was dragged from the bench onto the board.</summary>
public class HandToBattle : NewsCheck
{
    protected override Action Listen() => UIBattleMirevoPresenter.Instance.PlayerPresenterEvent.Begin(OnMove);

    void OnMove(CommandMoveChessman.EMoveType move)
    {
        if (move == CommandMoveChessman.EMoveType.HandToBattle)
            Trigger();
    }
}
