namespace Mirevo.Client.Social;

/// <summary>Where a player is listed. It decides what the player's menu offers.</summary>
public enum GroupType
{
    Follow = 0,
    Fans = 1,
    Blacklist = 2,
    ThirdParty = 3,

    /// <summary>Found by name.</summary>
    Filter = 4,
    Team = 5,
    Recommend = 6,
    Judge = 7,
    Observer = 8,
}
