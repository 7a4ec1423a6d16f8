namespace Mirevo.Client.Battle;

/// <summary>No more than so many items are left in the warehouse.</summary>
public class SpareItems : StateCheck
{
    public int Most;

    public override bool IsMet => BattleLogicHelper.HostPlayer is { } host && host.GetBagItemsCound() <= Most;
}
