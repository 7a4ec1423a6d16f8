/*
 * Turns the end of a press or a double click into a move command. OnActionMoveCard finds the kind
 * and place of a drop, checks it and may ask the player first; AutoMoveChessman picks the place
 * itself. Both then go through Send, which calls the controller, and SendMoveChessmanCallback,
 * which tells listeners, plays the sound and deselects the piece. A move is reported as a success
 * right after it is sent, without waiting for an answer.
 */
using EMoveType = Mirevo.Client.Battle.CommandMoveChessman.EMoveType;

namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    /// <summary>A press on a piece is over. After a drag the piece goes where it was let go.</summary>
    public void OnCancelActionChessman(InputListener.State state)
    {
        // Clicks and long presses end without a drop, and so does a state that arrives while the
        // pointer is still down. A piece from a shared slot can be dropped in the building phase
        // alone.
        if (state is InputListener.State.Click or InputListener.State.LongPress || Pointer.IsPress
            || _isShared && Phase != ERoundPhase.RP_BUILD_FORMATION)
            return;
        // A shop card that slipped a little counts as clicked: the drag is undone first, then the
        // card is bought as by a click.
        if (_shopPress.WasQuick)
        {
            ClearDragCacheShow();
            OnClickCardEvent();
        }
        else
            OnActionMoveCard();
    }

    /// <summary>Sends what dropping the piece here means.</summary>
    public EMoveType OnActionMoveCard()
    {
        if (!BattleLogicHelper.MayAct)
            return EMoveType.None;
        // The selection may have been lost while the drag went on; the dragged piece then takes
        // its place.
        if (CurPresenterChessman.IsNull && _drag is { } drag)
            CurPresenterChessman = drag.Piece;
        var piece = CurPresenterChessman;
        if (!IsOwn(piece))
            return EMoveType.None;
        var (kind, place) = _target.Find();
        // MayBuy is asked just for moves out of the shop and tells the player why not. If it
        // refuses, CheckMayAct is skipped.
        if (kind is EMoveType.StoreToHand or EMoveType.StoreToBattle or EMoveType.ShopToShare && !_shopPress.MayBuy(piece)
            || kind != EMoveType.None && !UIBattleHelper.CheckMayAct())
            kind = EMoveType.None;
        if (kind == EMoveType.None)
        {
            // Deselecting also ends the drag, so the piece is seen at its old place again.
            SetChessmanInfoActive(false, default);
            return EMoveType.None;
        }
        // The gift question is tried if the sale needs none. When one is asked, the kind is
        // returned though nothing has been sent yet, and the piece stays selected.
        if (_questions.AskBeforeSale((kind, place)) || _questions.AskBeforeGift((kind, place)))
        {
            _drag?.Hide(); // it would hang half under the question
            return kind;
        }
        Send(kind, piece, place);
        SendMoveChessmanCallback(kind, piece, CommandExecResult.Success, piece.hasEquipments);
        return kind;
    }

    /// <summary>A double click: from the bench to the preferred row, from the board to the bench.</summary>
    public void AutoMoveChessman()
    {
        if (!BattleLogicHelper.MayAct)
            return;
        var pressed = Pointer.CurSelectObject;
        // A shared slot is handled first, because its piece is taken back and not moved, and the
        // check below turns share targets away.
        if (pressed?.Get<HeroCardElement>() is { GridType: HeroCardElement.EGridType.Share } place)
        {
            TakeBack(place);
            return;
        }
        if (UIBattleHelper.GetSelectChessmanData(pressed) is not (true, { isInShop: false, isShareTarget: false } piece) || !IsOwn(piece)
            || !UIBattleHelper.CheckMayAct())
            return;
        // While the board is locked a bench piece gets a message and a board piece nothing.
        // Otherwise a bench piece that finds no free cell falls through the branches below without
        // a message.
        if (!CanOperationChessman)
        {
            if (piece.isInBag)
                UIBattleHelper.ShowErrorPopTips(BattleError.PiecesStay);
        }
        else if (piece.isInBag && FindFreeCell(piece) is { } cell)
            SendAtOnce(EMoveType.HandToBattle, piece, cell);
        else if (piece.isInBoard && Player!.CheckHandBagFull())
            UIBattleHelper.ShowErrorPopTips(BattleError.BenchFull);
        else if (piece.isInBoard)
            SendAtOnce(EMoveType.BattleToHand, piece, new(Player!.GetHeadSpareHandCardPos(), 0));
    }

    /// <summary>Tells the others, with the sound of the move, and lets go of the piece.</summary>
    public void SendMoveChessmanCallback(EMoveType type, UIChessData cardData, CommandExecResult result, bool isExitEquip)
    {
        // Whatever the result, the question is closed here and the piece deselected at the end. A
        // refusal shows a text if ReasonOf knows one for an invalid target, otherwise a sound is
        // played.
        _questions.IsOpen = false;
        if (result == CommandExecResult.Success)
            Tell(type, cardData, isExitEquip);
        else if (result == CommandExecResult.TargetInvalid && ReasonOf(type) is { } reason)
            UIBattleHelper.ShowErrorPopTips(reason);
        else
            AudioManager.PlayEffect("Sound/UI:systemhintnegative");
        SetChessmanInfoActive(false, default);
    }

    /// <summary>Not a ghost of the next opponent's piece, which can only be looked at.</summary>
    static bool IsOwn(UIChessData piece) => piece.IsNotNull && !piece.isForecast && (piece.isInShop || piece.playerIndex == Player!.ID);

    /// <summary>
    /// Null makes the caller play the negative sound instead of showing a text.
    /// </summary>
    static string? ReasonOf(EMoveType type) => type switch
    {
        EMoveType.BattleToHand or EMoveType.StoreToHand => BattleError.BenchFull,
        EMoveType.HandGive or EMoveType.BattleGive or EMoveType.ShopGive => "UIBattle_TeamError_01",
        _ => null,
    };

    /// <summary>The first free cell from the row that the piece prefers, away from the front.</summary>
    static Point? FindFreeCell(UIChessData piece)
    {
        var board = Player!.playerCPPCore.current_formation;
        var first = piece.Res!.SheetData.AiRowPos;
        // Row 0 searches upwards, 0, 1, 2 and so on; any other row searches down to 0, so a piece
        // that prefers row 2 tries 2, 1, 0 and not row 3. A preferred row outside the board ends
        // the loop at once and gives null.
        for (var y = first; y is >= 0 and < BattleContextData.BATTLE_SELF_CAMP_GRID_COUNT; y += first == 0 ? 1 : -1)
            for (var x = 0; x < BattleContextData.BATTLE_GRID_WIDTH_COUNT; x++)
                if (board[y][x].handle == 0)
                    return new(x, y);
        return null;
    }

    void SendAtOnce(EMoveType kind, UIChessData piece, Point place)
    {
        Send(kind, piece, place);
        SendMoveChessmanCallback(kind, piece, CommandExecResult.Success, false);
    }

    void TakeBack(HeroCardElement place)
    {
        if (place.Data.IsNull || !UIBattleHelper.CheckMayAct())
            return;
        if (!CanOperationChessman)
        {
            UIBattleHelper.ShowErrorPopTips(BattleError.PiecesStay);
            return;
        }
        // The slot holds its own data for the piece; the request needs the handle of the piece
        // behind it, together with the slot's index.
        var piece = place.Data.OrginData;
        BattleLogicHelper.LockController.req_DisSharedCharacter(piece.CharacterData.handle, place.Index);
        SendMoveChessmanCallback(EMoveType.RemoveShare, piece, CommandExecResult.Success, false);
    }

    void Send(EMoveType kind, UIChessData piece, Point place)
    {
        var controller = BattleLogicHelper.LockController;
        if (controller.swigCPtr == 0)
            return;
        // A shop card goes by the handle noted at the press, since the shop may have been dealt
        // anew under the same place.
        var handle = piece.isInShop ? _shopPress.Handle : piece.CharacterData.handle;
        // For board moves place is column and row. For the bench and for shared slots X alone
        // counts, as the index of the slot.
        switch (kind)
        {
            case EMoveType.HandToBattle or EMoveType.BattleToBattle:
                controller.req_MoveCharacterToMap(handle, (byte)place.X, (byte)place.Y);
                break;
            case EMoveType.BattleToHand or EMoveType.HandToHand:
                controller.req_MoveCharacterToBag(handle, (byte)place.X);
                break;
            case EMoveType.StoreToHand:
                controller.req_BuyChessIntoBag(handle, (byte)place.X);
                break;
            case EMoveType.StoreToBattle:
                controller.req_BuyChessOntoMap(handle, (byte)place.X, (byte)place.Y);
                break;
            case EMoveType.HandToShare or EMoveType.BattleToShare or EMoveType.ShopToShare:
                controller.req_SharedCharacter(handle, place.X);
                break;
        }
        ArrivalEffects.Show(kind, place);
    }

    void Tell(EMoveType type, UIChessData piece, bool isExitEquip)
    {
        // Listeners run before the caller deselects the piece, so they can still see the
        // selection.
        PlayerPresenterEvent.Invoke(type);
        if (type is EMoveType.HandToBattle or EMoveType.StoreToBattle)
            IsExitOtherToBattleRecord = true;
        switch (type)
        {
            case EMoveType.HandToBattle or EMoveType.StoreToBattle:
                AudioManager.PlayEffect("Sound/UI:chessmove");
                AudioManager.PlayEffect("Sound/UI:intobattle");
                break;
            case EMoveType.BattleToBattle or EMoveType.HandToHand: AudioManager.PlayEffect("Sound/UI:chessmove"); break;
            case EMoveType.BattleToHand: AudioManager.PlayEffect("Sound/UI:chessleave"); break;
            case EMoveType.HandToStore or EMoveType.BattleToStore:
                UIBattleSellArea.Instance?.OnSelledCard(piece, isExitEquip);
                AudioManager.PlayEffect("Sound/UI:chesssale");
                ArrivalEffects.ShowSale(piece);
                break;
            case EMoveType.StoreToHand: AudioManager.PlayEffect("Sound/UI:chessbuy"); break;
        }
        // Buying straight onto the board sounds like a move, but it raises the purchase event as
        // well.
        if (type is EMoveType.StoreToHand or EMoveType.StoreToBattle)
            BuyCardEvent.Invoke();
    }
}
