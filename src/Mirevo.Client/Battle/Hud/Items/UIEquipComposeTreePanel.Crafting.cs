/*
 * Decides where the shown item can be made and sends the request to make it.
 * CheckComposeEquipButton runs whenever the tree is described again; it fills CurComposeChessmans
 * and sets the two buttons and their tips. Each button's handler checks with CheckMayMake,
 * collects the handles of the parts and passes them to Make. OnShownPieceChange relies on the list
 * from the last check, and ClearDysTip takes the offers back.
 */
namespace Mirevo.Client.Battle;

public partial class UIEquipComposeTreePanel
{
    public Button Button_InWaveHouse, Button_InChessman;

    /// <summary>What is made during a fight works from the next one on.</summary>
    public Node Rect_BattleComposeTip;

    /// <summary>Pieces on which the item can be made.</summary>
    public readonly List<UIChessData> CurComposeChessmans = [];

    /// <summary>The piece that is explained, if any.</summary>
    public static UIChessData ShownPiece =>
        BattleHeroTipElement.Instance is { CardShowData: { ChessData.IsNotNull: true } shown } ? shown.ChessData : default;

    /// <summary>Offers what is possible, and shows where.</summary>
    /// <param name="isNewData">May explain the piece that is best suited.</param>
    public void CheckComposeEquipButton(bool isNewData)
    {
        // Cleared before the early return, so that no pieces of an earlier item stay on offer.
        CurComposeChessmans.Clear();
        // The first node is the item in the middle. Its IsCompose is set by CheckEquipCanCompose,
        // which therefore has to run before this.
        if (!BattleLogicHelper.MayAct || _tree.Nodes is not [{ IsCompose: true } middle, ..])
        {
            ClearDysTip();
            return;
        }
        middle.FreshComposeTip();
        var isInHouse = middle.CurComposeType.HasFlag(UIEquipElement.ComposeType.InWaveHouse);
        if (isInHouse && UIBattleEquipPanel.Instance is { IsOpen: false } house)
            UISwitchViewControl.Instance.OpenView(house.Node, isOverly: true);
        SetComposeInWaveButtonActive(isInHouse);
        CurComposeChessmans.AddRange(EquipHelper.FindPiecesToCompose(Shown.Id));
        UIBattleEquipPanel.Instance!.IsShowTreeComposeTip = CurComposeChessmans.Count > 0;
        // Only a newly shown item may switch the explained piece; a refresh after an item change
        // passes false and leaves the player's view alone.
        if (isNewData && middle.CurComposeType.HasFlag(UIEquipElement.ComposeType.InChessmanNoShow))
        {
            CurComposeChessmans.Sort(EquipListComparerByValue);
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, CurComposeChessmans[0]);
        }
        // Read after the step above, because that may have changed which piece is explained.
        SetComposeInChessmanButtonActive(CurComposeChessmans.Contains(ShownPiece));
    }

    /// <summary>Also lights up the panel where the item would be.</summary>
    public void SetComposeInWaveButtonActive(bool active)
    {
        Button_InWaveHouse.Node.SetActive(active);
        UIBattleEquipPanel.Instance?.Image_ComposeTip.SetActive(active);
    }

    /// <inheritdoc cref="SetComposeInWaveButtonActive"/>
    public void SetComposeInChessmanButtonActive(bool active)
    {
        Button_InChessman.Node.SetActive(active);
        BattleHeroTipElement.Instance?.Image_ComposeTip.SetActive(active);
    }

    /// <summary>Another piece is explained: the item can be made on it, or the recipes make room.</summary>
    public void OnShownPieceChange()
    {
        // For a gift, or with a full hand, the recipes stay open whatever piece is explained.
        if (ShowState == EquipSource.State.InRoundChoose || UIBattleHelper.IsHandFull)
            return;
        if (CurComposeChessmans.Contains(ShownPiece))
            SetComposeInChessmanButtonActive(true);
        else
            Close();
    }

    public void OnComposeInWaveHouse()
    {
        if (!CheckMayMake())
            return;
        // The handles are needed only until Make returns, then they are disposed of.
        using var handles = EquipHelper.GetHandlersInComposeWave(Shown.Id, Player!.playerCPPCore.bag_items);
        if (!Make(handles))
            return;
        if (UIBattleEquipPanel.Instance is { IsOpen: false } house)
            UISwitchViewControl.Instance.OpenView(house.Node);
    }

    public void OnComposeInChessman()
    {
        if (!CheckMayMake())
            return;
        // The native pointer is tested too, since the equips are read through it below.
        if (ShownPiece is not { IsNotNull: true, CharacterData.swigCPtr: not 0 } piece)
        {
            UIBattleHelper.ShowErrorPopTips("Battle_Error_Parts");
            return;
        }
        using var handles = EquipHelper.GetHandlersInComposeChessman(Shown.Id, piece.CharacterData.equips, Player!.playerCPPCore.bag_items);
        if (Make(handles))
            EquipGlow.Play(piece);
    }

    /// <summary>The piece with the best items first.</summary>
    static int EquipListComparerByValue(UIChessData one, UIChessData other) => ValueOf(other).CompareTo(ValueOf(one));

    /// <summary>
    /// Sums the quality of the worn items; a slot with id 0 is empty and adds nothing. Qualities 1
    /// and 3 beside an empty slot give 4.
    /// </summary>
    static int ValueOf(UIChessData piece)
    {
        var value = 0;
        var worn = piece.CharacterData.equips;
        for (int i = 0, count = worn.Count; i < count; i++)
            value += worn[i].id == 0 ? 0 : EquipRows.GetEquipData(worn[i].id).quality;
        return value;
    }

    /// <summary>
    /// Being allowed to act is checked first; an invalid or temporary item is then refused with a
    /// message.
    /// </summary>
    bool CheckMayMake()
    {
        if (!UIBattleHelper.CheckMayAct())
            return false;
        if (Shown is { IsValid: true, isTemp: false })
            return true;
        UIBattleHelper.ShowErrorPopTips(BattleError.NotNow);
        return false;
    }

    /// <summary>
    /// True means that the request was sent, not that the item exists already. No handles means
    /// that parts are missing: the player is told, and nothing is sent.
    /// </summary>
    bool Make(uint_vector handles)
    {
        if (handles.Count == 0)
        {
            UIBattleHelper.ShowErrorPopTips("Battle_Error_Parts");
            return false;
        }
        BattleLogicHelper.LockController.req_CraftItem(Shown.Id, handles);
        AudioManager.PlayEffect("Sound/UI:equipcompose");
        // Only sets a flag; the panel rebuilds its list in a later HookLateUpdate.
        UIBattleEquipPanel.Instance?.IsRefreshEquip = true;
        var made =
            new PlayerDataUpdateEvent { DataType = PlayerDataUpdateEvent.Type.EquipCompose, PlayerPresenter = Player!.playerCPPCore };
        BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref made);
        return true;
    }

    /// <summary>Also takes the marks from the pieces.</summary>
    void ClearDysTip()
    {
        SetComposeInWaveButtonActive(false);
        SetComposeInChessmanButtonActive(false);
        Rect_BattleComposeTip.SetActive(false);
        if (UIBattleEquipPanel.HasInstance)
            UIBattleEquipPanel.Instance.IsShowTreeComposeTip = false;
    }
}
