/*
 * Asks VoiceManager on each update whether the bound player speaks, and shows or hides a node
 * accordingly. A null player is bound as an empty id.
 */
namespace Mirevo.Client.Social;

/// <summary>Shows that a player speaks.</summary>
public class UINVoiceTipsSpeaking : Component
{
    public Node micSpeaking;

    protected string UserID { get; private set; } = "";

    public void BindPlayer(PlayerInfo? player) => BindPlayer(player?.UserId ?? "");

    public void BindPlayer(string userId)
    {
        UserID = userId;
        Refresh();
    }

    protected virtual void Refresh() => micSpeaking.SetActive(VoiceManager.Instance.GetUserSpeakingState(UserID));

    protected override void HookUpdate() => Refresh();
}
