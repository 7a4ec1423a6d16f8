namespace Mirevo.Client.Battle;

/// <summary>The screen answers when the local player loses health and looks at the own board.</summary>
sealed class HealthLossEffect
{
    /// <summary>Of the table, when the loss is heavy.</summary>
    const float ShakeTime = .4f, ShakeWay = .15f, ShakeTurn = 90;

    const int ShakeSwings = 20;

    int _hp;

    /// <summary>Who has given up knows it already.</summary>
    public bool IsSilent { get; set; }

    static int MaxHp => BattleLogicHelper.ModeCfg.Common.Player.MaxHp;

    /// <summary>Whoever returns has lost some before.</summary>
    public void Begin() => _hp = BattleLogicHelper.HostPlayer?.playerCPPCore.current_hp is > 0 and var present ? present : MaxHp;

    public void OnHpChange(int hp)
    {
        if (IsSilent)
            return;
        var lost = _hp - hp;
        _hp = hp;
        if (lost <= 0 || !BattleLogicHelper.LockPlayerIsHostPlayer)
            return;
        var config = BattleConfig.Instance.ScreenEffectCfg;
        var isHuge = lost / (float)(MaxHp + lost) > FixedMath.FixToFloat(config.HugeDecCurHpRatio)
            || lost / (float)MaxHp > FixedMath.FixToFloat(config.HugeDecHpMaxHpRatio);
        var effect = isHuge ? config.HugeHitDecBloodEffect : config.HitDecBloodEffect;
        if (effect is null)
            return;
        if (effect.AudioRes.Length > 0)
            AudioManager.PlayEffect(effect.AudioRes);
        if (effect.Res.Length > 0)
            ScreenEffectManager.Instance.AddScreenEffect(effect.Res, EScreenCameraType.UI, effect.EffectTime);
        if (isHuge)
            ScreenEffectManager.Instance.DoShakeScreen(ShakeTime, ShakeWay, ShakeSwings, ShakeTurn);
    }
}
