namespace Mirevo.Client.Social;

public static class TournamentUtility
{
    /// <summary>The last digit of an id tells the type.</summary>
    public static TOURNAMENT_TYPE ConvertTournamentIdToType(ulong id) => (id % 10) switch
    {
        3 => TOURNAMENT_TYPE.Week,
        4 => TOURNAMENT_TYPE.Month,
        5 => TOURNAMENT_TYPE.Quarter,
        _ => TOURNAMENT_TYPE.None,
    };

    /// <param name="error">Key of the text that explains why not.</param>
    [Pending]
    public static bool EnrollIsBegin(TournamentPackInfo tournament, out string error)
    {
        error = "";
        return false;
    }
}
