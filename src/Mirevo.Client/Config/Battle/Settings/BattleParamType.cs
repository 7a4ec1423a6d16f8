namespace Mirevo.Client.Config;

/// <summary>Battle options that the server saves for the player.</summary>
public enum BattleParamType
{
    AutoAssembleChess = 0,
    AutoSendChessToBattle = 1,
    OpenTrust = 2,
    BattleLoaded = 3,
}
