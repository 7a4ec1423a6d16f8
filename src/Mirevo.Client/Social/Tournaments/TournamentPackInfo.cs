namespace Mirevo.Client.Social;

/// <summary>A tournament with the player's progress.</summary>
[Pending]
public class TournamentPackInfo
{
    public uint TournamentId;
    public string TournamentName = "";

    /// <summary>Whether the players of a match are fixed from the start.</summary>
    public BATTLEGROUPTYPE BattleGroupDistribution;

    /// <summary>Its last round is over.</summary>
    public bool IsFinishLastRound;
}
