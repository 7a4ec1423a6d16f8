namespace Mirevo.Client.Social;

/// <summary>A tournament with the player's progress.</summary>
[Pending]
public class TournamentPackInfo
{
    public uint TournamentId;
    public string TournamentName = "";
}
