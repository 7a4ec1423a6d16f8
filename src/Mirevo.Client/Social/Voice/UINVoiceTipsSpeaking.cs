namespace Mirevo.Client.Social;

/// <summary>Shows that a player speaks.</summary>
public class UINVoiceTipsSpeaking : Component
{
    public Node micSpeaking;

    protected string UserID { get; private set; } = "";

    public void BindPlayer(ChessPlayerBridge player) => Bind(player.Data.UserId);

    public void BindPlayer(PlayerInfo? player) => Bind(player?.UserId ?? "");

    protected virtual void Refresh() => micSpeaking.SetActive(VoiceManager.Instance.GetUserSpeakingState(UserID));

    protected override void HookUpdate() => Refresh();

    void Bind(string userId)
    {
        UserID = userId;
        Refresh();
    }
}
