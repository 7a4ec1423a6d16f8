namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    /// <summary>Whether an item is the player's whose board is shown.</summary>
    public static bool CheckEquipBelongToLockPlayer(EquipSource equip) => new UIChessData(equip.ChessEntity) is { IsNotNull: true } wearer
        ? wearer.playerIndex == BattleLogicHelper.LockPlayer?.ID : BattleLogicHelper.LockPlayerIsHostPlayer;
}
