namespace Mirevo.Client.App;

/// <summary>Progress towards a number of matches that all players reach together.</summary>
public class WeMatchInfo
{
    /// <summary>Matches of all players.</summary>
    public long GlobalServerRound;

    /// <summary>Matches of this player.</summary>
    public int PersonalRound;

    /// <summary>Percentage of players who have played fewer.</summary>
    public int OverPercent;
}
