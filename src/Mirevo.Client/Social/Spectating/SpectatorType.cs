/*
 * Tells SpectatorMgr.ResetModeDan which mode filter to restore: AllFollowedModes for follow,
 * otherwise -1.
 */
namespace Mirevo.Client.Social;

public enum SpectatorType
{
    wonderful,
    follow,
}
