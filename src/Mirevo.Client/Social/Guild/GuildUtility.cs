namespace Mirevo.Client.Social;

public static class GuildUtility
{
    /// <summary>The player's guild, or the search for one.</summary>
    [Pending]
    public static void OpenGuild() => PendingWindow.Tell();
}
