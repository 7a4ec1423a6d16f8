/*
 * Times 20 whole matches and then 200 single fights, one after another, and prints the mean of
 * each in milliseconds. Both kinds run untimed first, so that JIT compilation and first-time
 * set-up stay out of the result.
 */
using System.Diagnostics;
using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Times whole matches and single fights on one core.</summary>
static class Speed
{
    public static void Measure(MatchContent content, ModeRules mode, int seed)
    {
        const int matches = 20;
        Game.Play(content, mode, seed);
        var clock = Stopwatch.StartNew();
        for (var i = 0; i < matches; i++) Game.Play(content, mode, seed + i, keepLogs: true);
        Console.WriteLine($"match of eight bots, logs kept   {clock.Elapsed.TotalMilliseconds / matches:0.0} ms");

        var random = new Random(seed);
        // ToArray builds the fights now; a lazy sequence would draw new sides inside the timed
        // loop and count that work.
        var fights = Enumerable.Range(0, 200).Select(_ => new FightSetup
        {
            Home = Side(0),
            Visitor = Side(1),
            Seed = (ulong)random.NextInt64(),
        }).ToArray();
        foreach (var fight in fights) Fight.Run(content, fight);
        // One log serves all fights, so creating it isn't timed.
        var log = new FightLog();
        clock.Restart();
        foreach (var fight in fights) Fight.Run(content, fight, log);
        Console.WriteLine($"fight of 8 against 8, logged     {clock.Elapsed.TotalMilliseconds / fights.Length:0.000} ms");

        FightSide Side(int player)
        {
            var pieces = new LineupPiece[8];
            for (var i = 0; i < pieces.Length; i++)
            {
                // Adds 0 or 1 to the hero's id, so the content needs a character at the next id as
                // well.
                var id = mode.Heroes[random.Next(mode.Heroes.Length)] + random.Next(2);
                // The second argument runs from 1 to 8 for player 0 and from 9 to 16 for player 1,
                // so no two pieces share it.
                pieces[i] = new LineupPiece(id, player * 8 + i + 1, i, content.Characters[id].PreferredRow, []);
            }
            return new FightSide(player, pieces, []);
        }
    }
}
