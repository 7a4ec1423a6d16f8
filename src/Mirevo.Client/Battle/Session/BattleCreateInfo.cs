namespace Mirevo.Client.Battle;

/// <summary>From what a battle is built.</summary>
[Pending]
public class BattleCreateInfo
{
    public static BattleCreateInfo Create(CSRspPvpLogin rsp) => new();

    public static BattleCreateInfo CreateWatch(CSRspObserveLogin rsp) => new();
}
