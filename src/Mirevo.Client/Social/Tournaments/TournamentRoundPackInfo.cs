namespace Mirevo.Client.Social;

public class TournamentRoundPackInfo(TournamentRoundData data, ulong belongClass)
{
    public TournamentRoundData RoundData => data;

    public ulong Id => data.TournamentRoundId;

    public ulong BelongClass => belongClass;

    /// <summary>The player has played a game of it.</summary>
    public bool IsJoinBattle { get; set; }

    public string Name => Localization.GetText(data.TournamentRoundName);

    public long RoundBeginTime => Util.ReadUtc(data.RoundStartTime);

    public long RoundEndTime => Util.ReadUtc(data.RoundEndTime);

    /// <summary>Its games can be played now.</summary>
    public bool IsActivityRound
    {
        get
        {
            var now = Util.GetSvrUtcTime();
            if (RoundBeginTime >= now)
                return false;
            var ranges = data.ActivationTimeRanges;
            for (var i = 0; i < ranges.Count; i++) // see TournamentPackInfo.IsCancel
                if (Util.ReadUtc(ranges[i].StartTime) < now && now < Util.ReadUtc(ranges[i].EndTime))
                    return true;
            return false;
        }
    }

    /// <param name="num">From 1.</param>
    /// <returns>0 if there are fewer games.</returns>
    public ulong GetGameIdByNum(int num) => data.TournamentGamesIds.ElementAtOrDefault(num - 1);

    /// <summary>From 1; 0 for a game of another round.</summary>
    public int GetNumByGameId(ulong id) => data.TournamentGamesIds.IndexOf(id) + 1;

    /// <summary>0 without games.</summary>
    public ulong GetLastGameId() => data.TournamentGamesIds.LastOrDefault();
}
