namespace Mirevo.Client.Lobby;

/// <summary>Names to choose from for players who don't have an idea.</summary>
public static class RandomRoleName
{
    [Pending]
    public static void InitRandomName() { }

    [Pending]
    public static void ClearRandomName() { }
}
