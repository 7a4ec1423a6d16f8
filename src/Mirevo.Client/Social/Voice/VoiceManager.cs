namespace Mirevo.Client.Social;

/// <summary>Voice chat.</summary>
[AutoCreateSingleton]
public class VoiceManager : Singleton<VoiceManager>
{
    public bool NVoiceEnable { set => GameSettings.Instance.NVoiceOn = value; }

    /// <summary>Whether the server allows voice chat in teams.</summary>
    [Pending]
    public bool EnableRoom4TeamByServer => false;

    /// <summary>0 to 1.</summary>
    public float NVoiceVolume { set => GameSettings.Instance.NVoiceVolume = Math.Clamp(value, 0, 1); }

    /// <param name="code">1 if a player has joined.</param>
    [Pending]
    public void JoinRoomCompleteHandler(int code, string roomName, int memberID, string uidInfo) { }

    /// <param name="code">6 if a player has left.</param>
    [Pending]
    public void QuitRoomCompleteHandler(int code, string roomName, int memberID, string userID) { }

    /// <summary>Joins the voice room of the player's team.</summary>
    /// <param name="reason">For the log.</param>
    [Pending]
    public void InitNVoice4Team(string reason) { }

    /// <summary>Joins the voice rooms of the match and of the own side.</summary>
    [Pending]
    public void InitNVoice4Battle(BattleCreateInfo info) { }

    /// <summary>Hides the buttons of the match's voice chat while something else needs their room.</summary>
    [Pending]
    public void EnableUINvoice(bool isShown) { }

    [Pending]
    public void QuitBattleRoom() { }

    [Pending]
    public void QuitTeamRoom() { }

    [Pending]
    public void RemoveMemberFromTeam(string userId) { }

    /// <summary>Whether the player doesn't want to hear somebody.</summary>
    [Pending]
    public bool GetNVoiceForbidState(string userId) => false;

    [Pending]
    public void SetGVocieForbidState(string userId, bool isMute) { }
}
