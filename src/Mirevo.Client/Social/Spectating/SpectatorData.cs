namespace Mirevo.Client.Social;

/// <summary>A match that can be watched.</summary>
/// <param name="entrance">The list that it is in. The server hears it when somebody watches.</param>
public class SpectatorData(CSDTRecommendPvpInfo data, string entrance)
{
    public const string Wonderful = "Wonderful", Championships = "Championships", Follow = "Follow";

    /// <summary>Seconds after which a match is no longer offered.</summary>
    const int InvalidTime = 2100;

    /// <summary>Seconds after which the number of watchers is asked for again.</summary>
    const int CountTime = 10;

    public CSDTRecommendPvpInfo BaseData => data;

    public string Entrance => entrance;

    /// <summary>When the number of watchers came, in seconds of real time.</summary>
    public double LastUpdateTime { get; set; } = Time.Real;

    /// <summary>Seconds since the match began.</summary>
    public long PassTime => Math.Max(0, Util.GetSvrUtcTime() - data.StartTime);

    public bool IsValid => PassTime < InvalidTime;

    public bool IsNeedUpdate => Time.Real - LastUpdateTime >= CountTime;

    /// <summary>Whether its player lets the local one watch.</summary>
    public bool CheckCanSpectator => data.PlayerInfo is { } player && player.ObservePrivilege switch
    {
        OBSERVEPRIVILEGE.ObserveAll => true,
        OBSERVEPRIVILEGE.ObserveMutualFollow =>
            FriendsDataMgr.Instance.CheckFriendStatuByIdWithHalvexByType(player.Id, FRIENDTYPE.FollowEachOther),
        _ => false,
    };

    /// <summary>Null for a match outside of tournaments, like the round.</summary>
    public TournamentData? TournamentData =>
        data.Tournament is { } cup && CfgDataMgr.Instance.TryGetTournamentData(cup.TournamentID, out var row) ? row : null;

    public TournamentRoundData? TournamentRoundData =>
        data.Tournament is { } cup && CfgDataMgr.Instance.TryGetTournamentRoundData(cup.TNClassRound, out var round) ? round : null;

    public bool CheckIsChanged(SpectatorData? newData) =>
        newData?.BaseData.PvpId != data.PvpId || newData.BaseData.PlayerInfo?.Id != data.PlayerInfo?.Id;

    /// <summary>Most watched first, then the best players, then the latest.</summary>
    public static int Compare(SpectatorData one, SpectatorData other)
    {
        var (a, b) = (one.BaseData, other.BaseData);
        return b.ObserveCount.CompareTo(a.ObserveCount) is not 0 and var watchers ? watchers
            : (b.PlayerInfo?.Cup ?? 0).CompareTo(a.PlayerInfo?.Cup ?? 0) is not 0 and var cup ? cup
            : b.StartTime.CompareTo(a.StartTime) is not 0 and var start ? start
            : string.CompareOrdinal(a.PlayerInfo?.Id, b.PlayerInfo?.Id);
    }
}
