/*
 * Parts of the game that ModelFuncConfig opens or closes by row.
 */
namespace Mirevo.Client.Config;

public enum ModelFuncType
{
    Tournament = 0,
    Guild = 1,
    WorkShop = 2,
    Mode = 3,
    Reward = 4,
}
