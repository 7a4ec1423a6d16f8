namespace Mirevo.Client.Lobby;

/// <summary>How a match has changed the player's score, as a way through the tiers.</summary>
public sealed class RankChange
{
    const int SpeedStep = 20, BestSpeed = 5;

    readonly IReadOnlyList<CupData> _tiers;

    /// <param name="tiers">From lowest to highest.</param>
    /// <param name="change">What the match gave or took.</param>
    public RankChange(IReadOnlyList<CupData> tiers, uint score, int change)
    {
        _tiers = tiers;
        (New, Change) = (score, change);
        Old = (uint)Math.Max(0, score - (long)change);
        (OldTier, NewTier) = (TierOf(Old), TierOf(New));
        Speed = Math.Clamp(Math.Abs(change) / SpeedStep, 1, BestSpeed) / 10f;
    }

    public uint Old { get; }
    public uint New { get; }
    public int Change { get; }

    /// <summary>Position in the list.</summary>
    public int OldTier { get; }
    public int NewTier { get; }

    /// <summary>Tiers per second.</summary>
    public float Speed { get; }

    /// <summary>Nothing is left to reach, and nothing was lost.</summary>
    public bool StaysOnTop => OldTier == _tiers.Count - 1 && NewTier == OldTier;

    public CupData Tier(int index) => _tiers[Math.Clamp(index, 0, _tiers.Count - 1)];

    /// <summary>Score that a tier takes; 0 for the last one.</summary>
    public uint LengthOf(int tier) => tier + 1 < _tiers.Count ? _tiers[tier + 1].Score - _tiers[tier].Score : 0;

    /// <summary>How full the bar of a tier is, from 0 to 1.</summary>
    public float ShareOf(int tier, uint score) =>
        LengthOf(tier) is > 0 and var length ? Math.Clamp((score - (float)_tiers[tier].Score) / length, 0, 1) : 1;

    int TierOf(uint score)
    {
        for (var i = _tiers.Count - 1; i > 0; i--)
            if (_tiers[i].Score <= score)
                return i;
        return 0;
    }
}
