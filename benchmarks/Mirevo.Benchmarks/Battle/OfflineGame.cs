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
    public const int FrameRate = 60;
    const int Patience = FrameRate * 60;

    readonly Clock clock = new();
    (int, ERoundPhase) skipped;
    double drawn;

    public OfflineGame()
    {
        (MatchEnvironment.Clock, MatchEnvironment.Seed) = (clock, () => 7);
        (Time.Clock, Time.TargetRate) = (() => clock.Seconds, 0);
        Engine.Frame.On(FrameStep.Captures, () => drawn = ThreadClock.Milliseconds);
        GamePackage.Open();
        AutoCreateECSWorld.Initialize();
        LobbyShow.Build();
        ConfigManagerProcessor.LoadAllConfig();
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 100; // no questions for those who are new
        Run(seconds: 5);
    }

    public void BeginMatch()
    {
        HallState.Instance.ParentFsm!.EnterState(BattleState2.Name, BattleCreateInfo.CreateOffline("", false, false, false));
        Until(() => BattleRunState2.IsInstanceActive);
    }

    public void LeaveMatch()
    {
        BattleState2.Instance.ProcessLeaveBattle();
        Until(() => HallState.IsInstanceActive && BattleWorld.instance == null);
        Run(seconds: 5);
    }

    /// <summary>Cuts short everything before it.</summary>
    public void GoTo(int round, ERoundPhase phase) => Until(() =>
    {
        var match = BattleLogicHelper.Context;
        var now = (match.currentRound, match.currentPhase);
        if (now == (round, phase)) return true;
        if (now != skipped) BattleLogicHelper.LocalServer.goNextStage(); // the match tells of its new phase some frames later
        skipped = now;
        return false;
    });

    public void Run(double seconds)
    {
        for (var i = 0; i < seconds * FrameRate; i++) Frame();
    }

    /// <returns>Milliseconds that the thread has worked until the picture was drawn. Showing it is the screen's affair.</returns>
    public double Frame()
    {
        clock.Seconds += 1.0 / FrameRate;
        var start = ThreadClock.Milliseconds;
        Engine.Frame.Run();
        return drawn - start;
    }

    /// <summary>What <see cref="Frame"/> returns for most frames.</summary>
    public double UsualFrame() => Middle(Frame);

    /// <summary>Bytes that a frame allocates when nothing happens, as in most of them.</summary>
    public double AllocatedByFrame() => Middle(() =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frame();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });

    static double Middle(Func<double> measure)
    {
        const int Frames = 2 * FrameRate;
        var found = new double[Frames];
        for (var i = 0; i < Frames; i++) found[i] = measure();
        Array.Sort(found);
        return found[Frames / 2];
    }

    void Until(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++)
        {
            if (frame > Patience) throw new TimeoutException("The match does not go on.");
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
