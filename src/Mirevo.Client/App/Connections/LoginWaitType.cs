namespace Mirevo.Client.App;

public enum LoginWaitType
{
    /// <summary>The server has put the login into its queue.</summary>
    PlayerWait = 0,
    None = 1,
}
