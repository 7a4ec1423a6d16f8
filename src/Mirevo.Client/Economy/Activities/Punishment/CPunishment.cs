namespace Mirevo.Client.Economy;

/// <summary>Penalties of players.</summary>
public static class CPunishment
{
    /// <summary>Checks for a penalty of this kind, and shows a message if there is one.</summary>
    /// <param name="tipKey">Key of a text with placeholders for the remaining time and the kind.</param>
    [Pending]
    public static bool IsPunishmentByTypeByMode(PUNISHMENTTYPE type, string tipKey, PVPMODE mode) => false;

    /// <summary>Checks all members of the team.</summary>
    [Pending]
    public static bool IsPunishmentByMemberIds(string tipKey) => false;
}
