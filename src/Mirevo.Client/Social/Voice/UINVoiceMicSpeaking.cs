/*
 * Adds two microphone icons to the speaking sign. Refresh, called by the base class, shows at most
 * one of the three nodes, and MicToggle flips the mute that it reads.
 */
namespace Mirevo.Client.Social;

/// <summary>Also shows whether another player can be heard, and switches it with a click.</summary>
public class UINVoiceMicSpeaking : UINVoiceTipsSpeaking
{
    public Node micOn, micOff;

    public void MicToggle() => VoiceManager.Instance.SetGVocieForbidState(UserID, !VoiceManager.Instance.GetNVoiceForbidState(UserID));

    protected override void Refresh()
    {
        var voice = VoiceManager.Instance;
        // An empty id, the player's own or a disabled voice chat gets neither microphone icon.
        var isOther = UserID != "" && !SelfPlayerInfo.IsSelf(UserID) && !voice.DisableNVocieAPI;
        var isMuted = isOther && voice.GetNVoiceForbidState(UserID);
        var isSpeaking = !isMuted && voice.GetUserSpeakingState(UserID);
        micSpeaking.SetActive(isSpeaking);
        micOn.SetActive(isOther && !isMuted && !isSpeaking);
        micOff.SetActive(isMuted);
    }
}
