using System.Diagnostics;
using CheatCode = Mirevo.Client.NativeBinding.CheatCode;

namespace Mirevo.Desktop.Tests;

/// <summary>
/// A match against computers with all that one sees of it. It goes as fast as the test wants, and takes the same course every time.
/// </summary>
sealed class ShownMatch : IDisposable
{
    const float Frame = 1 / 30f;
    public const int Hero = 110013;

    readonly MatchTime _time = new(seed: 7);
    readonly GameContent _content = new();

    /// <param name="name">What one would show by hand. Without it the match has no windows.</param>
    public ShownMatch(string? name = null)
    {
        if (name != null)
            Assert.True(MatchShow.Build(name));
        else
        {
            BattleWorld.Create(true, MatchShow.Prepare(), true);
            BattleCamera.CreateInstance();
            BattleCamera.Instance.Install();
        }
        UIBattleHelper.OnShowErrorTipsCallback.Add(Refusals.Add);
        Until(() => BattleLogicHelper.Context is { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BUILD_FORMATION }
            && BattleLogicHelper.LockPlayer != null);
    }

    public ChessPlayerBridge Player => BattleLogicHelper.HostPlayer!;

    public int Index => (int)Player.ID;

    public EntityManager Entities => World.Default!.Entities;

    public ILocalServer Server => BattleLogicHelper.LocalServer;

    public List<string> Complaints => _content.Complaints;

    /// <summary>What the player was told instead of getting it.</summary>
    public List<string> Refusals { get; } = [];

    public void Run(float seconds, int frameRate = 30)
    {
        for (var frame = 0; frame < seconds * frameRate - .5f; frame++)
            Step(1f / frameRate);
    }

    /// <param name="seconds">Of the match, after which it is given up.</param>
    public void Until(Func<bool> condition, float seconds = 120)
    {
        for (var passed = 0f; !condition(); passed += Frame)
        {
            if (passed >= seconds)
                Assert.Fail(
                    $"It never happened. Round {BattleLogicHelper.Context.currentRound}, {BattleLogicHelper.Context.currentPhase}. {string.Join("; ", Complaints)}");
            Step(Frame);
        }
    }

    public void GoTo(int round, ERoundPhase phase)
    {
        (int, ERoundPhase) skipped = default;
        Until(() =>
        {
            var match = BattleLogicHelper.Context;
            var now = (match.currentRound, match.currentPhase);
            if (now == (round, phase))
                return true;
            if (now != skipped)
                Server.goNextStage();
            skipped = now;
            return false;
        });
    }

    /// <summary>
    /// The player has lost the connection and is back: the match has gone on meanwhile, and the client knows nothing of it.
    /// </summary>
    /// <param name="name">As it was begun.</param>
    /// <param name="isLoaded">Ends the loading screen.</param>
    public void Return(string name, Func<bool> isLoaded)
    {
        var context = BattleWorld.instance!.cppCoreDefine!;
        var server = context.frameProcessor;
        context.frameProcessor = null;
        BattleWorld.instance.Dispose();
        Until(() => BattleWorld.instance == null);
        SceneObjectPoolMgr.ClearAll();
        EngineResLoader.UnloadAll();
        Assert.True(MatchShow.Build(name));
        BattleLogicHelper.CreateInfo!.IsNoLoading = false;
        context = BattleWorld.instance!.cppCoreDefine!;
        context.frameProcessor!.Dispose();
        context.frameProcessor = server;
        Until(() => context.isChessPlayerInitOver && isLoaded());
        context.InitClientPlayerController();
        UIBattleMirevoMode.Instance.StartGame();
    }

    /// <summary>Once it is open: it opens by itself when one may build.</summary>
    public void CloseShop()
    {
        Until(() => UIHeroSelectPanel.Instance.IsOpen);
        UIHeroSelectPanel.Instance.CloseShop();
    }

    /// <param name="place">On the board being watched.</param>
    public void Press(Vector3 place)
    {
        var pixel = PixelOf(place);
        _content.Touch(TouchPhase.Began, pixel);
        _content.Touch(TouchPhase.Ended, pixel);
    }

