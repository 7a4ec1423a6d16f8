using EMoveType = Mirevo.Client.Battle.CommandMoveChessman.EMoveType;

namespace Mirevo.Client.Battle;

/// <summary>What players are asked before a piece goes for good.</summary>
sealed class MoveQuestions(UIBattleMirevoPresenter hand)
{
    /// <summary>What is dragged stays where it is.</summary>
    public bool IsOpen { get; set; }

    /// <summary>New players are asked before a piece is sold.</summary>
    /// <returns>False if this is no sale.</returns>
    public bool AskBeforeSale((EMoveType Kind, Point Place) move)
    {
        if (move.Kind is not (EMoveType.HandToStore or EMoveType.BattleToStore) || UIBattleSellArea.Instance is not { } area)
            return false;
        var (piece, wearsItems) = (hand.CurPresenterChessman, hand.CurPresenterChessman.hasEquipments);
        var question = (area.IsShowInLeft ? area.GuideTip_LeftSellArea : area.GuideTip_RightSellArea).GuideData;
        IsOpen = true;
        question.ConfirmCallback = () =>
        {
            if (piece.IsNull || move.Kind == EMoveType.BattleToStore && !hand.CanOperationChessman)
            {
                Forget();
                return;
            }
            BattleLogicHelper.LockController.req_SellChess(piece.CharacterData.handle);
            hand.SendMoveChessmanCallback(move.Kind, piece, CommandExecResult.Success, wearsItems);
        };
        question.CancelCallback = Forget;
        UISecondaryPopupView.OpenView(question, () => Localization.GetText("UIBattle_Guide_05", [piece.Res!.SellPrice]));
        return true;

        void Forget()
        {
            IsOpen = false;
            hand.ClearDragCacheShow();
        }
    }

    /// <summary>Asks before a piece is given to the team mate.</summary>
    /// <returns>False if this is no gift, or there is no team.</returns>
    public bool AskBeforeGift((EMoveType Kind, Point Place) move)
    {
        if (move.Kind is not (EMoveType.HandGive or EMoveType.BattleGive or EMoveType.ShopGive)
            || UITeamChessmanPresenterPanel.Instance is not { } benches)
            return false;
        var (piece, question) = (hand.CurPresenterChessman, benches.GuideTip_GiveChess.GuideData);
        IsOpen = true;
        // the battle core takes no such wish, so the team mate never has room
        question.ConfirmCallback = () => hand.SendMoveChessmanCallback(move.Kind, piece, CommandExecResult.TargetInvalid, false);
        question.CancelCallback = () =>
        {
            IsOpen = false;
            hand.SetChessmanInfoActive(false, default);
        };
        UISecondaryPopupView.OpenView(question, () => Localization.GetText("UIBattle_Guide_12", [piece.Res!.LocalizedName]));
        return true;
    }
}
