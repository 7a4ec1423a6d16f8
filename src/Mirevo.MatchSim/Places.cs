namespace Mirevo.MatchSim;

/// <summary>How the players ended who had something.</summary>
readonly record struct Places(int Count, int Sum, int Wins)
{
    /// <summary>Counted from 1.</summary>
    public double Mean => Count == 0 ? 0 : (double)Sum / Count;

    public double WinShare => Count == 0 ? 0 : 100.0 * Wins / Count;

    public static Places operator +(Places a, Places b) => new(a.Count + b.Count, a.Sum + b.Sum, a.Wins + b.Wins);

    public Places With(int rank) => new(Count + 1, Sum + rank + 1, Wins + (rank == 0 ? 1 : 0));
}
