using Msg;

namespace Mirevo.Protocol;

/// <summary>How much somebody may play at an age. Client and server count alike.</summary>
public static class PlayAge
{
    /// <summary>In years. Only uses the month, not the day of the birthday.</summary>
    public static int Of(DateTime birthday, DateTime now) => now.Year - birthday.Year - (now.Month < birthday.Month ? 1 : 0);

    /// <summary>Matches a day.</summary>
    public static uint MatchesAt(int age, IEnumerable<PlayLimit> limits) =>
        limits.Where(band => band.Age >= age).MinBy(band => band.Age)?.Count ?? uint.MaxValue;
}
