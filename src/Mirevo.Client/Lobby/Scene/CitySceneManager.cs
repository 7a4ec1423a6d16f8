namespace Mirevo.Client.Lobby;

/// <summary>The scene behind the lobby's screens.</summary>
[AutoCreateSingleton]
public class CitySceneManager : Singleton<CitySceneManager>
{
    [Pending]
    public void SwitchScene(string hallName, eFsmStateChange _stateChange) { }
}
