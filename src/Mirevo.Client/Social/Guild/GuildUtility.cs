namespace Mirevo.Client.Social;

public static class GuildUtility
{
    /// <summary>Opens the player's guild, or the guild search if the player has none.</summary>
    [Pending]
    public static void OpenGuild() => PendingWindow.Tell();
}
