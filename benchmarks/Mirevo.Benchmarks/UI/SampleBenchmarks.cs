using Mirevo.Client.Config;
using Mirevo.Client.Economy;
using Mirevo.Client.Framework;
using Mirevo.Client.Lobby;
using Mirevo.Desktop;
using Mirevo.Engine;
using Mirevo.Protocol;
using Msg;

namespace Mirevo.Benchmarks.UI;

/// <summary>
/// Every window of the game as its sample shows it: opened, left alone, and opened again. Names those that cost too much. Needs a display.
/// </summary>
sealed class SampleBenchmarks : IBenchmarkGroup
{
    /// <summary>Seconds from frame to frame, so that few of them are enough until everything has come in and counted up.</summary>
    const double Step = .1;

    const int Settling = 100, Quiet = 15;

    /// <summary>Milliseconds of the thread from the click to the picture: nobody feels the first, and the second are two frames.</summary>
    const double MostAtFirst = 100, MostAgain = 2000.0 / 60;

    double _now;

    public string Name => "samples";

    public void Run(Report report)
    {
        using var studio = new Studio(Options.Read([]));
        using var window = new Window("benchmark", 334, 188, visible: false); // pixels are not what this is about
        (Time.Clock, Time.TargetRate) = (() => _now, 0);
        var found = new List<(string What, double Figure, string Unit)>();
        var (count, failed, restless, late, slow) = (0, 0, 0, 0, 0);
        var names = WindowShow.Names.Order(StringComparer.OrdinalIgnoreCase).ToArray();
        ConfigManagerProcessor.LoadAllConfig(); // as after the login
        PlayerData.CreateManagers();
        ActivityManager.Instance.RspLogin(new CSRspBody { Login = new CSRspLogin() });
        MsgField.RequestOf(typeof(CSReqLogin)); // looks all requests up
        ResultSamples.ComeFromMatch(PVPMODE.MirevoRank, 0); // it is told at the end of the match, before its window opens
        SceneShow.Build(Sources.Scene("Scene_3_0_Hall")!); // the lobby has been there before any of them
        OpenAndClose("UIHallMain");
        foreach (var name in names)
        {
            try
            {
                count++;
                var first = Open(name);
                for (var frame = 0; frame < Settling; frame++)
                    Next();
                var bytes = FrameCost.Allocated(Next, Quiet);
                Backstage.Clear();
                var again = Math.Min(OpenAndClose(name), OpenAndClose(name));
                if (IsBeyond(bytes, 0, "allocated by a quiet frame", "bytes"))
                    restless++;
                if (IsBeyond(first, MostAtFirst, "opened for the first time", "ms"))
                    late++;
                if (IsBeyond(again, MostAgain, "opened again", "ms"))
                    slow++;
            }
            catch (Exception fault)
            {
                failed++;
                Console.WriteLine($"  {name} can't be shown: {fault}");
                Backstage.Clear();
            }

            bool IsBeyond(double figure, double limit, string what, string unit)
            {
                if (figure > limit)
                    found.Add(($"{name}, {what}", figure, unit));
                return figure > limit;
            }
        }
        foreach (var (what, figure, unit) in found)
            report.Note(what, figure, unit);
        report.Note("windows, panels and rows", count, "");
        report.Limit("that can't be shown", failed, "", 0);
        report.Limit("that allocate memory in a quiet frame", restless, "", 0);
        report.Limit($"that take more than {MostAtFirst:0} ms to open for the first time", late, "", 0);
        report.Limit($"that take more than {MostAgain:0} ms to open again", slow, "", 0);
    }

    double Next()
    {
        _now += Step;
        return FrameCost.Run();
    }

    /// <returns>Milliseconds until its first picture.</returns>
    double Open(string name)
    {
        var start = ThreadClock.Milliseconds;
        WindowShow.Build(name);
        return ThreadClock.Milliseconds - start + Next();
    }

    double OpenAndClose(string name)
    {
        var milliseconds = Open(name);
        Backstage.Clear();
        return milliseconds;
    }
}
