using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Prints one match round by round.</summary>
static class Trace
{
    public static void Print(MatchContent content, ModeRules mode, int seed)
    {
        var match = Game.Play(content, mode, seed, match =>
        {
            Console.WriteLine($"\nRound {match.State.Round}");
            foreach (var player in match.State.Players)
            {
                var record = match.RecordsOf(player.Index)[^1];
                if (player.IsDead && player.AliveRounds < match.State.Round) continue;
                var result = record.IsWinner ? "won" : record.IsDraw ? "drew" : "lost";
                var enemy = record.Opponent < 0 ? "creeps" : $"player {record.Opponent}{(player.IsMirrorEnemy ? " (copy)" : "")}";
                var pieces = player.Lineup.Select(piece => $"{content.Characters[piece.Id].Name}{new string('*', content.Characters[piece.Id].Star)}");
                Console.WriteLine($"  {player.Index}: hp {player.Hp,3} level {player.Level} gold {player.Gold,2}  {result,-4} against {enemy,-16} {string.Join(", ", pieces)}");
            }
        });
        Console.WriteLine($"\nPlaces: {string.Join(", ", match.Result!.Players.OrderBy(player => player.Rank).Select(player => player.Index))}");
    }
}
