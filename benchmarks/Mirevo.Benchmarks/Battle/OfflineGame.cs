using Mirevo.BattleCore;
using Mirevo.Client.App;
using Mirevo.Client.Battle;
using Mirevo.Client.Config;
using Mirevo.Client.Framework;
using Mirevo.Client.Lobby;
using Mirevo.Client.NativeBinding;
using Mirevo.Desktop;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Battle;

/// <summary>
/// The lobby, and matches against computers with all that one sees of them. No server, and time passes as the benchmark says.
/// </summary>
sealed class OfflineGame
{
    public const int FrameRate = 60;
    const int Patience = FrameRate * 60;

    static readonly string[] _army = ["h010_c2", "h017_c2", "h001_c2", "h002_c2", "h030_c2", "h036_c2", "h013_c2", "h041_c2"];

    readonly Clock _clock = new();
    (int, ERoundPhase) _skipped;

    public OfflineGame()
    {
        (MatchEnvironment.Clock, MatchEnvironment.Seed) = (_clock, () => 7);
        (Time.Clock, Time.TargetRate) = (() => _clock.Seconds, 0);
        Engine.Frame.On(FrameStep.Captures, () => _clock.Seconds += 1.0 / FrameRate); // within frames, as if no machine had time to spare
        GamePackage.Open();
        AutoCreateECSWorld.Initialize();
        LobbyShow.Build();
        ConfigManagerProcessor.LoadAllConfig();
        SelfPlayerInfo.PlayerInfo.CompetitionCnt = 100; // no questions for those who are new
        Run(seconds: 5);
    }

    /// <summary>Until the first round, with pieces for long fights.</summary>
    public void BeginMatch()
    {
        HallState.Instance.ParentFsm!.EnterState(BattleState2.Name, BattleCreateInfo.CreateOffline("", false, false, false));
        Until(() => BattleRunState2.IsInstanceActive);
        GoTo(1, ERoundPhase.RP_BUILD_FORMATION);
        var (server, self) = (BattleLogicHelper.LocalServer, (int)BattleLogicHelper.HostPlayer!.ID);
        server.setPlayerLevel(self, _army.Length, 0);
        for (var x = 0; x < _army.Length; x++)
            server.addChessToMap(self, FightShow.IdOf(_army[x]), x, 3);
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
        if (now == (round, phase))
            return true;
        if (now != _skipped)
            BattleLogicHelper.LocalServer.goNextStage(); // the match tells of its new phase some frames later
        _skipped = now;
        return false;
    });

    public void Run(double seconds)
    {
        for (var i = 0; i < seconds * FrameRate; i++)
            Frame();
    }

    /// <returns>See <see cref="FrameCost"/>.</returns>
    public double Frame() => FrameCost.Run();

    void Until(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++)
        {
            if (frame > Patience)
                throw new TimeoutException("The match does not go on.");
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
