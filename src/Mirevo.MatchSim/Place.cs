namespace Mirevo.MatchSim;

/// <summary>Sums of places, counted from 1.</summary>
readonly record struct Place(int Count, int Sum, int Wins)
{
    public double Mean => Count == 0 ? 0 : (double)Sum / Count;

    /// <summary>Standard error of the mean: places of eight spread by 2.3.</summary>
    public double Error => 2.3 / Math.Sqrt(Math.Max(1, Count));

    public static Place operator +(Place a, Place b) => new(a.Count + b.Count, a.Sum + b.Sum, a.Wins + b.Wins);

    /// <summary>Share of all players who had it, their mean place, and how many of them won.</summary>
    public string Describe(int players) => $"{100.0 * Count / players,5:0.0} %  {Mean:0.00}  {100.0 * Wins / Math.Max(1, Count),4:0.0} %";
}
