/*
 * Pages of the mode selection, which ModeClassConfig pairs with class numbers.
 */
namespace Mirevo.Client.Config;

public enum EModeClassType
{
    NewPlayer = 0,
    Classic = 1,
    TeamBattle = 2,
    Melee = 3,
    Max = 4,
}
