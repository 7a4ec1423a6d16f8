namespace Mirevo.Client.Battle;

/// <summary>Everything needed to create a battle.</summary>
[Pending]
public class BattleCreateInfo
{
    public static BattleCreateInfo Create(CSRspPvpLogin rsp) => new();

    public static BattleCreateInfo CreateWatch(CSRspObserveLogin rsp) => new();
}
