namespace Mirevo.Client.Lobby;

/// <summary>The result of one player.</summary>
[Pending]
public class CampData
{
    public PVPMODE Mode;

    /// <summary>0 is the first place.</summary>
    public uint Rank;

    public bool HideHistory;
}
