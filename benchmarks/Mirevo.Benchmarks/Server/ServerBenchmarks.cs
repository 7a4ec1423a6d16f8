using System.Diagnostics;
using Mirevo.BattleCore;
using Mirevo.Benchmarks.Battle;
using Mirevo.LocalServer;
using Mirevo.LocalServer.Battles;
using Msg;

namespace Mirevo.Benchmarks.Server;

/// <summary>What running matches cost the server while their players watch and think.</summary>
sealed class ServerBenchmarks : IBenchmarkGroup
{
    const int Matches = 100, Seats = 8;

    static readonly TimeSpan beginning = TimeSpan.FromSeconds(5), watched = TimeSpan.FromSeconds(10);

    public string Name => "server";

    public void Run(Report report)
    {
        var options = new ServerOptions { DataFolder = Path.GetTempPath(), Log = Console.Error.WriteLine };
        var rooms = Enumerable.Range(1, Matches).Select(id => Open(id, options)).ToList();
        Thread.Sleep(beginning);
        var (start, used) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        Thread.Sleep(watched);
        report.Limit($"{Matches} matches at once, share of a processor core", (Environment.CpuUsage.TotalTime - used) / Stopwatch.GetElapsedTime(start), "", .45);
        rooms.ForEach(static room => room.Dispose());
    }

    static BattleRoom Open(int id, ServerOptions options)
    {
        var opening = new MatchOpening { Id = (ulong)id, Mode = PVPMODE.Mirevo };
        for (var seat = 0u; seat < Seats; seat++)
            opening.Players.Add(new PvpPlayerData { Id = $"{seat}", Index = seat, Camp = seat + 1, IsRobot = true });
        var match = new MatchHost(Battle.Matches.Content, new MatchSetup { Rules = Battle.Matches.Mode, Seed = id, Seats = [.. Enumerable.Repeat(new Seat(), Seats)] });
        return new BattleRoom(opening, match, journal: null, options, TimeSpan.Zero);
    }
}
