namespace Mirevo.Client.Lobby;

/// <summary>The end of one season and the beginning of the next.</summary>
public class CloneRankSeason
{
    public CSRspRankSeasonEval? rankSeasonEval;
}
