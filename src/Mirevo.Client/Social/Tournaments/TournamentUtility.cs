namespace Mirevo.Client.Social;

public static class TournamentUtility
{
    /// <param name="error">Key of the text that explains why not.</param>
    [Pending]
    public static bool EnrollIsBegin(TournamentPackInfo tournament, out string error)
    {
        error = "";
        return false;
    }
}
