namespace Mirevo.Client.Social;

/// <summary>Players hear each other.</summary>
[AutoCreateSingleton]
public class VoiceManager : Singleton<VoiceManager>
{
    /// <param name="code">1 for a player who has come in.</param>
    [Pending]
    public void JoinRoomCompleteHandler(int code, string roomName, int memberID, string uidInfo) { }

    /// <param name="code">6 for a player who has gone.</param>
    [Pending]
    public void QuitRoomCompleteHandler(int code, string roomName, int memberID, string userID) { }
}
