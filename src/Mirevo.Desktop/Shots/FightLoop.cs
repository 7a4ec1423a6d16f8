using Mirevo.BattleCore;

namespace Mirevo.Desktop;

/// <summary>Brings a match into its first fight, stops its clock there, and shows a fight of its own in its place.</summary>
sealed class FightLoop : Component
{
    const float Rest = 3;
    const int LostHealth = 12;

    readonly FightLog log = new();
    MatchContent content = null!;
    FightSide home = null!, visitor = null!;
    ulong seed;
    double strikes, ends;
    int winner;
    bool isReady;

    public void Begin(FightSide own, FightSide others)
    {
        (home, visitor) = (own, others);
        content =
            new MatchContent(ConfigBlob.Read(ServerDataConfigMgr.Instance.GetTableConfigContent("Config/battleConfig/MVGameLib.bin")!));
    }

    protected override void HookUpdate()
    {
        if (BattleLogicHelper.Context is not { swigCPtr: not 0 } match || BattleLogicHelper.LockPlayer == null)
            return;
        if (!isReady && match.currentPhase != ERoundPhase.RP_BATTLE)
        {
            BattleLogicHelper.LocalServer.goNextStage();
            return;
        }
        if (!isReady)
            Arrange();
        if (Time.Now >= ends)
            Fight();
        else if (Time.Now >= strikes)
            Strike();
    }

    void Arrange()
    {
        isReady = true;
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

        var result = BattleCore.Fight.Run(content,
            new FightSetup { Home = home with { Player = index }, Visitor = visitor with { Player = (int)opponent }, Seed = ++seed }, log);
        var bytes = log.Finish(new FightHeader(round, index, (int)opponent, result.Steps, 0, 0));
        strikes = Time.Now + result.Steps * BattleContextData.LOGIC_ELAPSE;
        (ends, winner) = (strikes + Rest, result.Winner);
        using var message = BattleCPPHelper.CreateByteBuff(ReplayMessage.Write(round, index, bytes));
        world.battleData.isInBattle = world.battleData.isApart = true;
        var driver = World.Default!.GetOrCreate<BattleCommandSystem>();
        driver.BeginBattle();
        driver.GeneratePlayerVideo(round, index, message.swigCPtr);
    }

    /// <summary>The winner's avatar strikes the loser's.</summary>
    void Strike()
    {
        strikes = double.MaxValue;
        var avatars = BattleLogicHelper.LockPlayer!.battleAreaLogic.ChessPlayers;
        if (winner >= 0 && avatars is [var own, var other])
            (winner == 0 ? own : other).Strike?.PlayerAttackEffect(winner == 0 ? own : other, winner == 0 ? other : own, false, LostHealth);
    }
}
