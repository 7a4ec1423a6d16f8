namespace Mirevo.Client.Battle;

/// <summary>Floats above a piece: its synergies, its stars, and a button if it can be combined now.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIChessmanMountElement")]
public partial class UIChessmanMountElement : UIBattleRoleMountElement
{
    [Optional] public UITotemMountElement? TotemView;
    [Optional] public UIStarUpMountElement? StarView;
    public Button Button_StarUp;

    /// <summary>Can be hidden to keep the button away.</summary>
    public Node Rect_ButtonPoint;

    [Optional] public Node? RecommenPoint, Fx_Recommen;

    /// <summary>Beside the synergies; without any, the stars stand in the middle.</summary>
    public Vector3 StarOffset_Battle, StarOffset_Hand;

    bool _totemActive, _starActive, _isSelect;

    public enum ShowInfoType { None, Totem, StarView, All }

    /// <summary>The item that is chosen suits the piece.</summary>
    public bool IsOpenRecommen { get; private set; }

    /// <summary>The button applies to this piece.</summary>
    public bool IsPresenterStarUp => MountData?.GetCardData() is { IsNotNull: true, isInBoard: false } piece
        && BattleLogicHelper.MayAct && piece.playerIndex == BattleLogicHelper.LockPlayer!.ID
        && UIBattleHelper.CanPresenterUpCards.Contains((uint)piece.Res!.SheetData.id);

    static bool IsOpenTotem => GameSettings.Instance.ChessmanInfoOn;
    static bool IsOpenStar => GameSettings.Instance.StarOn;
    static bool IsPrepare => BattleLogicHelper.Context is { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BUILD_FORMATION };

    public void Initialize()
    {
        SetStarUpButtonActive(false);
        Button_StarUp.OnClick.RemoveAll();
        Button_StarUp.OnClick.Add(OnClickStar);
        Fx_Recommen?.SetActive(false);
        IsOpenRecommen = false;
        GameSettings.Instance.ChessmanInfoChangeCallback.Add(OnSetTotemActive);
        GameSettings.Instance.StarOnSetChangeCallback.Add(OnSetStarActive);
    }

    public void Uninitialize()
    {
        ClearView();
        if (!GameSettings.HasInstance)
            return;
        GameSettings.Instance.ChessmanInfoChangeCallback.Remove(OnSetTotemActive);
        GameSettings.Instance.StarOnSetChangeCallback.Remove(OnSetStarActive);
    }

    public void SetInfoActive(ShowInfoType tp, bool value)
    {
        if (tp == ShowInfoType.All)
            _isSelect = value;
        if (tp is ShowInfoType.Totem or ShowInfoType.All)
            SetTotemActive(value);
        if (tp is ShowInfoType.StarView or ShowInfoType.All)
            SetStarActive(value);
    }

    public void SetStarUpButtonActive(bool active) => Button_StarUp.Node.SetActive(active);

    /// <summary>Combines the piece with its copies.</summary>
    public void OnClickStar()
    {
        if (IsPresenterStarUp && UIBattleHelper.CheckMayAct() && BattleLogicHelper.LockController is { swigCPtr: not 0 } controller)
            controller.req_UpgradeChessCharacter(MountData!.GetCardData().CharacterData.handle);
    }

    public override void OnUpdate()
    {
        if (MountData is not { } data)
            return;
        if (!_totemActive || data.IsVailBattle && !_isSelect)
            TotemView?.Node.SetActive(_totemActive && UIBattleMirevoPresenter.Instance is { CanOperationChessman: true });
        ShowWish(data.GetCardData());
        SetStarUpButtonActive(UIBattleMirevoPresenter.Instance is { IsDragChessman: false }
            && !data.GetCardData().isInShareSlot && IsPresenterStarUp);
        if (StarView == null)
            return;
        if (data.IsVailBattle)
            StarView.Node.SetActive(_starActive && IsPrepare);
        var place = data.IsVailBattle ? StarOffset_Battle : StarOffset_Hand;
        var isAlone = TotemView is not { Node.ActiveSelf: true, IdentityToObjDict.Count: > 0 };
        StarView.Node.LocalPosition = isAlone ? place with { X = 0 } : place;
    }

    protected override void OnFreshView(UIChessData cardData)
    {
        _isSelect = false;
        SetTotemActive(IsOpenTotem);
        SetStarActive(IsOpenStar);
        RecommenPoint?.SetActive(true);
        TotemView?.FreshView(cardData);
        StarView?.FreshView(this);
    }

    protected override void OnClearView()
    {
        _isSelect = false;
        TotemView?.ClearView();
        StarView?.ClearView();
    }

    void ShowWish(UIChessData piece)
    {
        var isWanted = UIBattleEquipPanel.Instance is { CurSelectEquip: { Handler: not 0 } item } && Suits(item, piece);
        if (isWanted == IsOpenRecommen)
            return;
        IsOpenRecommen = isWanted;
        Fx_Recommen?.SetActive(isWanted);
    }

    static bool Suits(EquipSource item, UIChessData piece) =>
        piece is { IsNotNull: true, isInShareSlot: false, hasEmptyEquipSlots: true, IsDead: false }
        && BattleLogicHelper.LockPlayer is { IsCanPresenter: true } player
        && piece.playerIndex == player.ID && UIBattleEquipPanel.Instance.CheckEquipExitInHouse(item.Id)
        && FormationRecommendManager.Instance.CheckChessRecommendEquips((int)item.Id, piece.Res!.OneStarId);

    void OnSetTotemActive(bool value) => SetInfoActive(ShowInfoType.Totem, value);

    void OnSetStarActive(bool value) => SetInfoActive(ShowInfoType.StarView, value);

    void SetTotemActive(bool value)
    {
        var forced = UIChessmanInfoShowPresenter.Instance?.TotemShowState ?? UIChessmanInfoShowPresenter.ETotemState.None;
        if (forced != UIChessmanInfoShowPresenter.ETotemState.None)
            _totemActive = forced == UIChessmanInfoShowPresenter.ETotemState.ForceShow;
        else if (!IsOpenTotem || value)
            _totemActive = value;
        else
            return;
        TotemView?.Node.SetActive(_totemActive);
    }

    void SetStarActive(bool value)
    {
        _starActive = (value || IsOpenStar || _isSelect) && MountData?.GetCardData().IsNotNull == true;
        if (_starActive)
            StarView?.FreshView(this);
        StarView?.Node.SetActive(_starActive);
    }
}
