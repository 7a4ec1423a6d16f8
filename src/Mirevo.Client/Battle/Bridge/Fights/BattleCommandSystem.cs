namespace Mirevo.Client.Battle;

/// <summary>Plays the fights of a round, step by step in real time, so that they keep up with the server in slow frames.</summary>
[BattleSystem, NoAutoCreate, RunIn(typeof(BattleEnterGroup))]
public sealed partial class BattleCommandSystem : EntitySystem
{
    const double Step = BattleContextData.LOGIC_ELAPSE;

    /// <summary>Seconds that a fight may be ahead of the match or behind it, as its news take their time.</summary>
    const double MostDrift = .5;

    readonly List<VideoPlayerNode> _videoPlayerNodes = [];
    double _currentElapse, _currentTime;
    int _currentFrame;
    bool _isFirstFrame = true;
    BattleSkillCDSystem _skillCDSystem;

    record struct VideoPlayerNode(int round, int playerIndex, bool isPlayComplete);

    /// <summary>A fight is being played to its present moment at once: nothing of it may be seen or heard.</summary>
    public static bool IsCatchingUp { get; private set; }

    /// <summary>At least one fight is there and has begun.</summary>
    public bool isVideoReady => _videoPlayerNodes.Count > 0 && _currentFrame > 0;

    /// <summary>Starts the clock of the round's fights.</summary>
    public void BeginBattle()
    {
        Restart(0, 0);
        _isFirstFrame = true;
    }

    /// <summary>Joins fights that began some time ago.</summary>
    /// <param name="lastRunTime">Seconds.</param>
    public void ProcessLastRunTime(float lastRunTime)
    {
        Restart((int)(lastRunTime / Step), lastRunTime % Step);
        _isFirstFrame = false;
    }

    public void ClearVideo() => _videoPlayerNodes.Clear();

    /// <summary>Whether the fight of a player's board is there.</summary>
    public bool CheckPlayerVideoReady(int index) =>
        BattleLogicHelper.GetPlayer((uint)index)?.battleAreaLogic is { videoPlayer.swigCPtr: not 0 } area
        && area.CheckVideoRound(BattleLogicHelper.Context.currentRound);

    /// <summary>Whether the fights are those of another round.</summary>
    public bool CheckRoundInValid(int round) => _videoPlayerNodes.Count > 0 && _videoPlayerNodes[0].round != round;

    protected override void OnCreate()
    {
        _currentTime = Time.Real;
        _skillCDSystem = World.GetOrCreate<BattleSkillCDSystem>();
    }

    protected override void OnUpdate()
    {
        if (BattleWorld.instance is not { battleData.isInBattle: true } world)
            return;
        var now = Time.Real;
        if (!_isFirstFrame)
            _currentElapse += now - _currentTime;
        _isFirstFrame = false;
        _currentTime = now;
        KeepUp(world.battleData.isApart);
        try
        {
            Run(ref world.battleData);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Fight");
        }
    }

    void Restart(int frame, double elapse)
    {
        _videoPlayerNodes.Clear();
        (_currentFrame, _currentElapse, _currentTime) = (frame, elapse, Time.Real);
    }

    /// <summary>A match stands still after the server's end until a player is back, and all who see its fights go on together.</summary>
    void KeepUp(bool isApart)
    {
        var match = BattleLogicHelper.Context;
        var drift = match.round_last_time - (_currentFrame * Step + _currentElapse);
        if (!isApart && match.currentPhase == ERoundPhase.RP_BATTLE && Math.Abs(drift) > MostDrift)
            _currentElapse += drift;
    }

    /// <summary>The clock goes on while there is nothing to play, so that whoever looks at another board sees its present moment.</summary>
    void Run(ref BattleContextData data)
    {
        while (data.isForceBattleEnd || _currentElapse >= Step)
        {
            _currentElapse -= Step;
            _currentFrame++;
            if (StepAll() || !data.isForceBattleEnd)
                continue;
            _videoPlayerNodes.Clear();
            data.isInBattle = data.isForceBattleEnd = false;
            return;
        }
    }

    /// <returns>False if there are no fights, or all are over.</returns>
    bool StepAll()
    {
        var isAny = false;
        for (var i = 0; i < _videoPlayerNodes.Count; i++)
        {
            var node = _videoPlayerNodes[i];
            if (node.isPlayComplete)
                continue;
            isAny = true;
            Advance(i);
        }
        if (isAny)
        {
            _skillCDSystem.ManualRun();
            ChuanZhangChuanMoveSystem.s_instance?.ManualRun();
        }
        return isAny;
    }

    void Advance(int node)
    {
        var (round, player, _) = _videoPlayerNodes[node];
        var isComplete = BattleLogicHelper.PlayerList[player].battleAreaLogic.videoPlayer.advance();
        _videoPlayerNodes[node] = new(round, player, isComplete);
        if (isComplete)
            PostPlayAnimation(player);
    }
}