    public void Press(Component control) => _content.Click(control);

    public void Press(KeyCode key) => _content.Press(key);

    /// <param name="held">Happens before it is let go.</param>
    public void Hold(Component control, float seconds, Action held)
    {
        var place = GameContent.MiddleOf(control.Node);
        _content.Touch(TouchPhase.Began, place);
        Run(seconds);
        held();
        _content.Touch(TouchPhase.Ended, place);
    }

    /// <inheritdoc cref="GameContent.FindUnseen"/>
    public HashSet<string> FindUnseen() => _content.FindUnseen();

    /// <summary>Takes what stands at one place of the board being watched to another.</summary>
    /// <param name="held">Happens before it is let go.</param>
    public void Drag(Vector3 from, Vector3 to, Action held) => Drag(PixelOf(from), PixelOf(to), held);

    /// <summary>Takes a control to a place of the board being watched.</summary>
    public void Drag(Component control, Vector3 to) => Drag(GameContent.MiddleOf(control.Node), PixelOf(to), static () => { });

    /// <summary>A swipe from the middle of a control.</summary>
    /// <param name="way">Pixels.</param>
    /// <inheritdoc cref="Drag(Vector3, Vector3, Action)"/>
    public void Drag(Component control, Vector2 way, Action held) =>
        Drag(GameContent.MiddleOf(control.Node), GameContent.MiddleOf(control.Node) + way, held);

    /// <summary>Where a control begins and ends, in the world of the windows.</summary>
    public static (float Left, float Right) SidesOf(RectNode control)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        control.GetWorldCorners(corners);
        return (corners[0].X, corners[2].X);
    }

    /// <summary>Whether it is such a thing, on the own board.</summary>
    public bool IsOn<T>(Entity thing) => Entities.Has<T>(thing) && Entities.Get<AreaOwner>(thing).index == Index;

    /// <summary>What shows a thing; null if nothing does.</summary>
    public Node? FigureOf(Entity thing) =>
        Entities.TryGet<SinglePerformerData>(thing, out var shown) && Entities.Exists(shown.model)
            ? Entities.GetObject<Node>(shown.model) : null;

    /// <summary>Things of this kind that are there now.</summary>
    public Entity[] All<T>() => [.. World.Default!.Find().With<T>().Build().ToList().AsSpan()];

    /// <summary>For the player being watched.</summary>
    public void Cheat(CheatCode code, int value, int more = 0) =>
        BattleLogicHelper.LockController.req_CheatCode((int)BattleLogicHelper.LockPlayer!.ID, (int)code, value, more);

    /// <summary>Enough to win the first rounds.</summary>
    public void PlaceArmy()
    {
        Server.setPlayerLevel(Index, 4, 0);
        for (var x = 2; x < 6; x++)
            Server.addChessToMap(Index, Hero, x, 3);
    }

    public void Dispose()
    {
        UIBattleHelper.OnShowErrorTipsCallback.Remove(Refusals.Add);
        BattleWorld.instance!.Dispose();
        Until(() => BattleWorld.instance == null);
        _content.Dispose();
        _time.Dispose();
    }

    public void Drag(Vector2 from, Vector2 to, Action held)
    {
        _content.Touch(TouchPhase.Began, from);
        for (var step = 0; step < 2; step++)
            _content.Touch(TouchPhase.Moved, to + new Vector2(step, 0));
        held();
        _content.Touch(TouchPhase.Ended, to);
    }

    public static Vector2 PixelOf(Vector3 place) => BattleCamera.Instance.Cam.WorldToScreen(place).AsVector2();

    /// <summary>Time stands still meanwhile: it runs so fast here that figures would come too late on a busy machine.</summary>
    static bool IsLoading => Scenes.Find("___ABRoutineRoot") is { ChildCount: > 0 };

    void Step(float seconds)
    {
        _time.Advance(seconds);
        _content.Game.Run(1, seconds);
        for (var pause = Stopwatch.StartNew(); IsLoading && pause.Elapsed.TotalSeconds < 5; Thread.Yield())
            _content.Game.Run(1, 0);
    }
}
