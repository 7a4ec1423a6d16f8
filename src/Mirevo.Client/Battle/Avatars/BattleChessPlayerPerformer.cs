namespace Mirevo.Client.Battle;

/// <summary>
/// A player's avatar beside a board. It belongs to one board and may visit others. Its figure is only there while the board is watched;
/// everything else goes on.
/// </summary>
public sealed partial class BattleChessPlayerPerformer
{
    /// <summary>Ignores where the player wants to go.</summary>
    public bool IsForbiddenMove;

    readonly AvatarAction _action = new();
    Ends _ends;
    Node? _rootNode;

    public ChessPlayerState State { get; private set; }

    /// <summary>It is there for a fight against the board's player.</summary>
    public bool IsEnemy { get; private set; }

    public ChessPlayerBridge Player { get; private set; } = null!;

    /// <summary>The board beside which it stands now.</summary>
    public CPPBridgeAreaLogic Area { get; private set; } = null!;

    bool IsHost => !IsEnemy && Player == BattleLogicHelper.HostPlayer;

    public void Initialize(CPPBridgeAreaLogic area, ChessPlayerBridge player, bool isEnemy)
    {
        (Player, IsEnemy) = (player, isEnemy);
        _rootNode = new Node("ChessPlayer");
        _curRoundCombo = player.playerCPPCore.continue_winning;
        Scale = RoundComboToScale(_curRoundCombo);
        OnInitizlieArea(area, GetAreaDefaultPos(area, isEnemy));
        Scheduler.Instance.AddLoopTask(UpdatePresentation, -1, 0, 0);
        if (!isEnemy && player.Data.UserId == BattleLogicHelper.CreateInfo!.HostPlayerId)
            _ends.Add(BattleLogicHelper.EventQueue.Begin<PlayerSwitchEvent>(this));
        _ends.Add(BattleLogicHelper.EventQueue.Begin<BattleResultEvent>(this));
        _ends.Add(BattleLogicHelper.EventQueue.Begin<PlayerDataUpdateEvent>(this));
    }

    /// <summary>Does nothing the second time.</summary>
    public void Uninitizlie()
    {
        if (_rootNode == null)
            return;
        if (Scheduler.HasInstance)
            Scheduler.Instance.RemoveTask(UpdatePresentation);
        UninitModel();
        _rootNode.Destroy();
        _rootNode = null;
        _ends.Run();
    }

    /// <summary>Comes to a board.</summary>
    public void OnInitizlieArea(CPPBridgeAreaLogic area, Vector2 pos)
    {
        Area = area;
        _areaDefaultPos = _targetPos = _curPos = pos;
        _curDir = DirectionTo(_areaCenter);
        _rootNode!.ResetTransfrom(area.ChessPlayerRoot);
        Place();
        OnAreaVisibleChange(area.Visible);
        if (Model != null)
            area.ShowEffect(BattleConfig.Instance.ChessPlayerEntryRes, _rootNode!);
    }

    /// <summary>Leaves the board where it is.</summary>
    public void OnUninitizlieArea() => Area.ShowEffect(BattleConfig.Instance.ChessPlayerDepartureRes, _rootNode!);

    /// <param name="visible">Also comes from the own board while the avatar is at another one. That doesn't count.</param>
    public void OnAreaVisibleChange(bool visible)
    {
        if (visible != Area.Visible)
            return;
        if (visible && !Area.IsAlsoGuest(this))
            InitModel();
        else
            UninitModel();
    }

    public void OnAreaStateChange(ERoundPhase phase)
    {
        _phase = phase;
        if (phase == ERoundPhase.RP_BATTLE && State != ChessPlayerState.ForceMove)
            _action.Start(BattleStartAction());
    }

    public void UpdatePresentation()
    {
        if (!_action.Advance(Time.Delta * 1000) && State == ChessPlayerState.Idle)
            _action.Start(IdleAction());
        EndEffects();
        GoHomeIfNotFree();
        JoinFight();
        Walk(Time.Delta);
    }
}
