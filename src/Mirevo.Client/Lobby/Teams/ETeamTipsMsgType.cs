namespace Mirevo.Client.Lobby;

/// <summary>What the chat of a team says about a member.</summary>
public enum ETeamTipsMsgType
{
    Join = 0,
    Leave = 1,
    Kick = 2,
    Cancel = 3,
}
