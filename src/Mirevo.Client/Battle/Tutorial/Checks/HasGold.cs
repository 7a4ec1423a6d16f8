namespace Mirevo.Client.Battle;

/// <summary>The player can pay for what is explained.</summary>
public class HasGold : StateCheck
{
    public int Least = 1;

    public override bool IsMet => BattleLogicHelper.HostPlayer is { } host && host.playerCPPCore.current_gold >= Least;
}
