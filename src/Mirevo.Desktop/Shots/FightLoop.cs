using Mirevo.BattleCore;

namespace Mirevo.Desktop;

/// <summary>Brings a match into its first fight, stops its clock there, and shows a fight of its own in its place.</summary>
sealed class FightLoop : Component
{
    const float Rest = 3;
    const int LostHealth = 12;

    readonly FightLog _log = new();
    MatchContent _content = null!;
    FightSide _home = null!, _visitor = null!;
    ulong _seed;
    double _strikes, _ends;
    int _winner;
    bool _isReady;

    public void Begin(FightSide own, FightSide others)
    {
        (_home, _visitor) = (own, others);
        _content =
            new MatchContent(ConfigBlob.Read(ServerDataConfigMgr.Instance.GetTableConfigContent("Config/battleConfig/MVGameLib.bin")!));
    }

    protected override void HookUpdate()
    {
        if (BattleLogicHelper.Context is not { swigCPtr: not 0 } match || BattleLogicHelper.LockPlayer == null)
            return;
        if (!_isReady && match.currentPhase != ERoundPhase.RP_BATTLE)
        {
            BattleLogicHelper.LocalServer.goNextStage();
            return;
        }
        if (!_isReady)
            Arrange();
        if (Time.Now >= _ends)
            Fight();
        else if (Time.Now >= _strikes)
            Strike();
    }

    void Arrange()
    {
        _isReady = true;
        BattleLogicHelper.IsPause = true;
        BattleCamera.CreateInstance();
    }

    void Fight()
    {
        var (world, player) = (BattleWorld.instance!, BattleLogicHelper.LockPlayer!);
        var (index, round) = ((int)player.ID, BattleLogicHelper.Context.currentRound);
        player.battleAreaLogic.EndVideo();
        player.totalCharacters.Clear();
        player.battleAreaLogic.RemoveChessPlayer(player.ID); // it may still be struck for a fight that the match has lost
        player.battleAreaLogic.AddChessPlayer(player.ID);
        var opponent = (uint)(index + 1) % 8;
        player.battleAreaLogic.RemoveChessPlayer(opponent);
        player.battleAreaLogic.AddEnemyChessPlayer(opponent);

        var result = BattleCore.Fight.Run(_content,
            new FightSetup { Home = _home with { Player = index }, Visitor = _visitor with { Player = (int)opponent }, Seed = ++_seed },
            _log);
        var bytes = _log.Finish(new FightHeader(round, index, (int)opponent, result.Steps, 0, 0));
        _strikes = Time.Now + result.Steps * BattleContextData.LOGIC_ELAPSE;
        (_ends, _winner) = (_strikes + Rest, result.Winner);
        using var message = BattleCPPHelper.CreateByteBuff(ReplayMessage.Write(round, index, bytes));
        world.battleData.isInBattle = world.battleData.isApart = true;
        var driver = World.Default!.GetOrCreate<BattleCommandSystem>();
        driver.BeginBattle();
        driver.GeneratePlayerVideo(round, index, message.swigCPtr);
    }

    /// <summary>The winner's avatar strikes the loser's.</summary>
    void Strike()
    {
        _strikes = double.MaxValue;
        var avatars = BattleLogicHelper.LockPlayer!.battleAreaLogic.ChessPlayers;
        if (_winner < 0 || avatars is not [var own, var other])
            return;
        var (better, worse) = _winner == 0 ? (own, other) : (other, own);
        better.Strike?.PlayerAttackEffect(better, worse, false, LostHealth);
    }
}
