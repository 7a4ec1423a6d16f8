namespace Mirevo.Client.Economy;

/// <summary>How a paid pass is sold.</summary>
public enum BattlePassportType
{
    None = 0,

    /// <summary>All levels at once.</summary>
    Advance = 1,

    /// <summary>Some levels after the others.</summary>
    Advance_Segment = 2,
}
