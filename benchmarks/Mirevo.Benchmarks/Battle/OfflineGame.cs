using Mirevo.BattleCore;
using Mirevo.Client.App;
using Mirevo.Client.Battle;
using Mirevo.Client.Lobby;
using Mirevo.Client.NativeBinding;
using Mirevo.Desktop;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Battle;

/// <summary>The lobby, and matches against computers with all that one sees of them. No server, and time passes as the benchmark says.</summary>
sealed class OfflineGame
{
    public const double Step = 1 / 60.0;
    const int MostFrames = 60 * 60;

    readonly Clock clock = new();
    (int, ERoundPhase) skipped;

    public OfflineGame()
    {
        MatchEnvironment.Clock = clock;
        MatchEnvironment.Seed = () => 7;
        Time.Clock = () => clock.Seconds;
        Time.TargetRate = 0;
        GamePackage.Open();
        AutoCreateECSWorld.Initialize();
        LobbyShow.Build();
        ConfigManagerProcessor.LoadAllConfig();
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 100; // no questions for those who are new
    }

    public double Seconds => clock.Seconds;

    public void BeginMatch()
    {
        HallState.Instance.ParentFsm!.EnterState(BattleState2.Name, BattleCreateInfo.CreateOffline("", false, false, false));
        Until(() => BattleRunState2.IsInstanceActive);
    }

    public void LeaveMatch()
    {
        BattleState2.Instance.ProcessLeaveBattle();
        Until(() => HallState.IsInstanceActive && BattleWorld.instance == null);
    }

    /// <summary>Cuts short everything before it.</summary>
    public void GoTo(int round, ERoundPhase phase) => Until(() =>
    {
        if (BattleLogicHelper.Context is not { swigCPtr: not 0 } match) return false;
        var now = (match.currentRound, match.currentPhase);
        if (now == (round, phase)) return true;
        if (now != skipped) BattleLogicHelper.LocalServer.goNextStage(); // the match tells of its new phase some frames later
        skipped = now;
        return false;
    });

    public void Frames(int count)
    {
        for (var i = 0; i < count; i++) Frame();
    }

    public void Frame()
    {
        clock.Seconds += Step;
        Engine.Frame.Run();
    }

    public void Until(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++)
        {
            if (frame > MostFrames) throw new TimeoutException("The match does not go on.");
            Frame();
        }
    }

    sealed class Clock : TimeProvider
    {
        public double Seconds { get; set; }

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => (long)(Seconds * TimeSpan.TicksPerSecond);
    }
}
