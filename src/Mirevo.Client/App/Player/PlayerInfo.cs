namespace Mirevo.Client.App;

/// <summary>What is known of a player.</summary>
public class PlayerInfo
{
    [Pending]
    public string UserName { get; set; } = "";

    /// <summary>Code of the player's country.</summary>
    [Pending]
    public string Country { get; set; } = "";

    /// <summary>Of the account.</summary>
    [Pending]
    public int Level { get; set; }
}
