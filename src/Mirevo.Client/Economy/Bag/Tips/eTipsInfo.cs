namespace Mirevo.Client.Economy;

/// <summary>What stands below the names of listed goods.</summary>
public enum eTipsInfo
{
    Type = 0,
    Count = 1,
}
