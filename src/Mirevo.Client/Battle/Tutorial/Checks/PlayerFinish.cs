namespace Mirevo.Client.Battle;

/// <summary>The player is out.</summary>
public class PlayerFinish : StateCheck
{
    public override bool IsMet => BattleLogicHelper.HostPlayer is { playerCPPCore.is_dead: true };
}
