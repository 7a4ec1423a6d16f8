namespace Mirevo.Client.Battle;

/// <summary>
/// The players of the match with their health. They stand in the order of their places, and beside their opponents while they fight. A
/// click on one shows that player's board.
/// </summary>
[ResourceConfig("UI/Templates/Battle/Common/UIBattlePlayerPanel")]
public partial class UIBattlePlayerPanel : TemplateSingleton<UIBattlePlayerPanel>, IEventHandler<PlayerSwitchEvent>,
    IEventHandler<PlayerDataUpdateEvent>, IEventHandler<PhaseChangeEvent>
{
    /// <summary>Everything of this panel.</summary>
    public Node PlayerListWindow;

    /// <summary>Parent of the rows.</summary>
    public RectNode SimpleContent;

    /// <summary>Whether the list is shown; used by the tutorial.</summary>
    public RectNode ViewAnim;

    /// <summary>Folds the rows to heads while something else needs the room.</summary>
    public Animator SimplePlayerAnim;

    /// <summary>In the order of <see cref="BattleLogicHelper.PlayerList"/>.</summary>
    public readonly List<UIBattlePlayerElement> BattlePlayerSimpleList = [];

    /// <summary>One for each player; most of them are hidden.</summary>
    public readonly List<UIBattlePlayerMirrory> BattlePlayerMirroryList = [];

    /// <summary>Lines between opponents.</summary>
    public readonly List<UIBattlePlayerCatchMate> BattlePlayerCatchList = [];

    /// <summary>Items that pairs have dropped so far, by their camps.</summary>
    public readonly Dictionary<uint, int> CampEquipDropDict = [];

    readonly HealthLossEffect _loss = new();

    static bool IsTeam => BattleLogicHelper.CreateInfo?.Mode == BattleMode.MirevoTeam;

    /// <summary>Called once when the match begins.</summary>
    public void Install()
    {
        FindPlaces();
        OnInstallPlayerElement();
        FreshLayouts();
        _loss.Begin();
        SetDesWindowActive(false);
        FreshPlayerRank();
        UIBattleGroupBuffPanel.SetChessmanFresh(false);
    }

    /// <summary>A player's fight is over.</summary>
    public void OnBattleAreaResult(ChessPlayerBridge player, SingleBattleResult result)
    {
        foreach (var row in BattlePlayerSimpleList)
            if (row.Player == player)
                row.OnPlayerBattleResultShow(result);
    }

    /// <summary>A player's data are new. The rows and bars find out by themselves.</summary>
    public void OnPlayerInfoFresh() { }

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (!eventData.IsLock || BattleLogicHelper.LockPlayer is null)
            return;
        UIBattleGroupBuffPanel.SetChessmanFresh(true);
        UIBattleMirevoPresenter.Instance.ShowOverLimitChess();
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        var player = eventData.PlayerPresenter.index;
        if (eventData.DataType == PlayerDataUpdateEvent.Type.Hp && player == BattleLogicHelper.HostPlayer?.ID)
            _loss.OnHpChange(BattleLogicHelper.HostPlayer.playerCPPCore.current_hp);
        if (eventData.DataType == PlayerDataUpdateEvent.Type.Giveup && BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_BATTLE)
            FreshPlayerRank(); // during a fight the rows stand beside their opponents
        if (player != BattleLogicHelper.LockPlayer?.ID)
            return;
        switch (eventData.DataType)
        {
            case PlayerDataUpdateEvent.Type.Identity or PlayerDataUpdateEvent.Type.BattleCardChange:
                UIBattleGroupBuffPanel.SetChessmanFresh(false);
                break;
            case PlayerDataUpdateEvent.Type.Giveup:
                _loss.IsSilent = BattleLogicHelper.LockPlayer is { IsSurrender: true, Teammate: null or { IsSurrender: true } };
                break;
        }
    }

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        switch (eventData.Phase)
        {
            case ERoundPhase.RP_BUILD_FORMATION: LeaveEmptyBoard(); break;
            case ERoundPhase.RP_BATTLE: StartFreshCatchList(); break;
            case ERoundPhase.RP_AFTER_BATTLE: FreshPlayerRank(); break;
        }
    }

    protected override void Initialize()
    {
        var events = BattleEventFilterMgr.Instance;
        AtEnd(events.FilterPlayerSwitch.Begin(this, BattleEventFilterType.All));
        AtEnd(events.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.All));
        AtEnd(events.FilterPhaseChange.Begin(this, BattleEventFilterType.All));
        RegisterDetails();
        AtEnd(UISwitchViewControl.Register(new SwitchViewData
        {
            IsDefault = true, Obj = SimpleContent, GroupId = BattleSwitchConfig.LeftTipArea,
            OpenCallback = _ => Fold(false), CloseCallback = () => Fold(true),
        }));
    }

    protected override void Uninitialize()
    {
        UnregisterDetails();
        OnUnstallPlayerElement();
    }

    protected override void HookLateUpdate()
    {
        if (BattleLogicHelper.LockPlayer is null || !PlayerListWindow.ActiveInTree)
            return;
        FreshDetails();
        FreshUIElementPos();
    }

    /// <summary>Makes a row, a copy and a bar for each player.</summary>
    protected virtual void OnInstallPlayerElement()
    {
        foreach (var player in BattleLogicHelper.PlayerList)
        {
            var place = BattlePlayerSimpleList.Count;
            if (SceneObjectPoolMgr.Alloc<UIBattlePlayerElement>(SimpleContent) is { } row)
            {
                row.Initialize(player);
                BattlePlayerSimpleList.Add(row);
                Bind(row, place);
                row.Node.Position = row.BindPoint!.Position;
            }
            if (!GuideManager.IsGuide && SceneObjectPoolMgr.Alloc<UIBattlePlayerMirrory>(SimpleContent) is { } copy)
            {
                copy.Initialize(player);
                BattlePlayerMirroryList.Add(copy);
                Bind(copy, place);
                copy.Node.SetActive(false);
            }
            AddBar(player);
        }
        MakeLines();
        RegisterRows();
    }

    protected virtual void OnUnstallPlayerElement()
    {
        foreach (var row in BattlePlayerSimpleList)
        {
            row.UnInitialize();
            SceneObjectPoolMgr.Recycle(row.Node);
        }
        foreach (var copy in BattlePlayerMirroryList)
        {
            copy.UnInitialize();
            SceneObjectPoolMgr.Recycle(copy.Node);
        }
        foreach (var line in BattlePlayerCatchList)
            SceneObjectPoolMgr.Recycle(line.Node);
        BattlePlayerSimpleList.Clear();
        BattlePlayerMirroryList.Clear();
        BattlePlayerCatchList.Clear();
        ClearBars();
    }

    void Fold(bool isFolded)
    {
        SimplePlayerAnim.DoPlay(!isFolded ? "Show" : "Hide");
        foreach (var row in BattlePlayerSimpleList)
            row.SetFolded(isFolded);
        foreach (var copy in BattlePlayerMirroryList)
            copy.Wide.SetActive(!isFolded);
    }
}
