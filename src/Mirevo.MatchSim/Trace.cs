/*
 * Plays one match from a seed and a plan and prints every round as it ends, then the plans and the
 * final order. The rounds are printed by the callback given to Game.Play, so the closing lines
 * follow once that call has returned.
 */
using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Prints one match round by round.</summary>
static class Trace
{
    public static void Print(MatchContent content, ModeRules mode, int seed, string plan)
    {
        var game = Game.Play(content, mode, seed, plan, afterRound: match =>
        {
            Console.WriteLine($"\nRound {match.State.Round}");
            foreach (var player in match.State.Players)
            {
                var record = match.RecordsOf(player.Index)[^1];
                // A player who fell is still shown in the round of the fall, when both numbers are
                // equal, and left out from the next one on.
                if (player.IsDead && player.AliveRounds < match.State.Round)
                    continue;
                var result = record.IsWinner ? "won" : record.IsDraw ? "drew" : "lost";
                // A negative opponent stands for creeps, as no player has such an index.
                var enemy = record.Opponent < 0 ? "creeps" : $"player {record.Opponent}{(player.IsMirrorEnemy ? " (copy)" : "")}";
                Console.Write($"  {player.Index}: hp {player.Hp,3} level {player.Level} gold {player.Gold,2}  ");
                Console.Write($"{result,-4} against {enemy,-16} ");
                Console.WriteLine(
                    $"{Names(player.Lineup.Select(piece => piece.Id))} | {Names(player.Bench.OfType<Piece>().Select(piece => piece.Id))}");
            }
        });
        Console.WriteLine($"\nPlans:  {string.Join(", ", game.Plans)}");
        // Lists player indices from the winner down, so a leading 3 means that player 3 won.
        var places = game.Match.Result!.Players.OrderBy(player => player.Rank).Select(player => player.Index);
        Console.WriteLine($"Places: {string.Join(", ", places)}");

        // Each name gets one asterisk per star.
        string Names(IEnumerable<int> ids) =>
            string.Join(", ", ids.Select(id => content.Characters[id]).Select(row => row.Name + new string('*', row.Star)));
    }
}
