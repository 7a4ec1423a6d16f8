/*
 * Carries a blow from the swing to the wound. BeginAttack plans a Strike event; Strike lands at
 * once or launches a shot, and Arrive finishes what the shot brought. Land rolls dodge and
 * critical, and damage from attacks and skills alike goes through Hurt, which takes shield and
 * health, gives mana, calls Fall and steals life. Health, mana and damage are counted in
 * hundredths of a point, shares in parts of Whole. The sink only listens, so _shots is filled just
 * when there is one.
 */
namespace Mirevo.BattleCore;

public sealed partial class Fight
{
    /// <summary>
    /// In hundredths of a point: 10 mana for an attack that lands.
    /// </summary>
    const int ManaPerAttack = 1000;
    /// <summary>
    /// A wound earns this times the lost share of HpMax, so losing 37.5 % already meets the cap of
    /// 15 points below.
    /// </summary>
    const int ManaPerWound = 4000;
    const int MostManaPerWound = 1500;
    const int FirstKillStreak = 3;

    readonly List<FlyingShot> _shots = [];
    int _shotCount;

    /// <summary>
    /// Action is raised before it is stored in the event, so a later action or a daze makes the
    /// stored number stale and Handle drops the strike.
    /// </summary>
    void BeginAttack(FightUnit unit, FightUnit target)
    {
        var attack = unit.Attack;
        unit.NextAttack = _step + unit.AttackSteps;
        unit.BusyUntil = _step + Math.Min(unit.AttackSteps, MatchClock.StepsOf(attack.Lead + attack.Recovery));
        unit.Action++;
        _sink?.SkillBegins(unit.Number, target.Number, attack.Id);
        // The strike has to come before the next attack may begin, however long the attack's own
        // lead is.
        var lead = Math.Min(unit.AttackSteps - 1, MatchClock.StepsOf(attack.Lead));
        Plan(lead, new FightEvent(FightEventKind.Strike, unit, target, unit.Action));
    }

    /// <summary>
    /// A target that fell during the lead costs the unit its swing, mana included.
    /// </summary>
    void Strike(FightUnit unit, FightUnit target)
    {
        if (!target.IsAlive)
            return;
        _sink?.SkillTakesEffect(unit.Number, target.Number, unit.Attack.Id);
        if (unit.Attack.ShotId == 0)
            Land(unit, target);
        else
            Shoot(unit, target, unit.Attack.ShotId, null);
    }

    /// <summary>
    /// The draws come in a fixed order: dodge, critical, attack. Moving one changes the later draws
    /// of the fight. A dodged attack neither burns nor earns mana.
    /// </summary>
    void Land(FightUnit unit, FightUnit target)
    {
        if (_random.Hits(target.Dodge))
        {
            _sink?.Dodged(target.Number, unit.Number);
            return;
        }
        var isCritical = _random.Hits(unit.Mods[Mod.Critical]);
        var amount = unit.DrawAttack(ref _random) * (isCritical ? 2L : 1L);
        Hurt(unit, target, amount, DamageType.Physical, isSkill: false, isCritical);

        // A Burn of 3000 with a star value of 150 gives 4500, which is 45 points before magic
        // defence.
        var burn = (long)unit.Mods[Mod.Burn] * _content.StarAttack[unit.Star - 1] / 100;
        if (burn > 0 && target.IsAlive)
            Hurt(unit, target, burn, DamageType.Magic, isSkill: false);
        EarnMana(unit, ManaPerAttack);
    }

    void Shoot(FightUnit unit, FightUnit target, int shotId, SkillEffect? effect) =>
        Launch(shotId, unit.Cell, target, new FightEvent(FightEventKind.Arrival, unit, target, 0, effect));

