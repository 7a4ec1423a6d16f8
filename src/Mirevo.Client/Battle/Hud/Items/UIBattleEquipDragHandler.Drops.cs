/*
 * Decides what releasing a dragged item does. Drop tries Wear first, which looks for a target
 * piece in the hero tip or under the pointer; only if Wear answers false does TakeOff ask for the
 * item to be removed from its wearer. Changes go out as requests to the controller, and no item
 * list is written here.
 */
namespace Mirevo.Client.Battle;

/// <summary>What letting go of an item means.</summary>
public sealed partial class UIBattleEquipDragHandler
{
    static bool IsOverTip => BattleHeroTipElement.Instance is { IsEnterArea: true, CardShowData.ChessData.IsNotNull: true };

    void Drop(ChessPlayerBridge player)
    {
        if (_item.Handler == 0)
            LogHandler.Instance.AddException("CurSelectEquip is null");
        else if (!Wear(player))
            TakeOff();
    }

    /// <returns>Whether the item was meant for a piece that can have it.</returns>
    bool Wear(ChessPlayerBridge player)
    {
        var isOnTip = IsOverTip;
        var piece = isOnTip ? BattleHeroTipElement.Instance.CardShowData!.ChessData : PieceUnderPointer();
        // False leads on to TakeOff, so letting go over another player's piece, or over none,
        // takes a worn item off.
        if (piece.IsNull || !piece.isHero || piece.isTempChess || piece.playerIndex != player.ID
            || piece.isShareTarget || piece.isInShareSlot)
            return false;
        // True although nothing is sent: an item dropped back on its wearer must not reach
        // TakeOff.
        if (piece.sourceEntity == _item.ChessEntity || !UIBattleHelper.CheckMayAct())
            return true;
        if (IsFighting(piece) || IsFighting(new UIChessData(_item.ChessEntity)))
        {
            UIBattleHelper.ShowErrorPopTips(BattleError.PiecesStay);
            return true;
        }
        // Unlike the refusal during a fight, this answers false, so a worn item is then taken off
        // its wearer, while one from the warehouse stays there.
        if (!piece.hasEmptyEquipSlots)
        {
            UIBattleHelper.ShowErrorPopTips(BattleError.ItemsFull, "Sound/UI/equipfull");
            return false;
        }
        var handle = piece.CharacterData.handle;
        // The two requests take their arguments in opposite order: item then piece for a transfer,
        // piece then item for one from the warehouse.
        if (_item.ChessEntity != default)
            BattleLogicHelper.LockController.req_transferItem((int)_item.Handler, (int)handle);
        else
            BattleLogicHelper.LockController.req_UseEquipment(handle, _item.Handler);
        if (isOnTip)
            BattleHeroTipElement.Instance.PlayerActionEffect();
        WearEquipEvent?.Invoke();
        AudioManager.PlayEffect("Sound/UI:equipequipment");
        EquipGlow.Play(piece);
        if (EquipHelper.CompletedBy(_item, piece.CharacterData.equips) is not 0 and var result)
            UISwitchViewControl.Instance.OpenView(UIEquipComposeTreePanel.Instance.Node,
                new EquipSource(result, EquipSource.State.InComposeTree));
        return true;
    }

    void TakeOff()
    {
        // Items from the warehouse have no wearer, so for them there is nothing to take off.
        if (_item.ChessEntity == default || !UIBattleHelper.CheckMayAct())
            return;
        if (IsFighting(new UIChessData(_item.ChessEntity)))
        {
            UIBattleHelper.ShowErrorPopTips(BattleError.PiecesStay);
            return;
        }
        BattleLogicHelper.LockController.req_TakeOffItem((int)_item.Handler);
        Hand.SetChessmanInfoActive(false, default);
    }

    /// <summary>Pieces on the board keep what they wear until the next build phase.</summary>
    static bool IsFighting(UIChessData piece) =>
        piece.isInBoard && BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_BUILD_FORMATION;

    /// <summary>
    /// Pieces in the shop or in the share slot become the default value, so callers treat them like
    /// no piece at all.
    /// </summary>
    static UIChessData PieceUnderPointer() =>
        UIBattleHelper.GetSelectChessmanData(Pointer.GetSelectObject(typeof(HeroCardElement), typeof(BattleChessGrid))).Item2
            is { isInShop: false, isInShareSlot: false } piece ? piece : default;
}
