namespace Mirevo.Client.Social;

static class TournamentTimes
{
    /// <summary>A moment of the tables; 0 without one.</summary>
    public static long SecondsOf(string? moment) => Util.ToUnixTime(Util.GetDataTimeByStringToTime(moment));
}
