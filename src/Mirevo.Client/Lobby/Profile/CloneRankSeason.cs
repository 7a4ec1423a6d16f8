namespace Mirevo.Client.Lobby;

/// <summary>The end of one season and the beginning of the next.</summary>
[Pending]
public class CloneRankSeason
{
    public CSRspRankSeasonEval? rankSeasonEval;
}
