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
        if (!IsOpen || !MayAct || !Shown.IsValid || Shown.isTemp || UIBattleEquipPanel.Instance is not { } house || !house.CurCanComposeEquipList.Contains(Shown.Id))
        {
            HideButtons();
            return;
        }
        Button_InWaveHouse.Node.SetActive(CanMake(default));
        foreach (var piece in UIBattleHelper.GetOwnPieces())
            if (piece.hasEquipments && CanMake(piece.CharacterData.equips))
                CurComposeChessmans.Add(piece);
        house.IsShowTreeComposeTip = CurComposeChessmans.Count > 0;
        if (isNewData && CurComposeChessmans.Count > 0 && !CurComposeChessmans.Contains(ShownPiece) && ShowState != EquipSource.State.InRoundChoose)
        {
            CurComposeChessmans.Sort(EquipListComparerByValue);
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, CurComposeChessmans[0]);
        }
        Button_InChessman.Node.SetActive(CurComposeChessmans.Contains(ShownPiece));
    }

    /// <summary>Another piece is explained: the item can be made on it, or the recipes make room.</summary>
    public void OnShownPieceChange()
    {
        if (ShowState == EquipSource.State.InRoundChoose)
            return;
        if (CurComposeChessmans.Contains(ShownPiece))
            Button_InChessman.Node.SetActive(true);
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

    bool CanMake(character_equips worn)
    {
        using var handles = EquipHelper.GetHandlersToCompose(Shown.Id, Player!.playerCPPCore.bag_items, worn);
        return handles.Count > 0;
    }

    void Make(character_equips worn, UIChessData piece)
    {
        if (!MayAct || Shown.isTemp || !Shown.IsValid)
            return;
        using var handles = EquipHelper.GetHandlersToCompose(Shown.Id, Player!.playerCPPCore.bag_items, worn);
        if (handles.Count == 0)
            return;
        BattleLogicHelper.LockController.req_CraftItem(Shown.Id, handles);
        HudSound.Play("Sound/UI:equipcompose");
        EquipGlow.Play(piece);
        var made = new PlayerDataUpdateEvent { DataType = PlayerDataUpdateEvent.Type.EquipCompose, PlayerPresenter = Player.playerCPPCore };
        BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref made);
        if (piece.IsNull && UIBattleEquipPanel.Instance is { IsOpen: false } house)
            UISwitchViewControl.Instance.OpenView(house.Node);
    }

    void HideButtons()
    {
        Button_InWaveHouse.Node.SetActive(false);
        Button_InChessman.Node.SetActive(false);
        Rect_BattleComposeTip.SetActive(false);
        if (UIBattleEquipPanel.HasInstance)
            UIBattleEquipPanel.Instance.IsShowTreeComposeTip = false;
    }
}
