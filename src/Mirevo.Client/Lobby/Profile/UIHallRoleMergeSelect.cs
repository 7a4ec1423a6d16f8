namespace Mirevo.Client.Lobby;

/// <summary>Lets a player with several roles choose the one to keep.</summary>
public static class UIHallRoleMergeSelect
{
    [Pending]
    public static void ShowRoles(IReadOnlyList<MultiPlayer> roles) => PendingWindow.Tell();
}
