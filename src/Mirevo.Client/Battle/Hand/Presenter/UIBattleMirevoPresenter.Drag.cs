namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    const float PatienceTime = .2f;

    DraggedPiece? _drag;

    /// <summary>Brings back what has made room for the drag.</summary>
    Action? _dragCacheEvent;

    bool _isWaitActionPress;
    float _curActioTime;

    public bool IsDragChessman => _drag is not null;

    public void OnDragChessman()
    {
        if (_drag is null && BattleLogicHelper.MayAct)
            CreatDragCache();
    }

    /// <summary>Ends a drag; the piece has never left its place.</summary>
    public void ClearDragCacheShow()
    {
        if (_drag is not { } drag)
            return;
        _drag = null;
        _preview.End(drag);
        drag.End();
        var restore = _dragCacheEvent;
        _dragCacheEvent = null;
        Utility.TryCatch(restore);
    }

    void CreatDragCache()
    {
        var piece = CurPresenterChessman;
        if (!IsOwn(piece) || _isShared && Phase != ERoundPhase.RP_BUILD_FORMATION || UIBattleMirevoMode.Instance is not { } windows)
            return;
        _drag = new DraggedPiece(piece, windows.Node);
        _preview.Begin(_drag);
        (_curActioTime, _isWaitActionPress) = (0, true);
    }

    /// <summary>Panels make room once it is clear that this is a drag and not a click that slips.</summary>
    void HidePanelsForDrag()
    {
        _curActioTime += Time.Delta;
        if (_drag is not { } drag || _curActioTime <= PatienceTime && (!Pointer.IsDrag || _shopPress.WasQuick))
            return;
        if (_isPressHandCard)
            _dragCacheEvent += static () => UIHeroSelectPanel.Instance?.Open(); // it went down when the piece was pressed
        _isWaitActionPress = _isPressHandCard = false;
        SceneTemplatesArea.Instance.SetNoSelectTipActive(CanOperationChessman);
        _dragCacheEvent += static () => SceneTemplatesArea.Instance?.SetNoSelectTipActive(false);
        if (UIHeroSelectPanel.Instance is { IsOpen: true } shop)
        {
            shop.SetViewActive(false);
            _dragCacheEvent += () =>
            {
                shop.SetViewActive(true);
                shop.Open();
            };
        }
        if (UITeamChessmanPresenterPanel.Instance is not null && BattleHeroTipElement.Instance is { IsOpen: true } tip)
            Hide(tip.Content.SetActive); // the places between the boards lie under it
        if (UIBattleEquipPanel.Instance is { IsOpen: true } items)
            Hide(items.SetWindowActive);
        if (UIEquipComposeTreePanel.Instance is { IsOpen: true } recipes)
        {
            Hide(recipes.SetWindowActive);
            _dragCacheEvent += FreshRecipeMarks;
        }
        if (drag.Piece.isInShop)
        {
            SetChessmanInfoActive(true, drag.Piece);
            _dragCacheEvent += () => SetChessmanInfoActive(false, default);
        }

        void Hide(Action<bool> show)
        {
            show(false);
            _dragCacheEvent += () => show(true);
        }
    }

    /// <summary>The pieces may stand elsewhere now.</summary>
    static void FreshRecipeMarks()
    {
        if (UIBattleEquipPanel.Instance is { IsShowTreeComposeTip: true } items)
            items.IsShowTreeComposeTip = true;
    }
}
