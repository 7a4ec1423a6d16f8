using EMoveType = Mirevo.Client.Battle.CommandMoveChessPlayer.EMoveType;

namespace Mirevo.Client.Battle;

public sealed partial class BattleChessPlayerPerformer
{
    /// <summary>A bit further than it should go, so that rounding leaves no last tiny step.</summary>
    const float Surplus = 1.001f;

    /// <summary>Share of a turn in a sixtieth of a second.</summary>
    const float TurnPull = .25f, TurnRate = 60;

    /// <summary>Whoever may not walk is sent home as often as this. In ticks.</summary>
    const int HomeCheckInterval = 4;

    /// <summary>From the middle of the board to its frame.</summary>
    const float BoardReach = 4.4f;

    static readonly Vector2 _areaCenter = default;

    // All relative to the middle of the board.
    Vector2 _curPos, _curDir, _targetPos, _areaDefaultPos;
    int _frameCount;
    ERoundPhase _phase;

    Quaternion Turn => Facing.WithFace(Facing.Along(InScene(_curDir)), prefersRight: _curPos.X < 0);

    /// <summary>In pairs, who says where it goes has the own board on the left, and the mate's on the right.</summary>
    bool IsLeftForPlayer => Area.CampId == Player.CampId ? Area.ID == Player.ID : BattleLogicHelper.GetPlayer(Area.ID)?.TeamIndex <= 0;

    /// <summary>Its usual place at the board where it is.</summary>
    public Vector2 DefaultPos => GetAreaDefaultPos(Area, false);

    public Vector2 GetCurPos() => _curPos;

    /// <param name="pos">Relative to the middle of the board. For another board, x is the number of its player.</param>
    public void ActionMoveType(EMoveType MoveType, Vector2 pos)
    {
        if (MoveType == EMoveType.SwitchArea)
            Visit((uint)pos.X);
        else if (MoveType == EMoveType.Flash)
            Flash();
        else if (!IsForbiddenMove && !BattleLogicHelper.CreateInfo!.IsGuide
            && State is not (ChessPlayerState.Death or ChessPlayerState.ForceAnim))
            WalkTo(Limited(pos));
    }

    /// <summary>Holds it where it is, or lets it go.</summary>
    public void PauseMove(bool pause)
    {
        if (pause == (State == ChessPlayerState.PauseMove))
            return;
        State = pause ? ChessPlayerState.PauseMove : ChessPlayerState.Idle;
        _action.Start(pause ? PauseMoveAction() : IdleAction());
    }

    public void ForceStopMove() => (State, _targetPos) = (ChessPlayerState.Idle, _curPos);

    /// <summary>Gives itself to the show of a fight's result, and turns to the other one.</summary>
    public void BeginResult(BattleChessPlayerPerformer other)
    {
        ForceStopMove();
        State = ChessPlayerState.ForceAnim;
        _curDir = DirectionTo(other._curPos);
    }

    /// <summary>A walk or a pause that has begun in the meantime stays.</summary>
    public void EndResult() => EndShow(ChessPlayerState.ForceAnim);

    static Vector3 InScene(Vector2 flat) => new(flat.X, 0, flat.Y);

    static Vector2 ToFloats(Vector2d place) => new(FixedMath.FixToFloat(place.x), FixedMath.FixToFloat(place.y));

    /// <summary>A board with a turned root shows everything the other way round.</summary>
    static Vector2 TryGetMirrorPos(CPPBridgeAreaLogic area, Vector2 pos) =>
        area.ChessPlayerRoot.LocalScale.X < 0 ? pos with { X = -pos.X } : pos;

    static Vector2 GetAreaDefaultPos(CPPBridgeAreaLogic area, bool isEnemy)
    {
        var place = ToFloats(isEnemy ? BattleConfig.Instance.EnemyChessPlayerPosition : BattleConfig.Instance.SelfChessPlayerPosition);
        if (BattleLogicHelper.CreateInfo!.Mode != BattleMode.MirevoTeam)
            return place;
        return TryGetMirrorPos(area, area.isLeft ? place with { X = -place.X } : place);
    }

    static Vector2 Limited(Vector2 pos)
    {
        if (BattleConfig.Instance.PlayerMoveLimitArea is not [var least, var most, ..])
            return pos;
        return Vector2.Min(Vector2.Max(pos, new Vector2(least.X, least.Z)), new Vector2(most.X, most.Z));
    }

    void WalkTo(Vector2 pos)
    {
        if (IsLeftForPlayer != Area.isLeft)
            pos.X = -pos.X;
        (_targetPos, State) = (TryGetMirrorPos(Area, pos), ChessPlayerState.ForceMove);
    }

