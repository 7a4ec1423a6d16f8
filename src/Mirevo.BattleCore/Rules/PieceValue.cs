namespace Mirevo.BattleCore;

/// <summary>How much a piece is worth on a board.</summary>
static class PieceValue
{
    // Price to the power of 0.75, in hundredths, and growth by stars in percent.
    static readonly int[] _byPrice = [0, 100, 168, 228, 283, 334];
    static readonly int[] _byStar = [0, 100, 230, 600];

    public static int Of(CharacterRow row) => _byPrice[Math.Clamp(row.Quality + 1, 0, 5)] * _byStar[Math.Clamp(row.Star, 0, 3)] / 100;
}
