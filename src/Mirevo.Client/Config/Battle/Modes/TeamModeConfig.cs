namespace Mirevo.Client.Config;

/// <summary>Rules for matches in pairs.</summary>
public class TeamModeConfig
{
    public bool CanSendChess, CanShareChess, CanSendEquip;
    public int TeamSurrrenderTime, TeamOfflineWaitingTime, TeamSurrenderMinRound, ShareAreaCount;
}
