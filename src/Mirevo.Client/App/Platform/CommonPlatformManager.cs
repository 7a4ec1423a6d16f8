using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Another program has started the game for a team; at the end the player goes back to it.</summary>
[AutoCreateSingleton]
public class CommonPlatformManager : Singleton<CommonPlatformManager>
{
    /// <summary>Base address of the platform's services, with '/' at its end. Like the next two, empty until the version check.</summary>
    public static string PlatUrl { get; set; } = "";

    /// <summary>The game's id there.</summary>
    public static string AppId { get; set; } = "";

    /// <summary>Signs requests. Kept in memory only.</summary>
    public static string PlatAppSecret { get; set; } = "";

    /// <param name="json">The launch data as an object of texts.</param>
    [Pending]
    public void SetPlatformData(string json) { }

    /// <summary>The address that leads back; empty without a launch.</summary>
    [Pending]
    public string GetPlatformScheme() => "";

    /// <summary>The launch asked for a room, and the player has no team.</summary>
    [Pending]
    public bool IsReachJoinCond => false;

    /// <summary>The launch says which room.</summary>
    [Pending]
    public bool IsCommonPlatformRoomVaild => false;

    [Pending]
    public void EnterPlatformRoom() { }

    /// <summary>Offers to go back to where the player came from.</summary>
    [Pending]
    public IEnumerator GoBackPlatformPopup()
    {
        yield break;
    }
}
