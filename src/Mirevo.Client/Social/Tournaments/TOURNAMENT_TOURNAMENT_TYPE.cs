namespace Mirevo.Client.Social;

/// <summary>How often a tournament takes place.</summary>
public enum TOURNAMENT_TOURNAMENT_TYPE
{
    None = 0,
    Week = 1,
    Month = 2,
    Quarter = 3,
}
