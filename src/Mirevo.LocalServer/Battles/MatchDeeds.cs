using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>What a player did in a match, as far as tasks ask for it.</summary>
/// <param name="Gold">Earned. What sold pieces bring was the player's before.</param>
/// <param name="HasLeft">Before being out, and so for nothing.</param>
readonly record struct MatchDeeds(uint Gold, uint Bought, uint StarUps, uint Crafted, bool HasLeft)
{
    public static MatchDeeds Of(PlayerState player) => new(
        (uint)player.GoldHistory.Where(change => change.Reason is not (GoldReason.SellPiece or GoldReason.Cheat))
            .Sum(change => Math.Max(0, change.Amount)),
        (uint)player.GoldHistory.Count(change => change.Reason == GoldReason.BuyPiece),
        (uint)player.Upgrades.Count, (uint)player.Crafted.Count, player.HasLeft);
}
