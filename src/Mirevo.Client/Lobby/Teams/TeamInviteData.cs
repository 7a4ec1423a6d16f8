namespace Mirevo.Client.Lobby;

/// <summary>Somebody wants to play with the player, or to show them a match.</summary>
public class TeamInviteData
{
    public INVITETYPE type = INVITETYPE.InviteTeam;
    public string InviteUserId = "";

    /// <summary>Seconds since program start.</summary>
    public double InviteTime;

    public PVPMODE Mode;
    public uint TeamId;

    /// <summary>The inviter is banned from playing at the moment.</summary>
    public bool Punished;

    /// <summary>The team's map; null for none.</summary>
    public WorkshopSetting? Workshop;

    /// <summary>The match to watch.</summary>
    public ulong pvpId;
    public ulong TournamentRoundId;
}
