/*
 * Shows the synergies of the watched player in reused entries, active ones first, and folds or
 * expands the list. SetChessmanFresh only raises flags, and HookLateUpdate then does one refresh
 * for however many calls came: it notes the old tiers, refills the entries, restores the
 * selection, settles what is visible and plays the rises. FreshVisible chooses between list and
 * button from IsOpenDes, _isMin, IsForbiddenHideBuff and the number of active entries. Initialize
 * registers the panel with the view switch, whose callbacks play its show and hide animations.
 */
namespace Mirevo.Client.Battle;

/// <summary>The synergies of the player being watched: the active ones, and all when the list is expanded.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIBattleGroupBuffPanel")]
public partial class UIBattleGroupBuffPanel : TemplateSingleton<UIBattleGroupBuffPanel>
{
    const int Rows = 5;

    /// <summary>Of the ground around the expanded list, both sides together.</summary>
    const float Rim = 16;

    public Animator Anim_Content;

    /// <summary>Behind the expanded list.</summary>
    public Image Image_BG;
    public GridLayout GridLayout_BuffContent;

    /// <summary>Shows those that aren't active yet.</summary>
    public Button Button_OpenUnActiveBuff;
    public Button Button_CloseUnActiveBuff;
    public ScrollView Scroll_Buff;

    /// <summary>Scrolls the expanded list.</summary>
    public Image Image_ScrollTouch;

    /// <summary>In the order in which they are shown.</summary>
    public readonly List<UIGroupBuffProgress> ActiveBuffs = [], UnActiveBuffs = [];

    /// <summary>Called when a synergy rises.</summary>
    public readonly Signal TriggerBuffEffectEvent = new();

    /// <summary>
    /// Entries by slot. The list only grows until Uninitialize; slots beyond the current synergies
    /// are cleared and wait there for later use.
    /// </summary>
    readonly List<UIGroupBuffProgress> _groupBuffTips = [];

    /// <summary>The tiers before the last change.</summary>
    readonly Dictionary<uint, int> _cacheMap = [];
    bool _isChessmanFresh, _isSwitchFresh, _isMin, _isForbiddenHideBuff, _isShown = true;

    /// <summary>Set by the tutorial: the list can't be expanded.</summary>
    public bool IsForbiddenHideBuff
    {
        get => _isForbiddenHideBuff;
        set
        {
            _isForbiddenHideBuff = value;
            FreshVisible();
        }
    }

    /// <summary>The list is expanded.</summary>
    public bool IsOpenDes { get; private set; }

    static ChessPlayerBridge? Player => BattleLogicHelper.LockPlayer;

    /// <summary>The pieces or synergies have changed. Looked at late in the frame.</summary>
    /// <param name="isSwitchPlayer">Another player is being watched.</param>
    public static void SetChessmanFresh(bool isSwitchPlayer)
    {
        // The switch flag is joined with the old one, so a later call with false can't undo an
        // earlier true and let tiers of two players be compared.
        if (HasInstance)
            (Instance._isChessmanFresh, Instance._isSwitchFresh) = (true, Instance._isSwitchFresh || isSwitchPlayer);
    }

    /// <summary>Folds the list to one button.</summary>
    public void SetMinView(bool isMin)
    {
        _isMin = isMin;
        if (isMin && !_isShown) // another panel had its place until now
            SetViewActive(true);
        FreshVisible();
    }

    /// <summary>Also shows the synergies that aren't active yet.</summary>
    public void SetUnActiveView(bool value)
    {
        // Only expanding is refused. Folding still goes through, so Collapse and OnClose keep
        // working.
        if (value && IsForbiddenHideBuff)
            return;
        // Set before anything is selected below: Select expands the list when this is false, and
        // would otherwise come back into this method.
        IsOpenDes = value;
        Image_BG.Node.SetActive(value);
        (Scroll_Buff.Vertical, Image_ScrollTouch.HitTarget) = (value, value);
        if (value)
        {
            BackKey.Add(Collapse);
            UIBattleDPSPanel.Instance?.SetShowDpsViewActive(false);
            // Without an active synergy the expanded list would explain nothing, so the first
            // inactive one is picked, unless there is a selection already.
            if (ActiveBuffs.Count == 0 && UnActiveBuffs.Count > 0 && CurSelectGroupBuff == null)
                OnShowTotemActive(true, UnActiveBuffs[0]);
        }
        else
        {
            BackKey.Remove(Collapse);
            Scroll_Buff.VerticalPosition = 1;
            OnShowTotemActive(false, null);
        }
        FreshVisible();
    }

    public void SetViewActive(bool value)
    {
        _isShown = value;
        Anim_Content.DoPlay(value ? "Show" : "Hide");
    }

    public void OnOpen(object? data) => SetViewActive(true);

    public void OnClose()
    {
        SetUnActiveView(false);
        // The panel stays on screen if the view that is now open is the hero selection; any other
        // view hides it.
        if (UISwitchViewControl.Instance.CurOpenViewData?.Obj != UIHeroSelectPanel.Instance?.Node)
            SetViewActive(false);
    }

    protected override void Initialize()
    {
        Button_OpenUnActiveBuff.OnClick.Add(() => OnClickExpand(true));
        Button_CloseUnActiveBuff.OnClick.Add(() => OnClickExpand(false));
        SetUnActiveView(false);
        AtEnd(UISwitchViewControl.Register(new SwitchViewData { IsDefault = true, Obj = Node, GroupId = BattleSwitchConfig.RightTipArea,
            OpenCallback = OnOpen, CloseCallback = OnClose }));
        When(InputListenerManager.Instance.TouchDownEvents, OnTouchDown);
        When(InputListenerManager.Instance.TouchUpEvents, OnTouchUp);
    }

