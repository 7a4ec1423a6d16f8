namespace Mirevo.Client.Battle;

/// <summary>
/// What the pieces of the player being watched have done in the fight. Opens by itself when one begins, and closes when it is over.
/// </summary>
[ResourceConfig("UI/Templates/Battle/Common/UIBattleDPSPanel")]
public partial class UIBattleDPSPanel : TemplateSingleton<UIBattleDPSPanel>, IEventHandler<PlayerSwitchEvent>
{
    /// <summary>Damage that fills a bar if no piece has done more.</summary>
    const float LeastScale = 300;

    const float Pause = 1;

    public Animator Anim_Content;

    /// <summary>Hidden while pieces are sold in its place.</summary>
    public Node AnimContent;

    /// <summary>Shown while the list is open.</summary>
    public Node Content;
    public Button Button_OpenDps, Button_CloseDps;

    /// <summary>Nothing has been done yet.</summary>
    public Text Text_EmptyDamage;
    public RectNode DPSContent;

    readonly List<UIDPSElement> _chessmanDPSElements = [];
    readonly List<BattlePlayerChessmanStat> _stats = [];
    double _lastRefreshTime;

    // The player has closed the list in this fight, or opened it: it stays so.
    bool _isSelfClose, _isSelfOpen;
    bool _isOpen, _hasData, _isBuilding;

    /// <summary>Closed because the player being watched has done nothing. It comes back with the next one who has.</summary>
    bool _isAutoClose;

    /// <summary>The list opens when a fight begins.</summary>
    public bool IsAutoOpen { get; private set; } = true;

    static ChessPlayerBridge? Player => BattleLogicHelper.LockPlayer;

    public void SetAutoOpenDes(bool active) => IsAutoOpen = active;

    public void SetShowDpsViewActive(bool value)
    {
        (_isOpen, _isAutoClose) = (value, false);
        Content.SetActive(value);
        Button_OpenDps.Node.SetActive(!value);
        if (!value)
            return;
        if (UIBattleGroupBuffPanel.Instance is { IsOpenDes: true } synergies)
            synergies.SetUnActiveView(false);
        if (Player is { } player)
            OnFreshBattleDPS(player);
    }

    /// <summary>Something else is looked at now. In a fight the list doesn't come back by itself.</summary>
    public void MakeRoom()
    {
        _isSelfClose = BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BATTLE;
        SetShowDpsViewActive(false);
    }

