namespace Mirevo.Client.Social;

public static class GuildUtility
{
    /// <summary>Opens the player's guild, or the guild search if the player has none.</summary>
    [Pending]
    public static void OpenGuild() => PendingWindow.Tell();

    /// <summary>Opens the page of any guild.</summary>
    [Pending]
    public static void OpenGuildDetailInfo(string id) => PendingWindow.Tell();

    /// <summary>The local player may invite into the guild, and this player hasn't been invited yet.</summary>
    [Pending]
    public static bool CheckPlayerCanInvite(PlayerInfo player) => false;

    [Pending]
    public static void SetGuildLogo(Image image, int logoId) { }
}
