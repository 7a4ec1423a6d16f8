namespace Mirevo.Client.Battle;

/// <summary>Options of a battle that the server keeps for the player.</summary>
public enum BattleParamType
{
    AutoAssembleChess = 0,
    AutoSendChessToBattle = 1,
    OpenTrust = 2,
    BattleLoaded = 3,
}
