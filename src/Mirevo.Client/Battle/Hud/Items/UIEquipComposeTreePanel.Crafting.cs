namespace Mirevo.Client.Battle;

public partial class UIEquipComposeTreePanel
{
    public Button Button_InWaveHouse, Button_InChessman;

    /// <summary>What is made during a fight works from the next one on.</summary>
    public Node Rect_BattleComposeTip;

    /// <summary>Pieces on which the item can be made.</summary>
    public readonly List<UIChessData> CurComposeChessmans = [];

    static UIChessData ShownPiece => BattleHeroTipElement.Instance is { CardShowData: { ChessData.IsNotNull: true } shown } ? shown.ChessData : default;

    /// <summary>Offers what is possible.</summary>
    /// <param name="isNewData">May show the piece that is best suited.</param>
    public void CheckComposeEquipButton(bool isNewData)
    {
        CurComposeChessmans.Clear();
        if (!IsOpen || !BattleLogicHelper.MayAct || !Shown.IsValid || Shown.isTemp || UIBattleEquipPanel.Instance is not { } house
            || !house.CurCanComposeEquipList.Contains(Shown.Id))
        {
            HideButtons();
            return;
        }
        SetComposeInWaveButtonActive(CanMake(Shown.Id, default));
        foreach (var piece in UIBattleHelper.GetOwnPieces())
            if (piece.hasEquipments && CanMake(Shown.Id, piece.CharacterData.equips))
                CurComposeChessmans.Add(piece);
        house.IsShowTreeComposeTip = CurComposeChessmans.Count > 0;
        if (isNewData && CurComposeChessmans.Count > 0 && !CurComposeChessmans.Contains(ShownPiece) && ShowState != EquipSource.State.InRoundChoose)
        {
            CurComposeChessmans.Sort(EquipListComparerByValue);
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, CurComposeChessmans[0]);
        }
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
        if (ShowState == EquipSource.State.InRoundChoose)
            return;
        if (CurComposeChessmans.Contains(ShownPiece))
            SetComposeInChessmanButtonActive(true);
        else
            Close();
    }

    public void OnComposeInWaveHouse() => Make(default, default);

    public void OnComposeInChessman()
    {
        if (ShownPiece is { IsNotNull: true } piece && piece.CharacterData.swigCPtr != 0)
            Make(piece.CharacterData.equips, piece);
    }

    /// <summary>The piece with the best items first.</summary>
    static int EquipListComparerByValue(UIChessData one, UIChessData other) => ValueOf(other).CompareTo(ValueOf(one));

    static int ValueOf(UIChessData piece)
    {
        var value = 0;
        var worn = piece.CharacterData.equips;
        for (int i = 0, count = worn.Count; i < count; i++)
            value += worn[i].id == 0 ? 0 : EquipHelper.GetEquipData(worn[i].id).quality;
        return value;
    }

    static bool CanMake(uint id, character_equips worn)
    {
        using var handles = EquipHelper.GetHandlersToCompose(id, Player!.playerCPPCore.bag_items, worn);
        return handles.Count > 0;
    }

    void Make(character_equips worn, UIChessData piece)
    {
        if (!BattleLogicHelper.MayAct || Shown.isTemp || !Shown.IsValid)
            return;
        using var handles = EquipHelper.GetHandlersToCompose(Shown.Id, Player!.playerCPPCore.bag_items, worn);
        if (handles.Count == 0)
            return;
        BattleLogicHelper.LockController.req_CraftItem(Shown.Id, handles);
        AudioManager.PlayEffect("Sound/UI:equipcompose");
        EquipGlow.Play(piece);
        var made = new PlayerDataUpdateEvent { DataType = PlayerDataUpdateEvent.Type.EquipCompose, PlayerPresenter = Player.playerCPPCore };
        BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref made);
        if (piece.IsNull && UIBattleEquipPanel.Instance is { IsOpen: false } house)
            UISwitchViewControl.Instance.OpenView(house.Node);
    }

    void HideButtons()
    {
        SetComposeInWaveButtonActive(false);
        SetComposeInChessmanButtonActive(false);
        Rect_BattleComposeTip.SetActive(false);
        if (UIBattleEquipPanel.HasInstance)
            UIBattleEquipPanel.Instance.IsShowTreeComposeTip = false;
    }
}
