namespace Mirevo.Client.Debug;

/// <summary>
/// A trial battle with rules of its own: eight tables, heroes for nothing, fights against copies. The game's matches have nothing to do
/// with it. See <c>--show BattleManager</c>.
/// </summary>
public class BattleManager : Component
{
    const int Tables = 8, TableDistance = 10;

    /// <summary>Which table fights the army of which.</summary>
    static readonly (int Own, int Other)[] _pairs = [(0, 1), (1, 0), (2, 3), (3, 4), (4, 5), (5, 6), (6, 7), (7, 0)];

    /// <summary>Where a table is seen from.</summary>
    static readonly Vector3 _cameraPoint = new(-.5f, 12.5f, -14.5f);

    readonly ChessTableControl[] _tables = new ChessTableControl[Tables];
    readonly HashSet<int> _ended = [];
    BattlePanel? _panel;
    float _waited;

    public static BattleManager? Instance { get; private set; }

    /// <summary>What the player can take in each round.</summary>
    public List<string> FakeFreshList { get; } = ["h001", "h002", "h003", "h004", "h005"];

    /// <summary>The army of the second table.</summary>
    public List<string> EnenemyList { get; } = ["h006", "h007"];

    public BattleRoundState State { get; private set; }

    public float RemainTime => LimitOf(State) - _waited;

    /// <summary>The local player's.</summary>
    public ChessTableControl Own { get; private set; }

    /// <summary>A side of a fight has fallen. The round ends with the last fight.</summary>
    public void OnBattleCharaDeath(ChessTableControl table)
    {
        if (State == BattleRoundState.Fight && table.IsOver && _ended.Add(table.ControlId) && _ended.Count == Tables)
            Enter(BattleRoundState.Over);
    }

    /// <summary>Lets the player play at another table.</summary>
    public void SwitchControlId(int id)
    {
        Own = _tables[id];
        Camera.Main?.Node.Position = Own.Node.Position + _cameraPoint;
    }

    protected override void HookWake() => Instance = this;

    protected override void HookStart()
    {
        for (var id = 0; id < Tables; id++)
        {
            _tables[id] =
                new Node($"chessTables_{id}", Node) { LocalPosition = new Vector3(TableDistance * id, 0, 0) }.Add<ChessTableControl>();
            _tables[id].Install(id);
        }
        for (var i = 0; i < EnenemyList.Count; i++)
            _tables[1].FakeCreatBattleChessman(EnenemyList[i], i, 0);
        SwitchControlId(0);
        _panel = ResourceManagerExt.LoadAndInstantiate<BattlePanel>("UI/Templates/Debug/BattlePanel");
        StartReadyStage();
    }

    protected override void HookUpdate()
    {
        if (State == BattleRoundState.Ready && Input.WasPressed(MouseButton.Left) && EventSystem.Current?.IsPointerOver() != true
            && Camera.Main is { } camera && Collider.RayCast(camera.Ray(Input.Pointer)) is { } hit
            && hit.Collider.Get<ChessElement>() is { } cell && cell.Table == Own)
            Own.OnSelectChessElement(cell);
        _waited += Time.Delta;
        if (RemainTime >= 0)
            return;
        switch (State)
        {
            case BattleRoundState.Ready: StartFightStage(); break;
            case BattleRoundState.Fight: Enter(BattleRoundState.Over); break;
            case BattleRoundState.Over: StartNewBattleRound(); break;
        }
    }

    protected override void HookDestroy()
    {
        _panel?.Node.Destroy();
        Instance = null;
    }

    static float LimitOf(BattleRoundState state) => state switch
    {
        BattleRoundState.Ready => BattleParameter.BattleReadyTimeLimit,
        BattleRoundState.Fight => BattleParameter.BattleFightTimeLimit,
        BattleRoundState.Over => BattleParameter.BattleOverTimeLimit,
        _ => 0,
    };

    void Enter(BattleRoundState state) => (State, _waited) = (state, 0);

    void StartReadyStage()
    {
        Enter(BattleRoundState.Ready);
        _panel?.FreshHero(FakeFreshList);
    }

    void StartFightStage()
    {
        Enter(BattleRoundState.Fight);
        _ended.Clear();
        foreach (var (own, other) in _pairs)
            _tables[own].CreatEnemyBattleArry(_tables[other].Army);
        foreach (var table in _tables)
            OnBattleCharaDeath(table);
    }

    void StartNewBattleRound()
    {
        foreach (var table in _tables)
            table.BattleRoundOver();
        StartReadyStage();
    }
}
