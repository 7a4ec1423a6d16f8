namespace Mirevo.Client.App;

/// <summary>Another program has started the game for a team; at the end the player goes back to it.</summary>
[AutoCreateSingleton]
public class CommonPlatformManager : Singleton<CommonPlatformManager>
{
    /// <param name="json">The launch data as an object of texts.</param>
    [Pending]
    public void SetPlatformData(string json) { }

    /// <summary>The address that leads back; empty without a launch.</summary>
    [Pending]
    public string GetPlatformScheme() => "";
}
