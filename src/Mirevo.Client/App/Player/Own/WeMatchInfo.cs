namespace Mirevo.Client.App;

/// <summary>Matches towards a goal that all players share.</summary>
public class WeMatchInfo
{
    /// <summary>Of all players.</summary>
    public long GlobalServerRound;

    /// <summary>Of this one.</summary>
    public int PersonalRound;

    /// <summary>Players who have played less.</summary>
    public int OverPercent;
}
