/*
 * Measures the battle rules without the client: whole matches of computer players at two grades,
 * and single fights between random line-ups. Matches go through Matches.Play and are timed by the
 * thread's clock, fights go straight to Fight.Run. The random numbers start from a fixed seed, so
 * that each run of the program fights with the same line-ups.
 */
using Mirevo.BattleCore;

namespace Mirevo.Benchmarks.Battle;

/// <summary>What the rules take of one core.</summary>
sealed class BattleBenchmarks : IBenchmarkGroup
{
    const int Games = 4;
    const int Fights = 50;

    public string Name => "battle";

    public void Run(Report report)
    {
        report.Limit("a whole match of eight computer players", Match(BotGrade.Normal, runs: 30), "ms", 45);
        report.Limit("a whole match of eight strong ones", Match(BotGrade.Strong, runs: 2), "ms", 1600);

        var random = new Random(1);
        // The array makes all line-ups now; a lazy sequence would draw new ones inside the
        // measured action.
        var fights = Enumerable.Range(0, Fights).Select(_ => RandomFight(random)).ToArray();
        var log = new FightLog();
        var fight = Measure.Seconds(() =>
        {
            foreach (var setup in fights)
            {
                Fight.Run(Matches.Content, setup, log);
                log.Finish(default);
            }
        });
        // The measured seconds cover all fights: 0.05 s for 50 of them is 1 ms each.
        report.Limit("a fight of 8 against 8 with its log", fight / Fights * 1e3, "ms", 2);
    }

    /// <summary>
    /// Milliseconds of the thread. Only after a hundred matches has the compiler seen all rules often enough; until then it would be
    /// measured how far it has got.
    /// </summary>
    static double Match(BotGrade grade, int runs)
    {
        var best = double.MaxValue;
        for (var run = 0; run < runs; run++)
        {
            var start = ThreadClock.Milliseconds;
            // The same seeds in each run make the runs comparable, so the fastest is the one least
            // disturbed.
            for (var seed = 1; seed <= Games; seed++)
                Matches.Play(seed, static match => match.Result is not null, grade);
            best = Math.Min(best, (ThreadClock.Milliseconds - start) / Games);
        }
        return best;
    }

    static FightSetup RandomFight(Random random)
    {
        return new() { Home = Side(0), Visitor = Side(1), Seed = (ulong)random.NextInt64() };

        FightSide Side(int player)
        {
            var heroes = Matches.Mode.Heroes;
            var pieces = Enumerable.Range(0, 8).Select(column =>
            {
                // Both a listed id and the one after it must exist among the characters, because
                // the row is looked up by it.
                var id = heroes[random.Next(heroes.Length)] + random.Next(2);
                // The second number is unique across both sides: 1 to 8 for player 0, 9 to 16 for
                // player 1.
                return new LineupPiece(id, player * 8 + column + 1, column, Matches.Content.Characters[id].PreferredRow, []);
            });
            return new(player, [.. pieces], []);
        }
    }
}
