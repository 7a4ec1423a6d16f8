namespace Mirevo.Client.Battle;

/// <summary>
/// An item with what it is made of and what can be made of it. Makes it, in the warehouse or on a piece. A press on one of the others puts
/// that into the middle.
/// </summary>
[ResourceConfig("UI/Templates/Battle/Common/UIEquipComposeTreePanel")]
public partial class UIEquipComposeTreePanel : TemplateSingleton<UIEquipComposeTreePanel>
{
    /// <summary>Height of the button that leads back to the own board. It lies above the recipes.</summary>
    const float ReturnHeight = 52;

    /// <summary>Keeps presses from the gifts behind, and closes.</summary>
    public Button BtnMask;

    /// <summary>Everything that is seen.</summary>
    public RectNode Content;
    [Optional] public Animator? Anim;

    [NotAuthored] public bool IsClickClose;

    UIBattleEquipDragHandler _dragHandler;
    Vector2 _place;
    bool _isOwn;

    public bool IsOpen { get; private set; }

    /// <summary>Where the item was that opened the recipes.</summary>
    public EquipSource.State ShowState { get; private set; }

    static ChessPlayerBridge? Player => BattleLogicHelper.LockPlayer;

    /// <summary>Hides the recipes without closing them.</summary>
    public void SetWindowActive(bool active)
    {
        Content.SetActive(active && IsOpen);
        if (active && IsOpen)
            Anim.DoReActive();
    }

    public void Close() => UISwitchViewControl.Instance.CloseView(Node, true);

    protected override void Initialize()
    {
        Node.SetActive(false);
        _place = Content.AnchoredPosition;
        _tree = MakeTree();
        AtEnd(UISwitchViewControl.Register(new() { Obj = Node, IsOverly = true, GroupId = BattleSwitchConfig.CenterArea,
            OpenCallback = OnOpen, CloseCallback = OnClose }));
        _dragHandler = new(OnItemInput);
        BtnMask.OnClick.Add(Close);
        Button_InWaveHouse.OnClick.Add(OnComposeInWaveHouse);
        Button_InChessman.OnClick.Add(OnComposeInChessman);
        Button_Pre.OnClick.Add(TurnPagePre);
        Button_Next.OnClick.Add(TurnPageNext);
        When(InputListenerManager.Instance.TouchDownEvents, OnTouchDown);
        When(InputListenerManager.Instance.TouchUpEvents, OnTouchUp);
    }

    protected override void Uninitialize()
    {
        OnClose();
        _dragHandler.Dispose();
    }

    protected override void HookUpdate()
    {
        if (!IsOpen)
            return;
        if (BattleHeroTipElement.Instance is not { IsOpen: true } && UIBattleEquipPanel.Instance is not { IsOpen: true }
            && UIRoundSelectEquipPanel.Instance is not { IsOpen: true })
        {
            Close();
            return;
        }
        Rect_BattleComposeTip.SetActive(Button_InChessman.Node.ActiveSelf
            && BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BATTLE);
    }

    void OnOpen(object? parameter)
    {
        if (parameter is not EquipSource { IsValid: true } source)
            return;
        (IsOpen, ShowState) = (true, source.CurState);
        if (UITopTipWindow.HasInstance)
            UITopTipWindow.Instance.CloseWindow(); // a banner would lie above it
        var isGift = source.CurState == EquipSource.State.InRoundChoose;
        _isOwn = !isGift && (source.Handler == 0 || UIBattleHelper.CheckEquipBelongToLockPlayer(source));
        Node.SetActive(true);
        SetWindowActive(true);
        Content.AnchoredPosition = _place + source.extComposeTreeOffset
            - new Vector2(0, BattleLogicHelper.LockPlayerIsHostPlayer ? 0 : ReturnHeight);
        BtnMask.Node.SetActive(isGift);
        BeginPages(source);
        if (isGift)
            UIRoundSelectEquipPanel.Instance.OnComposeTreeOpen(source.selectPlaneIndex);
        Show(source);
    }

    void OnClose()
    {
        if (!IsOpen)
            return;
        if (ShowState == EquipSource.State.InRoundChoose && UIRoundSelectEquipPanel.Instance is { IsOpen: true } gifts)
            gifts.OnComposeTreeClose();
        (IsOpen, IsClickClose) = (false, false);
        Node.SetActive(false);
        ClearTree();
        ClearDysTip();
    }

    /// <returns>Whether the handler goes on.</returns>
    bool OnItemInput(EquipSource item, InputListener.State state)
    {
        if (item.CurState == EquipSource.State.InComposeTree && state == InputListener.State.Click
            && InputListenerManager.Instance.CurSelectObject?.Get<UIEquipElement>() is { } pressed)
            FreshSelect(pressed);
        return false;
    }

    void OnTouchDown() => IsClickClose = IsOpen && UIBattleMirevoPresenter.Instance.CheckVailEmpleClick();

    void OnTouchUp()
    {
        if (IsClickClose && IsOpen)
            Close();
        IsClickClose = false;
    }
}
