namespace Mirevo.Client.Battle;

/// <summary>The client's side of one player of a match.</summary>
[Pending]
public class ChessPlayerBridge
{
    /// <summary>The player in the match's own module.</summary>
    public PlayerPresentation playerCPPCore { get; set; }
}
