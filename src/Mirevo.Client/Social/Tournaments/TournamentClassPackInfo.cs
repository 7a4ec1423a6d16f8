namespace Mirevo.Client.Social;

/// <summary>A division of a tournament. Players sign up for one of them.</summary>
public class TournamentClassPackInfo(TournamentClassData data)
{
    public TournamentClassData ClassData => data;

    public ulong Id => data.TournamentClassId;

    /// <summary>0 without rounds.</summary>
    public ulong GetLastRoundId() => data.TournamentRoundIds.LastOrDefault();
}
