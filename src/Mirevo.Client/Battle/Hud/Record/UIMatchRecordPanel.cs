/*
 * Shows the match record and extends it as rounds end. UISwitchViewControl opens and closes it
 * through OnOpen and OnClose, and while it is open FreshView runs each late update. FreshView adds
 * the rounds that are over but not yet listed, and AddRound turns each into a head and its fights.
 * A touch outside the window closes it, unless the list was scrolled in between.
 */
namespace Mirevo.Client.Battle;

/// <summary>Who has fought whom in this match, round by round.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIMatchRecordPanel")]
public class UIMatchRecordPanel : TemplateSingleton<UIMatchRecordPanel>
{
    public UIMatchRecordElement MatchRecordElement;
    public ScrollViewFiller ScrollFiller;
    public RectNode Window;
    public ScrollView ScrollView;

    /// <summary>Shown until the first round is over.</summary>
    public Node Nothing;

    /// <summary>A head for each round, and its fights.</summary>
    public readonly List<MathRecordViewData> RecordViewDatas = [];

    /// <summary>
    /// Players whose fight in the round being added already has a row; cleared for each round.
    /// </summary>
    readonly HashSet<uint> _told = [];
    /// <summary>
    /// Rounds already in RecordViewDatas, so none is added twice, however often the panel is
    /// opened.
    /// </summary>
    int _fillRoundCnt;
    bool _isClickClose;

    public bool IsOpen { get; private set; }

    protected override void Initialize()
    {
        AtEnd(UISwitchViewControl.Register(new SwitchViewData { Obj = Node, GroupId = BattleSwitchConfig.CenterArea, OpenCallback = OnOpen,
            CloseCallback = OnClose }));
        When(InputListenerManager.Instance.TouchDownEvents, OnTouchDown);
        When(InputListenerManager.Instance.TouchUpEvents, OnTouchUp);
        // Scrolling means the touch was no click, so its end must not close the panel.
        ScrollView.OnChanged.Add(_ => _isClickClose = false);
        Window.SetActive(false);
    }

    protected override void HookLateUpdate()
    {
        if (IsOpen)
            FreshView();
    }

    void OnOpen(object? data)
    {
        AudioManager.PlayEffect("Sound/UI:commonbtn");
        IsOpen = true;
        UIBattlePlayerPanel.Instance?.CloseDetails(); // they would lie over it
        Window.SetActive(true);
        FreshView();
        ScrollView.NormalizedPosition = Vector2.Zero;
    }

    void OnClose()
    {
        AudioManager.PlayEffect("Sound/UI:commonbtn");
        IsOpen = false;
        Window.SetActive(false);
    }

    /// <summary>Rounds that are over never change.</summary>
    void FreshView()
    {
        // The current round is still running: in round 4, three are over.
        var over = BattleLogicHelper.Context.currentRound - 1;
        Nothing.SetActive(over <= 0);
        if (_fillRoundCnt >= over)
            return;
        for (; _fillRoundCnt < over; _fillRoundCnt++)
            AddRound(_fillRoundCnt + 1);
        ScrollFiller.Template = MatchRecordElement.Node;
        ScrollFiller.ItemsParams = RecordViewDatas;
        ScrollFiller.RefreshItems();
    }

    void AddRound(int round)
    {
        RecordViewDatas.Add(new(round, null));
        _told.Clear();
        var isCreepRound = BattleLogicHelper.IsCreepRound(round);
        foreach (var player in BattleLogicHelper.PlayerList)
        {
            var results = player.playerCPPCore.battle_results;
            // Add returns false for somebody already named as an opponent. If A met B, A's row
            // marks both and B is skipped. In creep rounds each player with a result gets a row.
            if (results.Count < round || !isCreepRound && !_told.Add(player.ID))
                continue;
            if (!isCreepRound)
                _told.Add(results[round - 1].target_idx);
            RecordViewDatas.Add(new(round, player));
        }
    }

    /// <summary>
    /// A touch that hits nothing gives null, which also counts as outside.
    /// </summary>
    void OnTouchDown() =>
        _isClickClose = IsOpen && InputListenerManager.Instance.GetSelectObject(typeof(RectNode))?.IsSelfOrBelow(Window) != true;

    void OnTouchUp()
    {
        if (_isClickClose)
            UISwitchViewControl.Instance.CloseView(Node, true);
        _isClickClose = false;
    }
}
