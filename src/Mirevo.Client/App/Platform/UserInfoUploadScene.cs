namespace Mirevo.Client.App;

/// <summary>Why player information is sent to the host.</summary>
public enum UserInfoUploadScene
{
    Login = 1,
    Logout = 2,
    LevelUp = 3,
}
