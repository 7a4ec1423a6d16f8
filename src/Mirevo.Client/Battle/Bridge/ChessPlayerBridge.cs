namespace Mirevo.Client.Battle;

/// <summary>A player of the match, as the client sees them.</summary>
[Pending]
public class ChessPlayerBridge
{
    /// <summary>The player in the native module.</summary>
    public PlayerPresentation playerCPPCore { get; set; }
}
