namespace Mirevo.Client.Lobby;

public enum ModelFuncType
{
    Tournament = 0,
    Guild = 1,
    WorkShop = 2,
    Mode = 3,
    Reward = 4,
}
