namespace Mirevo.BattleCore;

/// <summary>One unit in a fight. Hit points, damage and mana are in hundredths, shares in ten-thousandths, times in steps.</summary>
sealed class FightUnit(int number, int side, CharacterRow row, SkillRow attack, SkillRow? skill)
{
    const int Whole = 10000;
    const int ShortestAttack = 6;
    const int MoveSpeed = 781;

    // Values of the row after growth; differ from it in summoned units only.
    int _baseHp = row.Hp * 100;
    int _baseAttack = Whole;
    int _attackCooldown;

    public int Number { get; } = number;

    public int Side { get; } = side;

    public CharacterRow Row { get; } = row;

    public SkillRow Attack { get; } = attack;

    public SkillRow? Skill { get; } = skill;

    /// <summary>Sum of all items, synergies and buffs.</summary>
    public ModSet Mods { get; } = new();

    public ulong[] Reach { get; } = FightBoard.Reach(row.AttackRange);

    public UnitOrigin Origin { get; init; }

    /// <summary>Place in the line-up; −1 for summoned units.</summary>
    public int LineupIndex { get; init; } = -1;

    public FightUnit? Summoner { get; init; }

    /// <summary>Stars of the hero, or of the hero who summoned it.</summary>
    public int Star { get; init; } = row.Star;

    public int Cell { get; set; }

    public bool IsAlive { get; set; } = true;

    /// <summary>Step in which it fell.</summary>
    public int FellAt { get; set; }

    public int Hp { get; set; }

    public int Shield { get; set; }

    public int Mana { get; set; }

    /// <summary>With which it begins the fight.</summary>
    public int ManaAtStart => Math.Clamp(Row.ManaAtStart * 100 + Mods[Mod.ManaAtStart], 0, Row.ManaMax * 100);

    public bool HasFullMana => Skill is not null && Mana >= Row.ManaMax * 100;

    public FightUnit? Target { get; set; }

    /// <summary>Number of the present attack or cast. A daze raises it, and what was begun under the old number is void.</summary>
    public int Action { get; set; }

    public bool IsCasting { get; set; }

    public int BusyUntil { get; set; }

    public int DazedUntil { get; set; }

    /// <summary>Until then nobody aims at it.</summary>
    public int HiddenUntil { get; set; }

    public int NextAttack { get; set; }

    public int NextSkill { get; set; }

    // Derived from the row and the mods by Refresh

    public int HpMax { get; private set; }

    public int AttackFactor { get; private set; }

    public int AttackSteps { get; private set; }

    /// <summary>Share of physical damage that gets through.</summary>
    public int PhysicalShare { get; private set; }

    public int MagicShare { get; private set; }

    public int Dodge { get; private set; }

    public int Healing { get; private set; }

    public int ManaGain { get; private set; }

    /// <summary>Factor on skill effects.</summary>
    public int SkillPower { get; private set; }

    // What sinks heard last

    public int ShownHp { get; set; } = -1;

    public int ShownMana { get; set; } = -1;

    public UnitAttributes ShownAttributes { get; set; }

    // For the report

    public long Dealt { get; set; }

    public long Taken { get; set; }

    public long Healed { get; set; }

    public int Kills { get; set; }

    /// <summary>Skills that took effect.</summary>
    public int Casts { get; set; }

    /// <summary>A summoned unit is as strong as the stars and the skill power of its summoner make it.</summary>
    public void Grow(int starHundredths, int skillPower)
    {
        _baseHp = (int)((long)_baseHp * starHundredths / 100 * skillPower / Whole);
        _baseAttack = (int)((long)starHundredths * 100 * skillPower / Whole);
    }

    /// <summary>Works out everything that depends on the mods.</summary>
    public void Refresh(int manaFactor)
    {
        var before = HpMax;
        HpMax = (int)Math.Max(100, (long)(_baseHp + Mods[Mod.Hp]) * (Whole + Mods[Mod.HpPercent]) / Whole);
        Hp = before == 0 ? HpMax : Math.Clamp(Hp + Math.Max(0, HpMax - before), 1, HpMax);

        AttackFactor = Math.Max(0, Whole + Mods[Mod.AttackPercent]);
        var speed = Whole + Math.Clamp(Mods[Mod.AttackSpeed], -6000, 20000);
        _attackCooldown = (int)((long)Attack.Cooldown * Whole / speed);
        AttackSteps = Math.Max(ShortestAttack, MatchClock.StepsOf(_attackCooldown));

        PhysicalShare = Whole - RuleFunctions.ArmourShare(Row.Armour * 100 + Mods[Mod.Armour]);
        MagicShare = Whole - Math.Clamp(Row.MagicDefence * 100 + Mods[Mod.MagicDefence], -5000, 8000);
        var protection = Whole - Math.Min(Mods[Mod.Protection], 6000);
        PhysicalShare = PhysicalShare * protection / Whole;
        MagicShare = MagicShare * protection / Whole;

        Dodge = Math.Clamp(Row.Dodge + Mods[Mod.Dodge], 0, 7500);
        Healing = Math.Max(0, Whole + Mods[Mod.Healing]);
        ManaGain = Math.Max(0, Whole + Mods[Mod.ManaGain]) * manaFactor;
        SkillPower = Math.Max(0, Whole + Mods[Mod.SkillPower]);
    }

    /// <summary>Damage of one attack before criticals and defences.</summary>
    public int DrawAttack(ref RandomStream random)
    {
        var drawn = (Row.AttackMin + random.Next(Row.AttackMax - Row.AttackMin + 1)) * 100L;
        return (int)((drawn * _baseAttack / Whole + Mods[Mod.Attack]) * AttackFactor / Whole);
    }

    public bool Reaches(FightUnit other) => (Reach[Cell] >> other.Cell & 1) != 0;

    public UnitAttributes Attributes => new(
        AttackCooldown: Math.Max(MatchClock.MillisecondsOf(ShortestAttack), _attackCooldown), // as in the table, not in whole steps
        AttackMin: ShownAttack(Row.AttackMin),
        AttackMax: ShownAttack(Row.AttackMax),
        AttackRange: Row.AttackRange,
        MoveSpeed: MoveSpeed,
        SkillPower: SkillPower - Whole,
        HpMax: Fight.Shown(HpMax),
        HpRecover: Row.HpRecover + (int)((long)HpMax * Mods[Mod.Regeneration] / Whole / 100),
        ManaMax: Row.ManaMax,
        Armour: Row.Armour + Mods[Mod.Armour] / 100,
        MagicDefence: Row.MagicDefence * 100 + Mods[Mod.MagicDefence],
        Dodge: Dodge / 100,
        ManaGain: ManaGain);

    public FightUnitReport Report() => new(
        Side, LineupIndex, Row.Id, Origin.Tag, IsAlive, FellAt, Cell & 7, Cell >> 3,
        (int)(Dealt / 100), (int)(Taken / 100), (int)(Healed / 100), Kills, Casts);

    int ShownAttack(int value) => (int)((value * 100L * _baseAttack / Whole + Mods[Mod.Attack]) * AttackFactor / Whole / 100);
}