    /// <param name="aim">Where it flies to. Not always who is struck: somebody who rides on a shot is there already.</param>
    /// <returns>The step in which it arrives.</returns>
    int Launch(int shotId, int from, FightUnit aim, in FightEvent arrival)
    {
        // Speed 0 means a fixed delay: the shot starts above its aim and does not travel.
        // Otherwise distance gives the time. A flight lasts at least one step, which also keeps
        // MoveShots from dividing by zero.
        var shot = _content.Shots[shotId];
        if (shot.Speed == 0)
            from = aim.Cell;
        var flight = Math.Max(1, MatchClock.StepsOf(shot.Speed == 0
            ? shot.Delay : FightBoard.Distance(from, aim.Cell) * 1000 / shot.Speed));
        var number = _shotCount++;
        Plan(flight, arrival with { Number = number });
        if (_sink is not null)
        {
            int x = (from & 7) * 100, y = (from >> 3) * 100;
            _sink.ShotLaunched(number, shotId, arrival.Unit.Number, arrival.Target!.Number, x, y);
            _shots.Add(new FlyingShot(number, x, y, aim, _step, _step + flight));
        }
        return _step + flight;
    }

    /// <summary>
    /// Each shot is drawn on its way to the cell where its target is now, so it follows one that
    /// moves. From x 100 to 500 in 10 steps, it is at 260 after 4.
    /// </summary>
    void MoveShots()
    {
        foreach (var shot in _shots)
        {
            // Launched in this very step, so ShotLaunched has just told its place.
            if (_step <= shot.Start)
                continue;
            int past = _step - shot.Start, whole = shot.End - shot.Start;
            int toX = (shot.Target.Cell & 7) * 100, toY = (shot.Target.Cell >> 3) * 100;
            _sink!.ShotMoves(shot.Number, shot.FromX + (toX - shot.FromX) * past / whole, shot.FromY + (toY - shot.FromY) * past / whole);
        }
    }

    /// <summary>What still flies when the fight is over would hang in the air until the next one.</summary>
    void EndShots()
    {
        foreach (var shot in _shots)
            _sink!.ShotArrives(shot.Number);
        _shots.Clear();
    }

    void Arrive(in FightEvent arrival)
    {
        if (_sink is not null)
        {
            // A lambda cannot capture an in parameter, hence the copy.
            var number = arrival.Number;
            _shots.RemoveAll(shot => shot.Number == number);
            _sink.ShotArrives(number);
        }
        if (arrival.Effect is not null)
            Arrive(arrival.Effect, arrival.Unit, arrival.Target!);
        else if (arrival.Target!.IsAlive)
            Land(arrival.Unit, arrival.Target);
    }

    /// <summary>
    /// With a basis of 20000, a damage factor of 10000 and a share of 8000, 16000 gets through; a
    /// shield of 5000 is used up first and health loses 11000.
    /// </summary>
    void Hurt(FightUnit source, FightUnit target, long basis, DamageType type, bool isSkill, bool isCritical = false)
    {
        basis = basis * _damageFactor / Whole;
        var amount = type switch
        {
            DamageType.Physical => basis * target.PhysicalShare / Whole,
            DamageType.Magic => basis * target.MagicShare / Whole,
            _ => basis,
        };
        var absorbed = (int)Math.Min(target.Shield, amount);
        target.Shield -= absorbed;
        // Cut to the health that is left, so Dealt and Taken hold no overkill.
        var wound = (int)Math.Min(target.Hp, amount - absorbed);
        target.Hp -= wound;
        // What the shield took counts as damage too. A summoned unit's damage is credited to its
        // summoner, while its kills stay its own.
        var actual = wound + absorbed;
        (source.Summoner ?? source).Dealt += actual;
        target.Taken += actual;

        _sink?.Damaged(target.Number, new Damage(
            source.Number, source.Summoner?.Number ?? -1, (int)(basis / 100), Shown(actual), Shown(target.Hp), isCritical, type, isSkill));
        if (target.Hp > 0)
        {
            EarnMana(target, (int)Math.Min(MostManaPerWound, (long)ManaPerWound * actual / target.HpMax));
            ShowHealth(target);
        }
        else
        {
            Fall(target, source);
        }
        // Skill damage steals at half the rate. StealLife turns away a source that has fallen,
        // whose shots may still strike.
        StealLife(source, isSkill ? actual / 2 : actual);
    }

