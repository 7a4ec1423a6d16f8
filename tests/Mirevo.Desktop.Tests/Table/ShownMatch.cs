using System.Diagnostics;
using Mirevo.BattleCore;
using Mirevo.Desktop.Tests.Battle;

namespace Mirevo.Desktop.Tests.Table;

/// <summary>A match against computers with all that stands on its tables, but without windows. It takes the same course every time.</summary>
sealed class ShownMatch : IDisposable
{
    const float Frame = 1 / 30f;
    const int Hero = 110013;

    readonly MatchTime time = new(seed: 7);
    readonly TestFolder folder = new();
    readonly GameContent content = new();

    public ShownMatch()
    {
        Device.DataFolder = folder.Path;
        BattleWorld.Create(true, MatchShow.Prepare(), true);
        Until(() => BattleLogicHelper.Context is { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BUILD_FORMATION } && BattleLogicHelper.LockPlayer != null);
        BattleCamera.CreateInstance();
        BattleCamera.Instance.Install();
        Player = BattleLogicHelper.LockPlayer!;
    }

    public ChessPlayerBridge Player { get; }

    public int Index => (int)Player.ID;

    public EntityManager Entities => World.Default!.Entities;

    public ILocalServer Server => BattleLogicHelper.LocalServer;

    public List<string> Complaints => content.Complaints;

    public void Run(float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += Frame) Step();
    }

    public void Until(Func<bool> condition, float seconds = 120)
    {
        for (var passed = 0f; !condition(); passed += Frame)
        {
            if (passed >= seconds) Assert.Fail($"It never happened. Round {BattleLogicHelper.Context.currentRound}, {BattleLogicHelper.Context.currentPhase}. {string.Join("; ", Complaints)}");
            Step();
        }
    }

    public void GoTo(int round, ERoundPhase phase)
    {
        (int, ERoundPhase) skipped = default;
        Until(() =>
        {
            var match = BattleLogicHelper.Context;
            var now = (match.currentRound, match.currentPhase);
            if (now == (round, phase)) return true;
            if (now != skipped) Server.goNextStage();
            skipped = now;
            return false;
        });
    }

    /// <summary>Whether it is such a thing, on the own board.</summary>
    public bool IsOn<T>(Entity thing) => Entities.Has<T>(thing) && Entities.Get<AreaOwner>(thing).index == Index;

    /// <summary>Where somebody sees it.</summary>
    public void Click(Node figure)
    {
        var place = BattleCamera.Instance.Cam.WorldToScreen(figure.Position);
        content.Touch(TouchPhase.Began, new(place.X, place.Y));
        content.Touch(TouchPhase.Ended, new(place.X, place.Y));
    }

    /// <summary>What shows a thing; null if nothing does.</summary>
    public Node? FigureOf(Entity thing) => Entities.TryGet<SinglePerformerData>(thing, out var shown) && Entities.Exists(shown.model) ? Entities.GetObject<Node>(shown.model) : null;

    /// <summary>Enough to win the first rounds.</summary>
    public void PlaceArmy()
    {
        Server.setPlayerLevel(Index, 4, 0);
        for (var x = 2; x < 6; x++) Server.addChessToMap(Index, Hero, x, 3);
    }

    /// <summary>Things of this kind that are there now.</summary>
    public Entity[] All<T>() => [.. World.Default!.Find().With<T>().Build().ToList().AsSpan()];

    public void Dispose()
    {
        var isOver = false;
        BattleWorld.disposeCompleteEvent = () => isOver = true;
        BattleWorld.instance?.Dispose();
        Until(() => isOver);
        BattleWorld.disposeCompleteEvent = null;
        content.Dispose();
        Prefs.DeleteAll();
        folder.Dispose();
        time.Dispose();
    }

    /// <summary>Time stands still meanwhile: it runs so fast here that figures would come too late on a busy machine.</summary>
    static bool IsLoading => Scenes.Find("___ABRoutineRoot") is { ChildCount: > 0 };

    void Step()
    {
        time.Advance(Frame);
        content.Game.Run(1, Frame);
        for (var pause = Stopwatch.StartNew(); IsLoading && pause.Elapsed.TotalSeconds < 5; Thread.Yield()) content.Game.Run(1, 0);
    }
}
