/*
 * Plays the leaving and arriving of pieces and avatars around a fight, with a state for each
 * player that OnUpdate moves on by the phase of the round. In the preparation a host receives
 * copies of the visitor's pieces, while a visitor leaves, changes the board and arrives. After the
 * fight Part sends the visitor off, and in the building phase ComeHome brings a watched visitor
 * back. Board changes are asked of BattleAreaSceneSystem and awaited through IsBoardChanged.
 * StartAnew clears the states when the fight begins and when the return is done.
 */
namespace Mirevo.Client.Battle;

/// <summary>
/// Two players fight on one board: before a fight the visitor's pieces leave their own and appear on the host's, and afterwards they go
/// home again. Seen from the player being watched.
/// </summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleResControlGroup))]
[RunBefore(typeof(BattleAreaPerfomerClearSystem))]
public sealed partial class BattleChessLeaveOrEnterSystem : EntitySystem
{
    /// <summary>Of the time before a fight: then the visitor is gone.</summary>
    const float LeavingShare = .25f;

    /// <summary>Of the time after a fight: then the visitor goes.</summary>
    const float EndShare = .85f;

    const float AwayEffectTime = 3;

    /// <summary>
    /// Indexed by player ID. Just the entry of the watched player moves on.
    /// </summary>
    PlayerState[] _players = [];
    Query _onlyPieces = null!, _coming = null!, _everybody = null!, _fighters = null!;
    float _lastTold = float.MinValue, _passed;
    /// <summary>
    /// False once a preparation or the time after a fight has left states to clear, so StartAnew
    /// doesn't run in each frame of a phase.
    /// </summary>
    bool _isOver = true;

    /// <summary>
    /// The order counts: from Switching on, the other board has been asked for.
    /// </summary>
    enum Step { None, Shown, Switching, Arrived }

    struct PlayerState
    {
        public Step step;

        /// <summary>Where the player was when the fight ended; null before.</summary>
        public bool? wasHome;
    }

    protected override void OnCreate()
    {
        // Unlike the other three, this query also finds pieces with RemoveState.
        _onlyPieces = Find().With<SinglePerformerData, CharacterPerformerType, ChessPerformer>().Without<ForeastChess>().Build();
        _coming = Find().With<CharacterPerformerType, ChessPerformer>().Without<RemoveState, ForeastChess>().Build();
        _everybody = Find().With<SinglePerformerData, CharacterPerformerType>().Without<RemoveState, ForeastChess>().Build();
        _fighters = Find().With<SinglePerformerData, CharacterPerformerType>().Without<ChessPerformer, RemoveState, ForeastChess>().Build();
        CreateOpponentType();
    }

