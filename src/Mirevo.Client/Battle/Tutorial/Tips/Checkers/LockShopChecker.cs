namespace Mirevo.Client.Battle;

/// <summary>The shop keeps its cards.</summary>
public class LockShopChecker : IChecker
{
    public bool Check() => BattleLogicHelper.HostPlayer is { playerCPPCore.current_shop_lock: true };
}
