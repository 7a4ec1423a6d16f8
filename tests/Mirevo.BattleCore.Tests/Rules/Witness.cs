namespace Mirevo.BattleCore.Tests;

/// <summary>Remembers what a viewer of the fight would know about each piece.</summary>
sealed class Witness : IFightSink
{
    public int ShotsInTheAir { get; private set; }

    public int EnemiesHelped { get; private set; }

    /// <summary>How often a piece had more health than it can have.</summary>
    public int Overfull { get; private set; }

    /// <summary>Steps that are over.</summary>
    public int Step { get; private set; }

    public List<(int Step, Seen Unit, Damage Damage)> Blows { get; } = [];

    /// <summary>What attackers gained by their blows.</summary>
    public List<int> Stolen { get; } = [];

    /// <summary>When skills took effect, attacks included.</summary>
    public List<(int Step, int Skill)> Skills { get; } = [];

    readonly List<Seen> _units = [];

    public Dictionary<(int Side, int Handle), Seen> Units { get; } = [];

    public void UnitAppears(int unit, in UnitOrigin origin, int x, int y)
    {
        _units.Add(new Seen { Player = origin.Player, X = x, Y = y });
        if (origin.Tag != 0)
            Units[(origin.Player, origin.Tag)] = _units[unit];
    }

    public void HealthChanges(int unit, int hp, int mana) => (_units[unit].Hp, _units[unit].Mana) = (hp, mana);

    public void Damaged(int unit, in Damage damage)
    {
        _units[unit].Hp = damage.HpLeft;
        Blows.Add((Step, _units[unit], damage));
    }

    public void UnitWalks(int unit, int x, int y) => (_units[unit].X, _units[unit].Y) = (x, y);

    public void UnitLeaps(int unit, int x, int y) => UnitWalks(unit, x, y);

    public void UnitRides(int unit, int x, int y) => UnitWalks(unit, x, y);

    public void UnitPushed(int unit, int speed, int x, int y) => UnitWalks(unit, x, y);

    public void UnitDies(int unit, int x, int y)
    {
        Assert.True(_units[unit].IsAlive);
        _units[unit].IsAlive = false;
    }

    public void CreepDies(int unit, int index, int x, int y) => UnitDies(unit, x, y);

    public void UnitWears(int unit, int itemId)
    {
    }

    public void AttributesChange(int unit, in UnitAttributes attributes) =>
        (_units[unit].HpMax, _units[unit].AtFirst) = (attributes.HpMax, _units[unit].AtFirst ?? attributes);

    public void TargetChosen(int unit, int target)
    {
    }

    public void SkillBegins(int unit, int target, int skillId)
    {
        if (Given.Content.Skills.TryGetValue(skillId, out var skill) && skill.Effects is { Length: > 0 } effects
            && effects.All(effect => effect.Kind is EffectKind.Heal or EffectKind.Shield) && _units[unit].Player != _units[target].Player)
            EnemiesHelped++;
    }

    public void SkillTakesEffect(int unit, int target, int skillId) => Skills.Add((Step, skillId));

    public void SkillCoolsDown(int unit, int skillId)
    {
    }

    public void SkillInterrupted(int unit, int skillId)
    {
    }

    public void ShotLaunched(int shot, int shotId, int source, int target, int x, int y) => ShotsInTheAir++;

    public void ShotMoves(int shot, int x, int y)
    {
    }

    public void ShotArrives(int shot) => ShotsInTheAir--;

    public void Dodged(int unit, int source)
    {
    }

    public void LifeStolen(int unit, int amount) => Stolen.Add(amount);

    public void ManaEarned(int unit, int amount, int mana)
    {
    }

    public void BuffApplied(int buff, int buffId, int owner, int source)
    {
    }

    public void BuffRenewed(int buff, int count)
    {
    }

    public void BuffRemoved(int buff)
    {
    }

    public void KillStreak(int unit, int streak)
    {
    }

    public void StepEnds()
    {
        Overfull += _units.Count(static unit => unit.Hp > unit.HpMax);
        Step++;
    }

    public sealed class Seen
    {
        public int Player { get; init; }

        public int Hp { get; set; }

        public int Mana { get; set; }

        public int HpMax { get; set; } = int.MaxValue;

        public UnitAttributes? AtFirst { get; set; }

        public int X { get; set; }

        public int Y { get; set; }

        public bool IsAlive { get; set; } = true;
    }
}
