namespace Mirevo.Client.Battle;

/// <summary>Sparks where somebody is struck. Shots and skills have effects of their own.</summary>
static class BlowEffects
{
    /// <summary>In hundredths of a cell: whoever reaches further shoots.</summary>
    const int ArmLength = 200;

    /// <summary>Seconds. More than one blow in a moment cannot be told apart.</summary>
    const float Pause = .15f, KeepTime = .7f;

    struct LastBlow : IEntityData
    {
        public double time;
    }

    public static void Show(Entity victim, Entity dealer, EntityManager entities)
    {
        if (BattleCommandSystem.IsCatchingUp || !entities.Has<VisibleState>(victim)
            || !entities.TryGet<AttackRangeData>(dealer, out var reach) || reach.atk_range > ArmLength
            || entities.TryGet<LastBlow>(victim, out var last) && Time.Now - last.time < Pause || !TryFind(dealer, entities, out var row))
            return;
        entities.Add(victim, new LastBlow { time = Time.Now });
        BattleAreaTinyEffectSystem.PushTinyInfo(entities, victim, KeepTime, default, row.Data.AttachSocket,
            row.Files.ParticleTemplate, true, null, null);
    }

    /// <summary>Each class strikes in its way, or else with the magic of its race.</summary>
    static bool TryFind(Entity dealer, EntityManager entities, out EffectInfoRow row)
    {
        row = default;
        if (!BattleCharacterConfigManager.TryGetRowOf(dealer, entities, out var piece)
            || BattleEffectInfoConfigManager.instance is not { } effects)
            return false;
        return EffectInfoRow.TryGet(effects.FindIndexById(piece.proskill_id), out row)
            || EffectInfoRow.TryGet(effects.FindIndexById(piece.raceskill1_id), out row);
    }
}