    protected override void OnUpdate()
    {
        if (BattleWorld.s_isDispose || BattleWorld.instance is not { } battle || BattleLogicHelper.Context is not { swigCPtr: not 0 } match)
        {
            Forget();
            return;
        }
        if (_players.Length != BattleLogicHelper.PlayerList.Count)
            _players = new PlayerState[BattleLogicHelper.PlayerList.Count];
        var phase = match.currentPhase;
        if (phase is ERoundPhase.RP_BUILD_FORMATION or ERoundPhase.RP_AFTER_BATTLE // a slow client may miss the fight
            || phase == ERoundPhase.RP_BATTLE && battle.commandSystem.isVideoReady)
            EndOpponents();
        // Against creeps nobody travels. They are made once, as _opponents is no longer empty
        // after that.
        if (phase != ERoundPhase.RP_BUILD_FORMATION && match.is_creep_round)
        {
            if (phase == ERoundPhase.RP_PREPARE_BATTLE && _opponents.Count == 0)
                CreateCreeps(match);
            return;
        }
        if (BattleLogicHelper.LockPlayer is not { playerCPPCore.is_dead: false } watched)
            return;
        var (all, passed) = (match.currentPhaseTime, PassedOf(match));
        ref var player = ref _players[(int)watched.ID];
        switch (phase)
        {
            case ERoundPhase.RP_BUILD_FORMATION when !_isOver:
                // Null or true means that there is no way home to show. Otherwise ComeHome is
                // asked each frame until the board is there.
                if (player.wasHome != false || ComeHome(watched, ref player, all))
                    StartAnew();
                break;
            case ERoundPhase.RP_PREPARE_BATTLE when EnemyOf(watched) is { } enemy:
                _isOver = false;
                // Of 20 seconds the first 5 are for leaving, the rest for changing the board and
                // arriving.
                if (!watched.playerCPPCore.isCurrentHome)
                    Visit(watched, enemy, ref player, isLeaving: passed < all * LeavingShare);
                else if (player.step == Step.None)
                    Receive(watched, enemy, ref player, all);
                break;
            case ERoundPhase.RP_BATTLE when !_isOver:
                // The steps of the preparation are done, and the time after the fight needs
                // Step.None again.
                StartAnew();
                break;
            case ERoundPhase.RP_AFTER_BATTLE when EnemyOf(watched) is { } enemy && ResultOf(watched, match.currentRound) is { } isWon:
                _isOver = false;
                // Kept from the first frame that has a result, so a later change of isCurrentHome
                // doesn't count.
                player.wasHome ??= watched.playerCPPCore.isCurrentHome;
                // Of 20 seconds, 17 have to be over.
                if (player.step == Step.None && passed >= all * EndShare)
                    Part(watched, enemy, ref player, isWon, all);
                break;
        }
    }

    /// <summary>
    /// Without it the steps still move on, but no leaving or arriving is played.
    /// </summary>
    static bool IsShown => BattleWorld.instance!.battleClientData.isChangeScene;

    static ChessPlayerBridge? EnemyOf(ChessPlayerBridge player) => BattleLogicHelper.GetPlayer((uint)player.playerCPPCore.current_enemy);

    static bool? ResultOf(ChessPlayerBridge player, int round)
    {
        var results = player.playerCPPCore.battle_results;
        // Round 3 is at index 2. Null until the result is there, and OnUpdate waits for it.
        return round > 0 && round <= results.Count ? results[round - 1].isWinner : null;
    }

    /// <summary>The match tells its time in steps; in between it goes on by itself.</summary>
    float PassedOf(in GamePresentation match)
    {
        var told = match.round_last_time;
        // After 5 is told, frames add up to 5.4 or so; when 6 is told, the difference is no longer
        // below 1 and the told time is taken over. _lastTold starts so low that the first call
        // does the same.
        if (MathF.Abs(_lastTold - told) < 1)
            return _passed += DeltaTime;
        return _lastTold = _passed = told;
    }

    void StartAnew()
    {
        Array.Clear(_players);
        _isOver = true;
    }

    void Forget()
    {
        EndOpponents();
        StartAnew();
    }

    void Receive(ChessPlayerBridge host, ChessPlayerBridge visitor, ref PlayerState state, float time)
    {
        // Set before the check, so this is done once even if nothing is shown.
        state.step = Step.Shown;
        if (!IsShown)
            return;
        CreateOpponents(host, visitor);
        foreach (var piece in _opponents)
            ShowPiece((int)visitor.ID, piece, isEnter: true, time);
        ShowAvatar(isOwn: false, isEnter: true, time);
    }

    void Visit(ChessPlayerBridge visitor, ChessPlayerBridge host, ref PlayerState state, bool isLeaving)
    {
        if (isLeaving)
        {
            if (state.step == Step.None)
                Show(visitor, _everybody, isEnter: false, AwayEffectTime);
            state.step = Step.Shown;
        }
        else if (IsBoardChanged(ref state) && state.step != Step.Arrived)
        {
            // IsBoardChanged stays true from here on, so this step keeps the arrival from
            // beginning again.
            state.step = Step.Arrived;
            // The scene is now the host's, but the copies stand in the area of the watched
            // visitor.
            if (IsShown)
                CreateOpponents(visitor, host);
            Show(visitor, _everybody, isEnter: true, AwayEffectTime);
        }
    }

