namespace Mirevo.Client.App;

/// <summary>When the host is told about the player.</summary>
public enum UserInfoUploadScene
{
    Login = 1,
    Logout = 2,
    LevelUp = 3,
}
