namespace Mirevo.Client.Social;

/// <summary>A match of a round, with its own time.</summary>
public class TournamentGamesPackInfo(TournamentGamesData data, ulong belongRound)
{
    public TournamentGamesData GamesData => data;

    public ulong BelongRound => belongRound;

    public long GameEndTime => Util.ReadUtc(data.GameEndTime);
}
