using static Mirevo.Client.Social.TournamentTimes;

namespace Mirevo.Client.Social;

public class TournamentRoundPackInfo(TournamentRoundData data, ulong belongClass)
{
    public TournamentRoundData RoundData => data;

    public ulong BelongClass => belongClass;

    /// <summary>The player has played a game of it.</summary>
    public bool IsJoinBattle { get; set; }

    public string Name => Localization.GetText(data.TournamentRoundName);

    public long RoundBeginTime => SecondsOf(data.RoundStartTime);

    public long RoundEndTime => SecondsOf(data.RoundEndTime);

    /// <summary>Its games can be played now.</summary>
    public bool IsActivityRound
    {
        get
        {
            var now = Util.GetSvrUtcTime();
            return RoundBeginTime < now
                && data.ActivationTimeRanges.Any(range => SecondsOf(range.StartTime) < now && now < SecondsOf(range.EndTime));
        }
    }

    /// <summary>0 without games.</summary>
    public ulong GetLastGameId() => data.TournamentGamesIds.LastOrDefault();
}