    protected override void Uninitialize()
    {
        BackKey.Remove(Collapse);
        _glow.Clear();
        // Cleared before they go back to the pool, so that no entry keeps a click callback into
        // this panel or its old data.
        foreach (var entry in _groupBuffTips)
        {
            Clear(entry);
            SceneObjectPoolMgr.Recycle(entry.Node);
        }
        _groupBuffTips.Clear();
    }

    protected override void HookLateUpdate()
    {
        // Without a player the flag stays up, and the refresh is made up for once there is one.
        if (!_isChessmanFresh || Player is not { } player)
            return;
        FreshChessman(player);
        FreshVisible();
        // After a switch the noted tiers belong to another player, so a higher tier isn't a rise.
        if (!_isSwitchFresh && player.IsCanPresenter)
            PlayRises();
        _isChessmanFresh = _isSwitchFresh = false;
    }

    void FreshChessman(ChessPlayerBridge player)
    {
        // Has to be read before the entries are refilled, since FreshView overwrites their data.
        // Tier 0 is left out, because a missing id counts as 0 later.
        _cacheMap.Clear();
        foreach (var entry in ActiveBuffs)
            if (entry.GetBuffProgress() > 0)
                _cacheMap.TryAdd(entry.Data.Id, entry.GetBuffProgress());
        ActiveBuffs.Clear();
        UnActiveBuffs.Clear();
        var synergies = UIBattleHelper.GetIdentityOrder(player.IdentityEffects, false);
        for (var i = 0; i < synergies.Count; i++)
        {
            // Slots are added only when they run short: 4 entries and 6 synergies make two new
            // ones. If the pool yields none, the remaining synergies aren't shown.
            if (i == _groupBuffTips.Count)
            {
                if (SceneObjectPoolMgr.Alloc<UIGroupBuffProgress>(GridLayout_BuffContent.Node) is not { } added)
                    break;
                _groupBuffTips.Add(added);
            }
            var entry = _groupBuffTips[i];
            // Null data means that no click is registered: the entry is new or went through Clear.
            // Checked before FreshView sets the data, so a reused entry isn't registered twice.
            if (entry.Data.IsNull)
                InputListenerManager.RegisterInputEvent(entry.Node,
                    new InputCallback { ClickCallBack = () => OnClickEntry(entry) }, PriorityType.UI);
            // Below, a locked synergy joins the active ones whatever its tier; others need at
            // least tier 1.
            entry.FreshView(synergies[i]);
            (synergies[i].IsLock || synergies[i].EffectNum >= 1 ? ActiveBuffs : UnActiveBuffs).Add(entry);
        }
        for (var i = synergies.Count; i < _groupBuffTips.Count; i++)
            Clear(_groupBuffTips[i]);
        // Moving each entry to the end in turn leaves the children in the order of the two lists,
        // active before inactive.
        foreach (var entry in ActiveBuffs)
            entry.Node.SetLast();
        foreach (var entry in UnActiveBuffs)
            entry.Node.SetLast();
        // 0 synergies give 1, 3 give 3 and 8 give 5.
        GridLayout_BuffContent.ConstraintCount = Math.Clamp(synergies.Count, 1, Rows);
        KeepSelection();
    }

    void Collapse() => SetUnActiveView(false);

    static void Clear(UIGroupBuffProgress entry)
    {
        InputListenerManager.UnInputRegister(entry.Node);
        entry.ClearView();
    }

    /// <summary>Either the list or the button that unfolds it: the shop needs the room, and at first nothing is active.</summary>
    void FreshVisible()
    {
        // An expanded list is shown in any case. A folded one needs an active synergy, and gives
        // way to the button in the min view unless the tutorial forbids that.
        var isList = IsOpenDes || (!_isMin || IsForbiddenHideBuff) && ActiveBuffs.Count > 0;
        Scroll_Buff.Node.SetActive(isList);
        var (place, step) = (Scroll_Buff.Node.GetOrAdd<LayoutElement>(), GridLayout_BuffContent.CellSize + GridLayout_BuffContent.Spacing);
        // Columns are rounded up: 7 shown entries make (7 + 4) / 5 = 2 columns, 5 rows high. With
        // none shown both sizes are 0.
        var shown = ActiveBuffs.Count + (IsOpenDes ? UnActiveBuffs.Count : 0);
        (place.PreferredWidth, place.PreferredHeight) = ((shown + Rows - 1) / Rows * step.X, Math.Min(Rows, shown) * step.Y);
        Image_BG.RectNode.SetSize(Axis.Horizontal, place.PreferredWidth + Rim);
        foreach (var entry in UnActiveBuffs)
            entry.Node.SetActive(IsOpenDes);
        // With no synergies at all there is nothing to unfold, so the button is hidden too.
        Button_OpenUnActiveBuff.Node.SetActive(!isList && !IsForbiddenHideBuff && ActiveBuffs.Count + UnActiveBuffs.Count > 0);
        Button_CloseUnActiveBuff.Node.SetActive(IsOpenDes);
    }

    void PlayRises()
    {
        foreach (var entry in ActiveBuffs)
        {
            // An id that wasn't noted counts as 0, so going from 0 to 1 is a rise just like going
            // from 1 to 2. Equal or lower tiers are passed over.
            if (entry.GetBuffProgress() <= _cacheMap.GetValueOrDefault(entry.Data.Id))
                continue;
            TriggerBuffEffectEvent.Invoke();
            // FreshVisible has already run, so ActiveInTree tells whether the entry can be seen.
            // If the list is folded away, the light flies to the button instead.
            SynergyGlow.Fly(entry.Data, entry.Node.ActiveInTree ? entry.Image_Icon.Node : Button_OpenUnActiveBuff.Node);
        }
    }
}
