using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>What a player did in a match, as far as tasks and the picture book ask for it.</summary>
/// <param name="Gold">Earned. What sold pieces bring was the player's before.</param>
/// <param name="Combined">The piece that each star-up made, as in a result.</param>
/// <param name="HasLeft">Before being out, and so for nothing.</param>
readonly record struct MatchDeeds(uint Gold, uint Bought, uint[] Combined, uint Crafted, bool HasLeft)
{
    public static MatchDeeds Of(PlayerState player) => new(
        (uint)player.GoldHistory.Where(change => change.Reason is not (GoldReason.SellPiece or GoldReason.Cheat))
            .Sum(change => Math.Max(0, change.Amount)),
        (uint)player.GoldHistory.Count(change => change.Reason == GoldReason.BuyPiece),
        [.. player.Upgrades.Select(static made => MatchReport.ModelOf(made.Target.Id + 1))], (uint)player.Crafted.Count, player.HasLeft);
}
