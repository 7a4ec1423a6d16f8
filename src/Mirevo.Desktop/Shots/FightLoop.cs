using Mirevo.BattleCore;

namespace Mirevo.Desktop;

/// <summary>Brings a match into its first fight, stops its clock there, and shows a fight of its own in its place.</summary>
sealed class FightLoop : Component
{
    const float Rest = 3;

    readonly FightLog log = new();
    MatchContent content = null!;
    FightSide home = null!, visitor = null!;
    ulong seed;
    double ends;
    bool isReady;

    public void Begin(FightSide own, FightSide others)
    {
        (home, visitor) = (own, others);
        content = new MatchContent(ConfigBlob.Read(ServerDataConfigMgr.Instance.GetTableConfigContent("Config/battleConfig/MVGameLib.bin")!));
    }

    protected override void HookUpdate()
    {
        if (BattleLogicHelper.Context is not { swigCPtr: not 0 } match || BattleLogicHelper.LockPlayer == null) return;
        if (!isReady && match.currentPhase != ERoundPhase.RP_BATTLE)
        {
            BattleLogicHelper.LocalServer.goNextStage();
            return;
        }
        if (!isReady) Arrange();
        if (Time.Real >= ends) Fight();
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

        var result = BattleCore.Fight.Run(content, new FightSetup { Home = home with { Player = index }, Visitor = visitor with { Player = (index + 1) % 8 }, Seed = ++seed }, log);
        var bytes = log.Finish(new FightHeader(round, index, (index + 1) % 8, result.Steps, 0, 0));
        ends = Time.Real + result.Steps * BattleContextData.LOGIC_ELAPSE + Rest;
        using var message = BattleCPPHelper.CreateByteBuff(ReplayMessage.Write(round, index, bytes));
        world.battleData.isInBattle = true;
        var driver = World.Default!.GetOrCreate<BattleCommandSystem>();
        driver.BeginBattle();
        driver.GeneratePlayerVideo(round, index, message.swigCPtr);
    }
}