    void StealLife(FightUnit unit, long damage)
    {
        var share = unit.Mods[Mod.LifeSteal];
        if (share <= 0 || !unit.IsAlive)
            return;
        var healed = Heal(unit, unit, damage * share / Whole);
        if (healed >= 100)
            _sink?.LifeStolen(unit.Number, healed / 100);
    }

    /// <summary>
    /// Returns what was really regained: the amount is scaled by the target's Healing and the
    /// late-fight factor, then cut to the missing health.
    /// </summary>
    int Heal(FightUnit source, FightUnit target, long amount)
    {
        amount = amount * target.Healing / Whole * _healFactor / Whole;
        var healed = (int)Math.Min(target.HpMax - target.Hp, amount);
        target.Hp += healed;
        source.Healed += healed;
        ShowHealth(target);
        return healed;
    }

    void EarnMana(FightUnit unit, int amount)
    {
        if (unit.Skill is null || !unit.IsAlive)
            return;
        ChangeMana(unit, (int)((long)amount * unit.ManaGain / Whole));
    }

    /// <summary>
    /// Applies the amount without ManaGain; mana effects of skills come here directly. Only whole
    /// points are reported: going from 950 to 1020 earns 1.
    /// </summary>
    void ChangeMana(FightUnit unit, int amount)
    {
        var before = unit.Mana;
        unit.Mana = Math.Clamp(before + amount, 0, unit.Row.ManaMax * 100);
        var earned = unit.Mana / 100 - before / 100;
        if (earned > 0)
            _sink?.ManaEarned(unit.Number, earned, unit.Mana / 100);
        ShowHealth(unit);
    }

    /// <summary>
    /// Viewers hear of health 0 before the death itself. The cell is free at once for others, and
    /// _standing must drop here because Run ends the fight by it.
    /// </summary>
    void Fall(FightUnit unit, FightUnit killer)
    {
        ShowHealth(unit);
        RemoveBuffs(unit);
        unit.IsAlive = false;
        unit.FellAt = _step;
        _board.Leave(unit.Cell);
        _standing[unit.Side]--;
        if (unit.Origin.Player < 0 && unit.LineupIndex >= 0)
            _sink?.CreepDies(unit.Number, unit.LineupIndex, unit.Cell & 7, unit.Cell >> 3);
        else
            _sink?.UnitDies(unit.Number, unit.Cell & 7, unit.Cell >> 3);

        // A shot can kill after its shooter fell: the kill counts, but no streak is announced.
        killer.Kills++;
        if (killer.IsAlive && killer.Kills >= FirstKillStreak)
            _sink?.KillStreak(killer.Number, killer.Kills);
    }

    // Players see whole points; whoever stands has at least one.
    internal static int Shown(int hundredths) => (hundredths + 99) / 100;

    /// <summary>
    /// Reports only when a shown whole number has changed, so it can be called after any step that
    /// might change one.
    /// </summary>
    void ShowHealth(FightUnit unit)
    {
        if (_sink is null)
            return;
        int hp = Shown(unit.Hp), mana = unit.Mana / 100;
        if (hp == unit.ShownHp && mana == unit.ShownMana)
            return;
        unit.ShownHp = hp;
        unit.ShownMana = mana;
        _sink.HealthChanges(unit.Number, hp, mana);
    }

    void ShowAttributes(FightUnit unit)
    {
        if (_sink is null)
            return;
        var attributes = unit.Attributes;
        if (attributes == unit.ShownAttributes)
            return;
        unit.ShownAttributes = attributes;
        _sink.AttributesChange(unit.Number, attributes);
    }
}
