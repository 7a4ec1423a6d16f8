/*
 * Weighs a server in three steps that share this process. A hundred rooms of robots are opened and
 * left running while the processor time of the process is compared with the clock. They are
 * disposed before the other two figures are taken, so that those don't compete with them. Then
 * seven cast matches are played as one cup, and a single match is brought to its twentieth minute.
 * Begin makes the match both for the rooms and for the catching up.
 */
using System.Diagnostics;
using Mirevo.BattleCore;
using Mirevo.Client.Framework;
using Mirevo.LocalServer;
using Mirevo.LocalServer.Battles;
using Msg;

namespace Mirevo.Benchmarks.Server;

/// <summary>
/// What running matches cost the server while their players watch and think, and how soon those are played that nobody sees.
/// </summary>
sealed class ServerBenchmarks : IBenchmarkGroup
{
    const int Matches = 100, Seats = 8, MatchesOfCup = 7, Cups = 5;

    static readonly TimeSpan _beginning = TimeSpan.FromSeconds(5), _watched = TimeSpan.FromSeconds(10), _late = TimeSpan.FromMinutes(20);

    public string Name => "server";

    public void Run(Report report)
    {
        var options = new ServerOptions { DataFolder = Path.GetTempPath(), Log = Console.Error.WriteLine };
        var rooms = Enumerable.Range(1, Matches).Select(id => Open(id, options)).ToList();
        Thread.Sleep(_beginning);
        // Opening the rooms and their first five seconds stay out of the figure, because both
        // counters are read after them.
        var (start, used) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        Thread.Sleep(_watched);
        // The time that really passed is the divisor, as a sleep may last longer than asked. 2.5 s
        // of processor time in 10 s give .25, which still holds.
        report.Limit($"{Matches} matches at once, share of a processor core",
            (Environment.CpuUsage.TotalTime - used) / Stopwatch.GetElapsedTime(start), "", .25);
        rooms.ForEach(static room => room.Dispose());

        var data = new BattleData(options with { ConfigFolder = Path.Combine(Utility.StreamingAssetsPath, "Config") });
        report.Limit("a cup of 32 players is decided beside the lobby", 1000 * Measure.Seconds(() => DecideCup(data), Cups), "ms", 1000);
        report.Limit("whoever begins to watch after 20 minutes waits for the match", 1000 * Measure.Seconds(CatchUp, Cups), "ms", 500);
    }

    static void DecideCup(BattleData data)
    {
        // The seeds 1 to 7 come again in each call, so every timed cup starts from the same input.
        for (var seed = 1; seed <= MatchesOfCup; seed++)
            CastMatch.Play(data, PVPMODE.Mirevo, seed);
    }

    static void CatchUp()
    {
        // The match is made within the timed call: its beginning counts, and no call finds one
        // that has already been moved on.
        using var match = Begin(seed: 1);
        match.Update(_late);
    }

    static BattleRoom Open(int id, ServerOptions options)
    {
        var opening = new MatchOpening { Id = (ulong)id, Mode = PVPMODE.Mirevo };
        // Seats 0 to 7 get the camps 1 to 8, so everybody plays alone.
        for (var seat = 0u; seat < Seats; seat++)
            opening.Players.Add(new PvpPlayerData { Id = $"{seat}", Index = seat, Camp = seat + 1, IsRobot = true });
        // The id is the seed as well: the hundred matches differ in it, but a later run has the
        // same ones.
        return new BattleRoom(opening, Begin(id), journal: null, options, TimeSpan.Zero);
    }

    static MatchHost Begin(int seed) =>
        new(Battle.Matches.Content,
            new MatchSetup { Rules = Battle.Matches.Mode, Seed = seed, Seats = [.. Enumerable.Repeat(new Seat(), Seats)] });
}
