using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>
/// Tells a player how the computer would arrange the pieces or hand out the items. The player's client carries it out with ordinary
/// commands. The pieces and items that the request lists are not looked at: the match knows them better.
/// </summary>
static class Adviser
{
    const int Pieces = 1;
    const int Items = 2;

    /// <param name="player">Who asks: for the own board, or for that of a team mate who is away.</param>
    public static string Answer(MatchRules match, int player, string request)
    {
        var answer = new JsonObject { ["request_id"] = player, ["err_code"] = 0, ["err_msg"] = "" };
        try
        {
            var wish = JsonNode.Parse(request)!.AsObject();
            if ((int?)wish["request_id"] is { } other && (uint)other < match.State.Players.Length && match.MayActFor(player, other))
                answer["request_id"] = player = other;
            var bot = new Bot(match, player);
            switch ((int)wish["request_type"]!)
            {
                case Pieces: Arrange(match.State.Players[player], bot.Formation(Math.Max(0, (int)wish["pos_choice"]! - 1)), answer); break;
                case Items: answer["equip_list"] = Lists(bot.Outfit().Select(pair => new[] { pair.Item, pair.Piece })); break;
                default: throw new FormatException("Only pieces (1) and items (2) can be arranged.");
            }
        }
        catch (Exception fault) when (fault is JsonException or FormatException or InvalidOperationException or NullReferenceException)
        {
            answer["err_code"] = 1;
            answer["err_msg"] = fault.Message;
        }
        return answer.ToJsonString();
    }

    // Whoever does not fight goes to the bench; the place in the list is the slot.
    static void Arrange(PlayerState player, IReadOnlyList<(int Handle, int X, int Y)> formation, JsonObject answer)
    {
        var fighting = formation.Select(place => place.Handle).ToHashSet();
        var rest = player.Bench.Concat(player.Board).OfType<Piece>().Where(piece => !piece.IsShadow && !fighting.Contains(piece.Handle));
        answer["play_chess_list"] = Lists(formation.Select(place => new[] { place.Handle, place.X, place.Y }));
        answer["hand_chess_list"] = Lists(rest.Take(PlayerState.BenchSlots).Select((piece, slot) => new[] { piece.Handle, slot }));
    }

    static JsonArray Lists(IEnumerable<int[]> lists) =>
        new([.. lists.Select(list => (JsonNode)new JsonArray([.. list.Select(number => (JsonNode)number)]))]);
}
