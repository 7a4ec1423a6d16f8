namespace Mirevo.BattleCore;

/// <summary>What synergies do for their player between the fights. The line-up that fought last decides.</summary>
sealed class SynergyGifts(MatchRules match)
{
    const int MostGuard = 60;

    /// <summary>The line-up is frozen.</summary>
    public void Freeze(PlayerState player) => player.Guard = Math.Min(MostGuard, GiftsOf(player).Sum(gift => gift.Gift.Guard));

    /// <summary>Damage that is left for the player.</summary>
    public static LossDamage Spare(PlayerState player, LossDamage damage) =>
        damage with { Pieces = damage.Pieces - damage.Pieces * player.Guard / 100 };

    /// <summary>Members learn from a fight that was won.</summary>
    public void Train(PlayerState player)
    {
        foreach (var (synergy, gift) in GiftsOf(player))
            if (gift.Training > 0)
                foreach (var piece in player.Board)
                    if (piece is { IsShadow: false } && IsMember(piece.Id, synergy))
                        piece.Training += gift.Training;
    }

    /// <summary>A new member bites, if there is a place for it and the player could find it in the shop, too.</summary>
    public void Fish(PlayerState player)
    {
        foreach (var (synergy, gift) in GiftsOf(player).ToArray())
        {
            var slot = match.Pieces.FreeBenchSlot(player);
            if (gift.Catch == 0 || match.State.Round % gift.Catch != 0 || slot == Cell.None)
                continue;
            var random = new RandomStream(match.State.Seed, RandomUse.Fishing, match.State.Round, player.Index);
            var id = match.State.Pool.Draw(match.Mode.Odds[player.Level - 1], ref random, hero => IsMember(hero, synergy));
            if (id == 0)
                continue;
            var piece = new Piece(id, match.NextHandle());
            match.Pieces.Put(player, piece, slot);
            player.Fished.Add(piece.Handle);
        }
    }

    bool IsMember(int id, int synergy) =>
        RuleFunctions.KinshipOf(match.Content.Characters[id], match.State.Kinships).Has(synergy);

    IEnumerable<(int Synergy, Gift Gift)> GiftsOf(PlayerState player) => player.LineupBuffs.Select(buff =>
        (buff.SynergyId, match.Content.Buffs[match.Content.Synergies[buff.SynergyId].Tiers[buff.Tier - 1].BuffId].Gift));
}
