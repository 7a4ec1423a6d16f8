namespace Mirevo.Client.Battle;

/// <summary>
/// The items of the player being watched: what can be used up, what is spare and what pieces wear. Opening it also picks up what lies on
/// the player's ground.
/// </summary>
[ResourceConfig("UI/Templates/Battle/Common/UIBattleEquipPanel")]
public partial class UIBattleEquipPanel : TemplateSingleton<UIBattleEquipPanel>, IEventHandler<PlayerSwitchEvent>,
    IEventHandler<PlayerDataUpdateEvent>
{
    const int MostShown = 99;

    /// <summary>Opens the items. What is new flies here.</summary>
    public Node Button_Equip;

    /// <summary>Closed, open, closed without items.</summary>
    public UIImageSwitch ImageSwitch_EquipButton;
    public Text Text_EquipCount;
    public RectNode Rect_ButtonPoint, Window;
    [Optional] public Animator? Anim;
    public ScrollView ScrollView;

    /// <summary>Cuts off what lies outside the list.</summary>
    public Image Image_ScrollMask;

    /// <summary>Pale while there is nothing to scroll.</summary>
    public Image Image_ScrollHandleTip;
    public Color Color_HanleTipDisable;

    /// <summary>The item of the open recipe can be made here.</summary>
    public Node Image_ComposeTip;

    /// <summary>Tells where items come from.</summary>
    public Node Text_None;

    /// <summary>Gifts that the player hasn't taken yet.</summary>
    public Button Button_EquipSelect;
    public Text Text_EquipSelectCount;

    /// <summary>The items have changed.</summary>
    [NotAuthored] public bool IsRefreshEquip;

    /// <summary>Called after a piece has been given an item from here.</summary>
    public readonly Signal WearEquipEvent = new();

    /// <summary>Called whenever the items are shown and there are some.</summary>
    public readonly Signal ExitEquipEvent = new();

    UIBattleEquipDragHandler _dragHandler;
    bool _isClickClose;
    int _lastCount;

    public bool IsOpen { get; private set; }

    /// <summary>An item hangs on the pointer.</summary>
    public bool IsDragEquip => _dragHandler is { IsDragging: true };

    /// <summary>What was clicked last, or is being dragged. Empty for none.</summary>
    public EquipSource CurSelectEquip { get; private set; }

    static ChessPlayerBridge? Player => BattleLogicHelper.LockPlayer;

    static InputListenerManager Pointer => InputListenerManager.Instance;

    /// <summary>Called once when the match begins.</summary>
    public void Install()
    {
        SetEquipButonActive(true);
        IsRefreshEquip = true;
    }

    /// <summary>Without effect in modes without items.</summary>
    public void SetEquipButonActive(bool active) => Rect_ButtonPoint.SetActive(active && BattleLogicHelper.ModeCfg.Common.DropEquip);

    /// <summary>Hides the items without closing them. Meanwhile something else may have closed them.</summary>
    public void SetWindowActive(bool active)
    {
        active &= IsOpen;
        Window.SetActive(active);
        if (active)
            FreshAllEquip();
    }

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (!eventData.IsLock)
            return;
        IsNewEquipTip = IsComposeTip = false;
        IsRefreshEquip = true;
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (eventData.DataType is PlayerDataUpdateEvent.Type.EquipChange or PlayerDataUpdateEvent.Type.EquipSelectFresh
            && eventData.PlayerPresenter.index == Player?.ID)
            IsRefreshEquip = true;
    }

    protected override void Initialize()
    {
        _items = new();
        Window.SetActive(false);
        Button_EquipSelect.OnClick.Add(static () => UIRoundSelectEquipPanel.Instance.Toggle());
        _dragHandler = new(OnItemInput) { WearEquipEvent = WearEquipEvent.Invoke };
        AtEnd(BattleEventFilterMgr.Instance.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.LockPlayer));
        AtEnd(BattleEventFilterMgr.Instance.FilterPlayerSwitch.Begin(this, BattleEventFilterType.All));
        UIBubbleTips.RegisterButton(Button_Equip, OnClickEquipWarehouse,
            static () => new(Localization.GetText("Battle_Title_Equip"), Localization.GetText("Battle_Guide_BubbleTip_4")));
        AtEnd(UISwitchViewControl.Register(new() { GroupId = BattleSwitchConfig.RightTipArea, Obj = Node, OpenCallback = _ => EnterView(),
            CloseCallback = LeaveView }));
        When(InputListenerManager.Instance.TouchDownEvents, OnTouchDown);
        When(InputListenerManager.Instance.TouchUpEvents, OnTouchUp);
    }

    protected override void Uninitialize()
    {
        _dragHandler.Dispose();
        _items.Destroy();
    }

    protected override void HookLateUpdate()
    {
        if (Player is not { } player)
            return;
        if (IsOpen)
            FreshScrollbar();
        if (!IsRefreshEquip)
            return;
        IsRefreshEquip = false;
        FreshCanComposeEquip();
        FreshAllEquip();
        FreshCanComposeTip();
        var count = player.playerCPPCore.bag_items.Count;
        Text_EquipCount.Content = count > MostShown ? $"{MostShown}+" : Utility.ToCachedString(count);
        if (IsOpen && count == 0 && _lastCount > 0)
            Close();
        _lastCount = count;
        FreshButton();
        FreshEquipSelect();
    }

    void FreshScrollbar()
    {
        if (ScrollView.VerticalBar is not { } bar || bar.Interactable == bar.Size < 1)
            return;
        bar.Interactable = bar.Size < 1;
        Image_ScrollHandleTip.Color = bar.Interactable ? Color.White : Color_HanleTipDisable;
    }

    /// <summary>The button for gifts is there as long as one can be taken.</summary>
    void FreshEquipSelect()
    {
        var gifts = Player!.GetActiveEquipRounds().Count;
        Button_EquipSelect.Node.SetActive(gifts > 0);
        Text_EquipSelectCount.Content = Utility.ToCachedString(gifts);
    }

    void OnClickEquipWarehouse()
    {
        AudioManager.PlayEffect("Sound/UI:equipbtn");
        if (IsOpen)
        {
            Close();
            return;
        }
        UISwitchViewControl.Instance.OpenView(Node);
        UIBattleDPSPanel.Instance?.MakeRoom();
    }

    void Close() => UISwitchViewControl.Instance.CloseView(Node, true);

    void EnterView()
    {
        if (IsOpen)
            return;
        IsOpen = true;
        SetWindowActive(true);
        Anim.DoReActive();
        Layout.Now(ScrollView.Content!);
        ScrollView.VerticalPosition = 1;
        FreshButton();
        if (Player is not { IsCanPresenter: true } player)
            return;
        RememberSeen();
        if (BattleError.Standstill is null)
            PickUp(player);
    }

    void LeaveView()
    {
        IsOpen = _isClickClose = false;
        CurSelectEquip = default;
        IsShowDragComposeTip = false;
        UIBattleGiveEquipArea.Offer(default);
        Window.SetActive(false);
        FreshButton();
    }

    static void PickUp(ChessPlayerBridge player)
    {
        var entities = BattleWorld.instance!.entityManager;
        foreach (var (handle, item) in player.currentItemHandleMap.ToArray())
            if (!entities.Has<RemoveState>(item))
                EquipmentCollider.PickUp(player, handle);
    }

    void FreshButton() => ImageSwitch_EquipButton.SetImage(IsOpen ? 1 : Player is { playerCPPCore.bag_items.Count: 0 } ? 2 : 0);

    /// <summary>A press on nothing, or on an empty cell, closes the items.</summary>
    void OnTouchDown()
    {
        if (!IsOpen)
            return;
        var pressed =
            Pointer.GetSelectObject(typeof(RectNode), typeof(EquipmentCollider), typeof(BattleChessGrid), typeof(HeroCardElement));
        _isClickClose = pressed == null || pressed.Get<BattleChessGrid>() != null && !UIBattleHelper.GetSelectChessmanData(pressed).Item1;
    }

    void OnTouchUp()
    {
        if (_isClickClose)
            Close();
    }
}
