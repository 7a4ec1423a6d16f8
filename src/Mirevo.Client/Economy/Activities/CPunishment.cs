namespace Mirevo.Client.Economy;

/// <summary>What offences have cost players.</summary>
public static class CPunishment
{
    /// <summary>Whether the player is kept from it, which is told.</summary>
    /// <param name="tipKey">Text with a place for the time left and one for the kind.</param>
    [Pending]
    public static bool IsPunishmentByTypeByMode(PUNISHMENTTYPE type, string tipKey, PVPMODE mode) => false;

    /// <summary>The same for anybody in the team.</summary>
    [Pending]
    public static bool IsPunishmentByMemberIds(string tipKey) => false;
}