    void Part(ChessPlayerBridge watched, ChessPlayerBridge enemy, ref PlayerState state, bool isWon, float time)
    {
        state.step = Step.Shown;
        if (!IsShown || BattleLogicHelper.IsLastFight(watched)) // there is no round for which they would come back
            return;
        // The board of a team mate who has lost is cleared as well: the fighters there leave with
        // the effect of that mate's enemy.
        if (watched.Teammate is { playerCPPCore.is_dead: false } mate && EnemyOf(mate) is { } other
            && ResultOf(mate, BattleLogicHelper.Context.currentRound) == false)
            ShowPieces(mate, other, _fighters, isEnter: false, time);
        if (state.wasHome == false)
        {
            // Away from home, everybody leaves after a victory and just the pieces after a defeat.
            // The effect gets a quarter of the time, 5 of 20 seconds.
            Show(watched, isWon ? _everybody : _onlyPieces, isEnter: false, time * LeavingShare);
            return;
        }
        // At home the visitor's fighters go if they have won. The visitor's avatar goes either
        // way.
        if (!isWon)
            ShowPieces(watched, enemy, _fighters, isEnter: false, time);
        ShowAvatar(isOwn: false, isEnter: false, time);
    }

    /// <returns>False while the own board is not there yet.</returns>
    bool ComeHome(ChessPlayerBridge watched, ref PlayerState state, float time)
    {
        if (!IsBoardChanged(ref state))
        {
            if (IsShown)
                foreach (var piece in _coming.Each())
                    if (IsAt(watched, piece))
                        TravelLight.Arrive(piece); // begins again until the board is there
            return false;
        }
        Show(watched, _everybody, isEnter: true, time * LeavingShare);
        return true;
    }

    /// <summary>Asks for the other board the first time.</summary>
    bool IsBoardChanged(ref PlayerState state)
    {
        var boards = World.GetOrCreate<BattleAreaSceneSystem>();
        // The change is done when it neither waits in isForceRefresh nor is under way in isPost.
        if (state.step >= Step.Switching)
            return !boards.isPost && !boards.isForceRefresh;
        (boards.isForceRefresh, state.step) = (true, Step.Switching);
        return false;
    }

    /// <summary>The pieces together with the avatar.</summary>
    void Show(ChessPlayerBridge player, Query pieces, bool isEnter, float time)
    {
        if (!IsShown)
            return;
        ShowPieces(player, player, pieces, isEnter, time);
        ShowAvatar(isOwn: true, isEnter, time);
    }

    static void ShowAvatar(bool isOwn, bool isEnter, float time) =>
        BattleWorld.instance!.cppCoreDefine!.HostAndGuestSwitchController?.CreateChessPlayerSwitchEffect(isOwn, isEnter, time);

    /// <param name="host">Only on this board: that of a team mate lies beside it.</param>
    void ShowPieces(ChessPlayerBridge host, ChessPlayerBridge owner, Query pieces, bool isEnter, float time)
    {
        foreach (var piece in pieces.Each())
            if (IsAt(host, piece))
                ShowPiece((int)owner.ID, piece, isEnter, time);
    }

    /// <summary>
    /// A piece without AreaOwner is on no board and is left out.
    /// </summary>
    bool IsAt(ChessPlayerBridge host, Entity piece) => Entities.TryGet<AreaOwner>(piece, out var board) && board.index == (int)host.ID;

    static void ShowPiece(int player, Entity piece, bool isEnter, float time)
    {
        var effect = BattleLogicHelper.GetSwitchEffectRes(player, isEnter);
        // On leaving, TravelLight.Leave is handed over with the effect; on entering, Arrive is
        // called right here.
        BattleWorld.instance!.bindEffectSystem.PushAutoDestroyCharacterBindEffect(
            piece, AttachTargetType.KeepWorld, EffectBindSocket.None, effect, Vector3.Zero, time, -1, piece,
            isEnter ? null : TravelLight.Leave);
        if (isEnter)
            TravelLight.Arrive(piece);
    }
}
