/*
 * Lists the states a team can be in, with fixed numeric values.
 */
namespace Mirevo.Client.Lobby;

public enum eTeamStatus
{
    Invalid = 0,
    Teaming = 1,
    Pvping = 2,
}
