using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>Prints one match round by round.</summary>
static class Trace
{
    public static void Print(MatchContent content, ModeRules mode, int seed)
    {
        var game = Game.Play(content, mode, seed, afterRound: match =>
        {
            Console.WriteLine($"\nRound {match.State.Round}");
            foreach (var player in match.State.Players)
            {
                var record = match.RecordsOf(player.Index)[^1];
                if (player.IsDead && player.AliveRounds < match.State.Round) continue;
                var result = record.IsWinner ? "won" : record.IsDraw ? "drew" : "lost";
                var enemy = record.Opponent < 0 ? "creeps" : $"player {record.Opponent}{(player.IsMirrorEnemy ? " (copy)" : "")}";
                var pieces = player.Lineup.Select(piece => content.Characters[piece.Id]);
                Console.Write($"  {player.Index}: hp {player.Hp,3} level {player.Level} gold {player.Gold,2}  ");
                Console.Write($"{result,-4} against {enemy,-16} ");
                Console.WriteLine(string.Join(", ", pieces.Select(row => row.Name + new string('*', row.Star))));
            }
        });
        Console.WriteLine($"\nPlans:  {string.Join(", ", game.Plans)}");
        var places = game.Match.Result!.Players.OrderBy(player => player.Rank).Select(player => player.Index);
        Console.WriteLine($"\nPlaces: {string.Join(", ", places)}");
    }
}