    /// <summary>The best piece first.</summary>
    public void OnFreshBattleDPS(ChessPlayerBridge player)
    {
        _stats.Clear();
        foreach (var stat in (_isWinnerShown ? player.CacheData.SufferedStatDict : player.CacheData.ChessmanStatDict).Values)
            _stats.Add(stat);
        _hasData = _stats.Count > 0;
        Text_EmptyDamage.Node.SetActive(!_hasData);
        if (!_hasData)
        {
            if (!_isOpen)
                return;
            SetShowDpsViewActive(false);
            _isAutoClose = true;
            return;
        }
        BubbleSort(_stats);
        var scale = Math.Max(LeastScale, _stats[0].TotalDamage);
        while (_chessmanDPSElements.Count < _stats.Count && UIBattleHelper.GetDPSElement(DPSContent) is { } added)
            _chessmanDPSElements.Add(added);
        for (var i = 0; i < _chessmanDPSElements.Count; i++)
        {
            if (i >= _stats.Count)
                _chessmanDPSElements[i].ClearView();
            else
                _chessmanDPSElements[i].FreshView(_stats[i], _stats[i].TotalDamage / scale, BlowsOf(_stats[i]));
        }
    }

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (!eventData.IsLock || Player is not { } player)
            return;
        OfferWinner(false);
        if (_isAutoClose)
            SetShowDpsViewActive(true);
        else
            OnFreshBattleDPS(player);
    }

    public void OnOpen(object? data) => Slide(true);

    public void OnClose() => Slide(false);

    protected override void Initialize()
    {
        SetShowDpsViewActive(false);
        IsAutoOpen = GameSettings.Instance.DpsOn;
        When(GameSettings.Instance.DpsShowPanelCallback, SetAutoOpenDes);
        AtEnd(UISwitchViewControl.Register(new() { IsDefault = true, Obj = Node, GroupId = BattleSwitchConfig.RightBottomTipArea,
            OpenCallback = OnOpen, CloseCallback = OnClose }));
        AtEnd(BattleEventFilterMgr.Instance.FilterPlayerSwitch.Begin(this, BattleEventFilterType.LockPlayer));
        Button_OpenDps.OnClick.Add(OnClickOpen);
        Button_CloseDps.OnClick.Add(OnClickClose);
        Button_Winner.OnClick.Add(OnClickWinner);
        OfferWinner(false);
    }

    protected override void Uninitialize()
    {
        foreach (var row in _chessmanDPSElements)
        {
            row.ClearView();
            SceneObjectPoolMgr.Recycle(row.Node);
        }
        _chessmanDPSElements.Clear();
    }

    protected override void HookLateUpdate()
    {
        if (Player is not { } player || BattleLogicHelper.Context is not { swigCPtr: not 0 } match)
            return;
        switch (match.currentPhase)
        {
            case ERoundPhase.RP_BATTLE: FreshInFight(player); break;
            case ERoundPhase.RP_BUILD_FORMATION when !_isBuilding: BeginBuilding(); break;
        }
    }

    /// <summary>The list is short, and pieces with equal damage stand in the same order each second.</summary>
    static void BubbleSort(List<BattlePlayerChessmanStat> stats)
    {
        for (var i = 0; i < stats.Count; i++)
            for (var j = i + 1; j < stats.Count; j++)
                if (stats[i].TotalDamage < stats[j].TotalDamage)
                    (stats[i], stats[j]) = (stats[j], stats[i]);
    }

    /// <summary>A piece that has done nothing has no share either.</summary>
    static float BlowsOf(BattlePlayerChessmanStat stat) => stat.TotalDamage == 0 ? 0 : stat.BaseDamage / (float)stat.TotalDamage;

    void FreshInFight(ChessPlayerBridge player)
    {
        if (_isBuilding)
        {
            _isBuilding = _hasData = false;
            OfferWinner(false);
            foreach (var row in _chessmanDPSElements)
                row.ClearBar();
        }
        if ((_isOpen || !_hasData) && Time.UnscaledNow - _lastRefreshTime > Pause)
        {
            _lastRefreshTime = Time.UnscaledNow;
            OnFreshBattleDPS(player);
        }
        if (!IsAutoOpen)
            return;
        _isSelfOpen = false;
        if (!_isOpen && !_isSelfClose && _hasData && UIBattleGroupBuffPanel.Instance is not { IsOpenDes: true })
            SetShowDpsViewActive(true);
    }

    void BeginBuilding()
    {
        (_isBuilding, _isSelfClose) = (true, false);
        if (!_isSelfOpen)
            SetShowDpsViewActive(false);
    }

    void Slide(bool isShown)
    {
        Anim_Content.DoPlay(isShown ? "Show" : "Hide");
        // Faded out it would still take the clicks meant for the shop.
        if (AnimContent.GetAbove<CanvasGroup>() is { } group)
            group.BlocksHits = isShown;
    }

    void OnClickOpen()
    {
        if (Player?.CacheData.ChessmanStatDict.Count is null or 0)
        {
            UIBattleHelper.ShowErrorPopTips("Battle_Error_14");
            return;
        }
        (_isSelfClose, _isSelfOpen) = (false, true);
        AudioManager.PlayEffect("Sound/UI:commonbtn");
        SetShowDpsViewActive(true);
    }

    void OnClickClose()
    {
        (_isSelfClose, _isSelfOpen) = (true, false);
        AudioManager.PlayEffect("Sound/UI:commonbtn");
        SetShowDpsViewActive(false);
    }
}
