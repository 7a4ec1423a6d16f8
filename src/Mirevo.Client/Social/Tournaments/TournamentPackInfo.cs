namespace Mirevo.Client.Social;

/// <summary>A tournament, and how the player stands in it.</summary>
[Pending]
public class TournamentPackInfo
{
    public uint TournamentId;
    public string TournamentName = "";
}
