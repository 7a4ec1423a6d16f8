namespace Mirevo.Client.Battle;

/// <summary>What is missing for the next level.</summary>
public class LevelUpExpNumber : NumberBase
{
    protected override int RawValue =>
        BattleLogicHelper.LockPlayer is { playerCPPCore: var player } ? player.max_exp - player.current_exp : 0;
}
