/*
 * Team colours; GlobalConfig.GetTeamCampColor casts camp numbers directly, so these values must
 * match them.
 */
namespace Mirevo.Client.Config;

public enum ETeamCampColor
{
    Yellow = 1,
    Blue = 2,
    Pink = 3,
    Green = 4,
    Red = 5,
    Purple = 6,
    Orange = 7,
    LightGreen = 8,
}
