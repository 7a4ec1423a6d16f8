using System.Collections;
using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;
using Mirevo.Client.App;
using Mirevo.Client.Assets;
using Mirevo.Client.Battle;
using Mirevo.Client.Framework;
using Mirevo.Client.Lobby;
using Mirevo.Client.NativeBinding;
using Mirevo.Client.UI;
using Mirevo.Desktop;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Battle;

sealed class MatchBenchmarks : IBenchmarkGroup
{
    public string Name => "match";

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out Spec time);
    struct Spec { public nint Seconds, Nano; }

    static double ThreadMs() { _ = clock_gettime(3, out var time); return time.Seconds * 1e3 + time.Nano / 1e6; }

    static double swapStart, swaps, systems, systemsStart;

    static (double Thread, double Wall) Cost(Action frame)
    {
        swaps = 0; systems = 0;
        var (start, wall) = (ThreadMs(), Stopwatch.GetTimestamp());
        frame();
        return (ThreadMs() - start - swaps, Stopwatch.GetElapsedTime(wall).TotalMilliseconds);
    }

    static void Watch(OfflineGame game, string what, Action act, int frames)
    {
        var costs = new List<(double Thread, double Wall, long Bytes)>();
        var cost = Cost(act);
        for (var i = 0; i < frames; i++)
        {
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            var c = Cost(game.Frame);
            costs.Add((c.Thread, c.Wall, GC.GetAllocatedBytesForCurrentThread() - bytes));
        }
        var b = costs.Select(c => c.Bytes).Order().ToArray();
        Console.WriteLine($"{what}: call {cost.Thread:0.0} ({cost.Wall:0.0}) ms; worst frame {costs.Max(c => c.Thread):0.0} ms thread, {costs.Max(c => c.Wall):0.0} wall; median {costs.Select(c => c.Thread).Order().ElementAt(frames / 2):0.00}; least bytes {b[0]} median {b[frames / 2]}; worst frames {string.Join(" ", costs.Select((c, i) => (c, i)).OrderByDescending(p => p.c.Thread).Take(5).Select(p => $"{p.i}:{p.c.Thread:0}"))}");
    }

    public void Run(Report report)
    {
        Log.Written += (kind, text, trace) => { if (kind >= LogKind.Error) Console.WriteLine("!! " + text + "\n" + trace); };
        var withWindow = Environment.GetEnvironmentVariable("NOWINDOW") == null;
        using var window = withWindow ? new Window("benchmark", 1280, 720, visible: false) : null;
        if (window != null) Window.WaitForScreen(false); else Screen.Resize(1280, 720);
        var game = new OfflineGame();
        Frame.On(FrameStep.Captures, () => swapStart = ThreadMs());
        Frame.On(FrameStep.Cleaning, () => swaps += ThreadMs() - swapStart);
        Watch(game, "lobby", () => { }, 200);
        var lobby = Cpu(game, 100);
        var watch = Stopwatch.StartNew();
        Watch(game, "loading", game.BeginMatch, 60);
        Frame.On(FrameStep.Tweens, () => systemsStart = ThreadMs());
        Frame.On(FrameStep.Simulation, () => systems += ThreadMs() - systemsStart);
        game.GoTo(6, ERoundPhase.RP_BATTLE);
        Watch(game, "fight begins", () => { }, 120);
        Watch(game, "fight", () => { }, 120);
        Console.WriteLine($"systems {Enumerable.Range(0, 100).Select(_ => { systems = 0; game.Frame(); return systems; }).Order().ElementAt(50):0.000} ms");
        for (uint i = 1; i < 8; i++) Watch(game, $"board {i}", () => BattleLogicHelper.LockPlayer = BattleLogicHelper.GetPlayer(i), 20);
        for (uint i = 1; i < 8; i++) Watch(game, $"board again {i}", () => BattleLogicHelper.LockPlayer = BattleLogicHelper.GetPlayer(i), 20);
        BattleLogicHelper.LockPlayer = BattleLogicHelper.HostPlayer;
        game.GoTo(8, ERoundPhase.RP_BATTLE);
        game.Frames(60);
        var fight = Cpu(game, 100);
        var hud = Scenes.Find("TemplateRoot") ?? Scenes.Roots.SelectMany(r => r.Children).First(c => c.Name == "TemplateRoot");
        for (var i = 0; i < 3; i++)
        {
            if (i == 0) foreach (var c in hud.Children) if (c.ActiveInTree) Console.WriteLine($"  {c.Name} {c.GetAllBelow<Graphic>().Count()} graphics");
            hud.SetActive(false); game.Frames(5); var without = Cpu(game, 60);
            hud.SetActive(true); game.Frames(5); var with = Cpu(game, 60);
            Console.WriteLine($"hud {with:0.00} / {without:0.00} = {with / without:0.00}");
        }
        Console.WriteLine($"fight {fight:0.0} ms cpu, lobby {lobby:0.0} ms cpu");
        var from = game.Seconds; watch.Restart();
        game.LeaveMatch();
        game.Frames(100);
        for (var i = 0; i < 3; i++) Console.WriteLine($"lobby after {Cpu(game, 100):0.0} before {lobby:0.0}");
        foreach (var name in new[] { nameof(UIHallSelectMode), "UIHallSettlement", "UIHallLevelUp", "UICombatSettlementOne", "UIHallMall", "UIHallMallGeneral" })
        {
            for (var time = 0; time < 2; time++)
            {
                Watch(game, $"{name} {time}", () => WindowShow.Build(name), 100);
                Watch(game, $"{name} {time} later", () => { }, 100);
                UIMenuManager.CloseAll();
                game.Frames(5);
                UIHallMain.OpenUI();
                game.Frames(20);
            }
        }
    }

    static double Cpu(OfflineGame game, int frames)
    {
        var before = Environment.CpuUsage.TotalTime;
        game.Frames(frames);
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / frames;
    }
}
