namespace Mirevo.Client.Social;

/// <summary>Players hear each other.</summary>
[AutoCreateSingleton]
public class VoiceManager : Singleton<VoiceManager>
{
    [Pending]
    public bool NVoiceEnable { set => GameSettings.Instance.NVoiceOn = value; }

    /// <summary>The server lets teams talk.</summary>
    [Pending]
    public bool EnableRoom4TeamByServer => false;

    /// <summary>0 to 1.</summary>
    [Pending]
    public float NVoiceVolume { set => GameSettings.Instance.NVoiceVolume = Math.Clamp(value, 0, 1); }

    /// <param name="code">1 for a player who has come in.</param>
    [Pending]
    public void JoinRoomCompleteHandler(int code, string roomName, int memberID, string uidInfo) { }

    /// <param name="code">6 for a player who has gone.</param>
    [Pending]
    public void QuitRoomCompleteHandler(int code, string roomName, int memberID, string userID) { }
}
