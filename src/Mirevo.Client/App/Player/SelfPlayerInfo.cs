namespace Mirevo.Client.App;

/// <summary>The player of this client.</summary>
public static class SelfPlayerInfo
{
    /// <summary>Empty before the login.</summary>
    [Pending]
    public static PlayerInfo PlayerInfo { get; } = new();

    /// <summary>The server keeps players of desktops and telephones apart.</summary>
    [Pending]
    public static bool TagPCMobileInterflow { get; set; }
}
