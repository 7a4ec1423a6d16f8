namespace Mirevo.Client.Config;

/// <summary>What the screen shows when the player is hurt. The shares of health make a huge hit.</summary>
public class BattleScreenEffectConfig
{
    [FixedNumber] public long HugeDecCurHpRatio = 500_000, HugeDecHpMaxHpRatio = 150_000;
    public PlayEffectConfig HitDecBloodEffect, HugeHitDecBloodEffect;
}
