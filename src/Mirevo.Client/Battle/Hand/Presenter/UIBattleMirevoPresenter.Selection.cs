namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    readonly PieceRings _rings = new();

    /// <summary>A drag ends with its piece.</summary>
    public void SetCurSelectChessman(UIChessData data)
    {
        if (data == CurPresenterChessman)
            return;
        if (data.IsNull || CurPresenterChessman.IsNotNull)
            ClearDragCacheShow();
        CurPresenterChessman = data;
        if (data.IsNotNull)
            AudioManager.PlayEffect("Sound/UI:selectcheese");
    }

    /// <summary>Shows the piece that is pressed, wherever it stands.</summary>
    /// <param name="selectCard">Empty for what lies under the pointer.</param>
    public void OnShowChessmanInfo(UIChessData selectCard)
    {
        var pressed = Pointer.CurSelectObject;
        if (!CanOperationChessman && UIBattleHelper.GetEntityByGridChess(pressed) is var fighter && fighter != default)
        {
            SetChessmanInfoActive(new UIChessData(fighter));
            return;
        }
        if (selectCard.IsNull)
            selectCard = _curPressCard.IsNotNull ? _curPressCard : _curPressCard = UIBattleHelper.GetSelectChessmanData(pressed).Item2;
        if (selectCard.IsNotNull && !selectCard.isInShop)
            SetChessmanInfoActive(true, selectCard);
    }

    /// <summary>Explains a piece, or hides all explanations and forgets what was selected.</summary>
    public void SetChessmanInfoActive(bool active, UIChessData cardData)
    {
        if (active && cardData.IsNull)
            return;
        UIChessmanInfoShowPresenter.Instance?.SetBattleSelectChessmanActive(active, cardData);
        _rings.Clear();
        if (!active)
        {
            SetCurSelectChessman(default);
            if (!BattleHeroTipElement.HasInstance)
                return;
            BattleHeroTipElement.Instance.CardShowData = null;
            UISwitchViewControl.Instance.CloseView(BattleHeroTipElement.Instance.Node, true);
            return;
        }
        if (!cardData.isInShop)
        {
            SetSelectBattleCardEffect(true, cardData.ModelRoot, false);
            OnSelectChessman(cardData);
        }
        OpenTip(cardData);
    }

    /// <summary>Explains a piece that can only be looked at.</summary>
    public void SetChessmanInfoActive(UIChessData battleCard)
    {
        if (battleCard.IsNull || !battleCard.IsVailModel || IsExplained(battleCard))
            return;
        SetSelectBattleCardEffect(true, battleCard.ModelRoot, false);
        UIChessmanInfoShowPresenter.Instance?.SetBattleSelectChessmanActive(true, battleCard);
        OnSelectChessman(battleCard);
        OpenTip(battleCard);
    }

    public void CancelPresenter() => SetCurSelectChessman(default);

    /// <summary>
    /// Forgets a piece that is no longer where it was selected. What the player is dragging only leaves the hand if it is gone: pieces that
    /// arrive meanwhile must not take it away.
    /// </summary>
    public void CheckSelectChessmanIsVaid()
    {
        var piece = CurPresenterChessman;
        if (piece == default || IsDragChessman && IsStillThere(piece))
            return;
        if (piece.IsNotNull
            && (piece.isInBag && UIChessmanPresenterPanel.Instance?.GetCardElement(piece) != null || piece.isInShop && IsInShop(piece)))
            return;
        SetChessmanInfoActive(false, default);
    }

    /// <summary>A ring under a piece.</summary>
    /// <param name="isMultiple">Leaves the others.</param>
    public void SetSelectBattleCardEffect(bool value, Node? mountPoint, bool isMultiple)
    {
        if (!value && mountPoint == null)
            _rings.Clear();
        else if (!value)
            _rings.Remove(mountPoint!);
        else if (mountPoint != null)
            _rings.Add(mountPoint, isMultiple);
    }

    static bool IsExplained(UIChessData piece) => BattleHeroTipElement.Instance?.CardShowData?.ChessData == piece;

    void OpenTip(UIChessData piece)
    {
        if (!BattleHeroTipElement.HasInstance || IsExplained(piece))
            return;
        UISwitchViewControl.Instance.OpenView(BattleHeroTipElement.Instance.Node, new CardShowView(piece));
        if (!Pointer.IsOver(BattleHeroTipElement.Instance.Content))
            return;
        SetTipSolid(false);
        CancelCalls(EndDoubleClick);
        CallLater(EndDoubleClick, InputListenerManager.DoubleTime);
    }

    void EndDoubleClick() => SetTipSolid(true);

    /// <summary>An explanation that opens over its piece lets the second click through to it.</summary>
    static void SetTipSolid(bool isSolid) => BattleHeroTipElement.Instance?.Content.GetOrAdd<CanvasGroup>().BlocksHits = isSolid;

    static bool IsInShop(UIChessData card) => UIHeroSelectPanel.Instance?.HeroSelectList.Exists(shown => shown.Data == card) == true;

    static bool IsStillThere(UIChessData piece) =>
        piece.IsNotNull && (piece.isInShop ? IsInShop(piece) : ChessBridge.ValidHandle(piece.CharacterData.handle));
}
