namespace Mirevo.Client.Battle;

public static partial class BattleCharacterBridge
{
    static void OnHealth(Entity entity, int hp, int mp)
    {
        ref var health = ref Entities.Write<HPData>(entity);
        Set(ref health.hp, hp, ref health.version);
        ref var mana = ref Entities.Write<MagicData>(entity);
        Set(ref mana.magic, mp, ref mana.version);
    }

    static void OnAttributes(Entity entity, float attackCD, int atkMin, int atkMax, int range, int hpMax, int hpRecover,
        int magicMax, int magicRecover, int armour, float resistance, int dodge, float hurtEarnMagic, float damageEarnMagic)
    {
        ref var cd = ref Entities.Write<AttackCD>(entity);
        Set(ref cd.atc_cd, attackCD, ref cd.version);
        ref var attack = ref Entities.Write<AttackMinMaxData>(entity);
        Set(ref attack.atk_min, atkMin, ref attack.version);
        Set(ref attack.atk_max, atkMax, ref attack.version);
        ref var reach = ref Entities.Write<AttackRangeData>(entity);
        Set(ref reach.atk_range, range, ref reach.version);
        ref var health = ref Entities.Write<HPMaxData>(entity);
        Set(ref health.hp_max, hpMax, ref health.version);
        ref var healing = ref Entities.Write<HPRecoverData>(entity);
        Set(ref healing.hp_recover, hpRecover, ref healing.version);
        ref var mana = ref Entities.Write<MagicMaxData>(entity);
        Set(ref mana.magic_max, magicMax, ref mana.version);
        ref var recovery = ref Entities.Write<MagicRecoverData>(entity);
        Set(ref recovery.magic_recover, magicRecover, ref recovery.version);
        ref var defence = ref Entities.Write<DefenceData>(entity);
        Set(ref defence.physic_defence, armour, ref defence.version);
        Set(ref defence.magic_defence, resistance, ref defence.version);
        ref var evasion = ref Entities.Write<DodgeData>(entity);
        Set(ref evasion.dodge, dodge, ref evasion.version);
        ref var hurt = ref Entities.Write<HurtEarnMagicData>(entity);
        Set(ref hurt.hurt_earn_magic, hurtEarnMagic, ref hurt.version);
        ref var damage = ref Entities.Write<DamageEarnMagicData>(entity);
        Set(ref damage.damage_earn_magic, damageEarnMagic, ref damage.version);
    }

    /// <summary>Raises the version only for another value.</summary>
    static void Set<T>(ref T field, T value, ref byte version) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        version++;
    }
}
