namespace Mirevo.Client.Battle;

/// <summary>Pages of the picture book that explain how to play. Each is the class of the same name.</summary>
public static class OperationTab
{
    public const int
        OperationGame = 0,
        OperationChess = 1,
        OperationStore = 2,
        OperationBag = 3,
        OperationBuyChess = 4,
        OperationSendChessToBattle = 5,
        OperationAssembleChess = 6,
        OperationIdentities = 7,
        OperationGainCoins = 8,
        OperationRaisePopulation = 9,
        OperationLockStore = 10,
        OperationRefreshStore = 11,
        OperationEquipChess = 12,
        OperationAssembleEquip = 13,
        OperationBattleInfo = 14,
        OperationShareChess = 15;
}
