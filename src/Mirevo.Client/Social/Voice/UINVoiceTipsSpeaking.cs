namespace Mirevo.Client.Social;

/// <summary>Shows that a player of the match speaks.</summary>
public class UINVoiceTipsSpeaking : Component
{
    [Pending]
    public void BindPlayer(ChessPlayerBridge player) { }
}
