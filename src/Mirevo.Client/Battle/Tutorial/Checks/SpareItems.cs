namespace Mirevo.Client.Battle;

/// <summary>So many items are left in the warehouse.</summary>
public class SpareItems : StateCheck
{
    public int Least, Most = int.MaxValue;

    public override bool IsMet =>
        BattleLogicHelper.HostPlayer is { } host && host.GetBagItemsCound() is var items && items >= Least && items <= Most;
}