    void Flash()
    {
        Area.ShowEffectNoLimitArea(BattleConfig.Instance.ChessPlayerDepartureRes, _rootNode!);
        _targetPos = _curPos = _areaDefaultPos;
        Place();
        Area.ShowEffectNoLimitArea(BattleConfig.Instance.ChessPlayerEntryRes, _rootNode!);
    }

    void Visit(uint playerIndex)
    {
        if (BattleLogicHelper.GetPlayer(playerIndex) is not { } host)
        {
            Log.Error($"BattleLogicHelper.GetPlayer {playerIndex} is error");
            return;
        }
        var area = host.battleAreaLogic;
        LeavePlace();
        var place = host == Player ? GetAreaDefaultPos(area, false) : TakePlace(area);
        OnUninitizlieArea();
        OnInitizlieArea(area, place);
        _trailClear?.Clear();
    }

    void LeavePlace()
    {
        var places = Area.OtherAreaChessPlayers;
        for (var i = 0; i < places.Length; i++)
            if (places[i] == this)
                places[i] = null;
    }

    /// <summary>Whoever finds all places taken stands in the first one.</summary>
    Vector2 TakePlace(CPPBridgeAreaLogic area)
    {
        var free = Array.IndexOf(area.OtherAreaChessPlayers, null);
        if (free >= 0)
            area.OtherAreaChessPlayers[free] = this;
        var places = BattleConfig.Instance.SwitchAreaPlayerPositions;
        if (places.Length == 0)
            return GetAreaDefaultPos(area, false);
        var place = ToFloats(places[Math.Clamp(free, 0, places.Length - 1)]);
        if ((BattleLogicHelper.CreateInfo!.Mode == BattleMode.MirevoTeam) == area.isLeft)
            place.X = -place.X;
        return TryGetMirrorPos(area, place);
    }

    /// <summary>Players who don't let their avatar walk always have it at its place.</summary>
    void GoHomeIfNotFree()
    {
        if (IsHost && ++_frameCount % HomeCheckInterval == 0 && !GameSettings.Instance.MoveChessClickOn && _targetPos != _areaDefaultPos
            && BattleLogicHelper.LockPlayer is { } watched && (watched == Player || watched == Player.Teammate))
            BattleLogicHelper.FrameProcessor.MoveChessPlayer(DefaultPos, (uint)EMoveType.Flash);
    }

    /// <summary>
    /// Everybody watches it, but nobody stands among the fighters: whoever has fetched something there goes back to his place beside the
    /// board.
    /// </summary>
    void JoinFight()
    {
        if (_phase == ERoundPhase.RP_BATTLE && _travelSize < 1 && !_travel.IsRunning)
            Travel(isEnter: true); // the way there may have been missed
        if (_phase is (ERoundPhase.RP_PREPARE_BATTLE or ERoundPhase.RP_BATTLE)
            && State is (ChessPlayerState.Idle or ChessPlayerState.IdleShow)
            && MathF.Max(MathF.Abs(_curPos.X), MathF.Abs(_curPos.Y)) < BoardReach)
            (_targetPos, State) = (_areaDefaultPos, ChessPlayerState.ForceMove);
    }

    void Walk(float elapsed)
    {
        var step = FixedMath.FixToFloat(BattleConfig.Instance.ChessPlayerMoveSpeed) * elapsed * Surplus;
        if (State == ChessPlayerState.ForceMove)
            Step(step);
        else if (State is not (ChessPlayerState.PauseMove or ChessPlayerState.ForceAnim) && Vector2.Distance(_curPos, _targetPos) <= step)
            _curDir = DirectionTo(_areaCenter);
        if (Model == null)
            return;
        Place();
        Model.LocalRotation = Quaternion.Slerp(Model.LocalRotation, Turn, 1 - MathF.Pow(1 - TurnPull, elapsed * TurnRate));
    }

    void Step(float step)
    {
        var way = _targetPos - _curPos;
        if (way.Length() > step)
        {
            _curDir = DirectionTo(_targetPos);
            _curPos += _curDir * step;
            if (_curAnim != AnimName_Run)
                SafePlayAnim(AnimName_Run);
            return;
        }
        (_curPos, State) = (_targetPos, ChessPlayerState.Idle);
        if (_curAnim == AnimName_Run)
            SafePlayAnim(AnimName_Idle);
    }

    /// <summary>Nowhere from the very place.</summary>
    Vector2 DirectionTo(Vector2 place) => place == _curPos ? default : Vector2.Normalize(place - _curPos);

    void Place() => _rootNode!.LocalPosition = InScene(_curPos);
}
