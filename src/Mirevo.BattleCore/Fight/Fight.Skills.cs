/*
 * Takes skills from the cast to their effects. BeginSkill spends the mana and plans a Cast event;
 * Cast hands the effects to Work, which finds targets with Select and either uses Apply at once or
 * sends a shot that Arrive finishes. _selected is one shared buffer, so nothing called while it is
 * being walked may select again. Timed buffs live in _buffs and end through planned events; what
 * AddBuff puts into Mods, Remove takes out again.
 */
namespace Mirevo.BattleCore;

public sealed partial class Fight
{
    // Squares of the line's length (4.5 cells) and half width (0.75), in sixteenths.
    const int LineLength = 324;
    const int LineWidth = 9;
    const int SummonDistance2 = 7;
    /// <summary>
    /// 7² + 7², the squared distance between opposite corners of the 8 by 8 board.
    /// </summary>
    const int AnyDistance2 = 98;
    /// <summary>
    /// Only told to the sink; the pushed unit changes its cell at once.
    /// </summary>
    const int PushSpeed = 781;

    readonly List<FightUnit> _selected = [];
    readonly List<ActiveBuff> _buffs = [];
    int _buffCount;

    /// <summary>
    /// The mana is gone even if a daze interrupts the cast, but the cooldown starts only in Cast.
    /// As with an attack, the event carries Action so that it can become stale.
    /// </summary>
    void BeginSkill(FightUnit unit, SkillRow skill, FightUnit target)
    {
        unit.Mana = 0;
        unit.IsCasting = true;
        unit.BusyUntil = _step + MatchClock.StepsOf(skill.Lead + skill.Recovery);
        unit.Action++;
        _sink?.SkillBegins(unit.Number, SeenTarget(unit, skill, target).Number, skill.Id);
        ShowHealth(unit);
        Plan(MatchClock.StepsOf(skill.Lead), new FightEvent(FightEventKind.Cast, unit, target, unit.Action));
    }

    /// <summary>Whom viewers see struck or healed: often somebody else than the one whom the unit attacks.</summary>
    FightUnit SeenTarget(FightUnit unit, SkillRow skill, FightUnit target)
    {
        // Runs only with a sink, since ?. skips its arguments otherwise. It must therefore draw no
        // random number; random targets are not selected here for that reason.
        var isHelp = true;
        foreach (var effect in skill.Effects)
        {
            if (effect.Target is EffectTarget.WeakestAlly or EffectTarget.WeakestEnemy or EffectTarget.FarthestEnemy)
            {
                Select(effect, unit, target);
                return _selected.Count > 0 ? _selected[0] : target;
            }
            // A single effect that reaches beyond the own side is enough to show the attacked
            // target.
            isHelp &= effect.Target is EffectTarget.Self or EffectTarget.AlliesNear or EffectTarget.AllAllies;
        }
        return isHelp ? unit : target;
    }

    /// <summary>
    /// The target may have fallen since the cast began. Its last cell still serves as centre or
    /// direction, and Work passes over the dead when it applies effects.
    /// </summary>
    void Cast(FightUnit unit, FightUnit target)
    {
        var skill = unit.Skill!;
        unit.IsCasting = false;
        unit.Casts++;
        unit.NextSkill = _step + MatchClock.StepsOf(skill.Cooldown);
        _sink?.SkillTakesEffect(unit.Number, target.Number, skill.Id);
        _sink?.SkillCoolsDown(unit.Number, skill.Id);

        Work(unit, target, skill.Effects);
    }

    /// <summary>
    /// Works through the effects in order and stops if the unit falls. Arrive calls it again with
    /// the effects that follow a leap.
    /// </summary>
    void Work(FightUnit unit, FightUnit target, ReadOnlySpan<SkillEffect> effects)
    {
        SkillEffect? before = null;
        for (var i = 0; i < effects.Length && unit.IsAlive; i++)
        {
            // Carried effects do not start by themselves here; Arrive applies the chain of Next
            // when a shot lands.
            var effect = effects[i];
            if (effect.IsCarried)
                continue;
            // One shot stands for the whole group. Who is struck is selected on arrival, from
            // where the units are then.
            if (effect.ShotId != 0 && _content.Shots[effect.ShotId].StrikesAll)
            {
                Shoot(unit, effect.Target is EffectTarget.EnemiesNear or EffectTarget.AlliesNear ? unit : target, effect.ShotId, effect);
                continue;
            }
            // Keeping the list lets effects of the same reach strike the same units, even ones
            // drawn at random.
            if (!effect.ReachesSameAs(before))
                Select(effect, unit, target);
            before = effect;
            foreach (var other in _selected)
            {
                // An earlier effect may have killed somebody who is still in the list.
                if (!other.IsAlive)
                    continue;
                // Later effects of the skill then aim at the one leapt to.
                if (effect.Kind == EffectKind.Leap)
                    target = other;
                if (effect.ShotId == 0)
                    Apply(effect, unit, other);
                else if (effect.Kind != EffectKind.Leap)
                    Shoot(unit, other, effect.ShotId, effect);
                else if (Ride(unit, other, effect))
                    return; // the rest follows when it lands
            }
        }
    }

    /// <summary>A skill's shot is there, with all that came along.</summary>
    void Arrive(SkillEffect effect, FightUnit unit, FightUnit target)
    {
        // The rest of the skill waited for the ride to end. Work does nothing if the unit fell on
        // the way.
        if (effect.Kind == EffectKind.Leap)
        {
            var effects = unit.Skill!.Effects;
            Work(unit, target, effects.AsSpan(Array.IndexOf(effects, effect) + 1));
            return;
        }
        _selected.Clear();
        if (_content.Shots[effect.ShotId].StrikesAll)
            Select(effect, unit, target);
        else
            _selected.Add(target);
        // Each target takes the whole chain, or as much as it survives, before the next target's
        // turn. The caster need not be alive any more.
        foreach (var other in _selected)
            for (var next = effect; next is not null && other.IsAlive; next = next.Next)
                Apply(next, unit, other);
    }

    /// <summary>
    /// Values are whole points and become hundredths here: 50 with a SkillPower of 12000 is 6000,
    /// or 60 points. SkillPower does not scale mana, the time of a buff or the number of summoned
    /// units.
    /// </summary>
    void Apply(SkillEffect effect, FightUnit unit, FightUnit target)
    {
        var value = (long)effect.Value(unit.Star) * 100;
        var strong = value * unit.SkillPower / Whole;
        switch (effect.Kind)
        {
            case EffectKind.Damage: Hurt(unit, target, strong, effect.DamageType, isSkill: true); break;
            case EffectKind.Heal: Heal(unit, target, strong); break;
            case EffectKind.Shield: target.Shield += (int)strong; break;
            case EffectKind.Mana: ChangeMana(target, (int)value); break;
            case EffectKind.Buff: AddBuff(unit, target, _content.Buffs[effect.BuffId], effect.Milliseconds(unit.Star)); break;
            case EffectKind.Summon: Summon(unit, effect.CharacterId, effect.Value(unit.Star)); break;
            case EffectKind.Leap: Leap(unit, target); break;
            case EffectKind.Push: Push(unit, target, effect.Distance); break;
        }
    }

    /// <summary>
    /// Fills _selected in the order of _units, on which ties and random draws depend. Self and
    /// Target are taken even when dead, so Work and Arrive check again. Hidden units are not
    /// spared; only ChooseTarget looks at that.
    /// </summary>
    void Select(SkillEffect effect, FightUnit unit, FightUnit target)
    {
        _selected.Clear();
        switch (effect.Target)
        {
            case EffectTarget.Self: _selected.Add(unit); return;
            case EffectTarget.Target: _selected.Add(target); return;
        }
        foreach (var other in _units)
            if (other.IsAlive && IsMeant(effect, unit, target, other))
                _selected.Add(other);

        switch (effect.Target)
        {
            case EffectTarget.WeakestAlly or EffectTarget.WeakestEnemy:
                // The share of health left, negated so that the weakest is worth most: 3000 of
                // 10000 gives −3000 and beats 2000 of 5000 with −4000.
                KeepBest(unit, static (_, other) => -(long)other.Hp * Whole / other.HpMax);
                break;
            case EffectTarget.FarthestEnemy:
                KeepBest(unit, static (unit, other) => FightBoard.Distance2(unit.Cell, other.Cell));
                break;
            case EffectTarget.RandomEnemies:
                // Five enemies and a Count of 3 cost two draws; three enemies cost none.
                while (_selected.Count > effect.Count)
                    _selected.RemoveAt(_random.Next(_selected.Count));
                break;
        }
    }

    /// <summary>
    /// The own side includes the unit itself. The last arm lets through all enemies, from whom
    /// Select then keeps the weakest, the farthest or a random few.
    /// </summary>
    static bool IsMeant(SkillEffect effect, FightUnit unit, FightUnit target, FightUnit other) => effect.Target switch
    {
        EffectTarget.AllAllies or EffectTarget.WeakestAlly => other.Side == unit.Side,
        EffectTarget.AlliesNear => other.Side == unit.Side && FightBoard.Rings(unit.Cell, other.Cell) <= effect.Radius,
        EffectTarget.EnemiesNear => other.Side != unit.Side && FightBoard.Rings(unit.Cell, other.Cell) <= effect.Radius,
        EffectTarget.EnemiesNearTarget => other.Side != unit.Side && FightBoard.Rings(target.Cell, other.Cell) <= effect.Radius,
        EffectTarget.Line => other.Side != unit.Side && IsOnLine(unit.Cell, target.Cell, other.Cell),
        _ => other.Side != unit.Side,
    };

    /// <summary>
    /// The target gives only the direction, not the end. along and aside are dot and cross product,
    /// that is, distances times the line's length, so comparing squares with length2 needs no root.
    /// With the target 2 cells to the right, a cell 4 to the right gives 8 · 8 · 16 = 1024, within
    /// 324 · 4 = 1296, and is struck; one 5 to the right gives 1600 and is not.
    /// </summary>
    static bool IsOnLine(int from, int through, int cell)
    {
        int lineX = (through & 7) - (from & 7), lineY = (through >> 3) - (from >> 3);
        int x = (cell & 7) - (from & 7), y = (cell >> 3) - (from >> 3);
        int along = lineX * x + lineY * y, aside = lineX * y - lineY * x, length2 = lineX * lineX + lineY * lineY;
        return along > 0 && along * along * 16 <= LineLength * length2 && aside * aside * 16 <= LineWidth * length2;
    }

    /// <summary>
    /// On a tie the earlier one stays, since only a greater worth replaces it.
    /// </summary>
    void KeepBest(FightUnit unit, Func<FightUnit, FightUnit, long> worth)
    {
        if (_selected.Count == 0)
            return;
        var best = _selected[0];
        foreach (var other in _selected)
            if (worth(unit, other) > worth(unit, best))
                best = other;
        _selected.Clear();
        _selected.Add(best);
    }

    /// <summary>
    /// Ends early when no cell is free. Each unit takes its cell before the next one looks for its
    /// own, and Refresh precedes Appear, which reports the attributes. Synergies were dealt out at
    /// the start, so AddSynergies gives summoned units nothing.
    /// </summary>
    void Summon(FightUnit unit, int id, int count)
    {
        for (; count > 0; count--)
        {
            var cell = _board.FreeNear(unit.Cell, SummonDistance2);
            if (cell == FightBoard.None)
                return;
            var summoned = Create(id, unit.Side, -1, new UnitOrigin(unit.Origin.Player, id, 0), unit);
            summoned.Grow(_content.StarAttack[unit.Star - 1], unit.SkillPower);
            summoned.Cell = cell;
            _board.Take(cell);
            summoned.Refresh(_setup.ManaFactor);
            Appear(summoned);
        }
    }

    void Leap(FightUnit unit, FightUnit target)
    {
        if (MoveTo(unit, target))
            _sink?.UnitLeaps(unit.Number, unit.Cell & 7, unit.Cell >> 3);
    }

    /// <summary>A leap that takes as long as the shot flies on which the unit rides.</summary>
    /// <returns>False if the unit stays where it is.</returns>
    bool Ride(FightUnit unit, FightUnit target, SkillEffect leap)
    {
        // Kept before MoveTo changes it, because the shot starts here.
        var from = unit.Cell;
        if (!MoveTo(unit, target))
            return false;
        // The unit already holds its landing cell, so nobody else can take it during the ride; it
        // is only kept busy until the shot arrives.
        _sink?.UnitRides(unit.Number, unit.Cell & 7, unit.Cell >> 3);
        unit.BusyUntil = Math.Max(unit.BusyUntil, Launch(leap.ShotId, from, unit, new(FightEventKind.Arrival, unit, target, 0, leap)));
        return true;
    }

    /// <returns>False if no free cell is closer to the target.</returns>
    bool MoveTo(FightUnit unit, FightUnit target)
    {
        // The new target stays chosen even if the unit then does not move.
        unit.Target = target;
        _sink?.TargetChosen(unit.Number, target.Number);
        var cell = _board.FreeNear(target.Cell, AnyDistance2);
        if (cell == FightBoard.None || FightBoard.Distance2(unit.Cell, target.Cell) <= FightBoard.Distance2(cell, target.Cell))
            return false;
        Place(unit, cell);
        return true;
    }

    /// <summary>
    /// Action is left alone, so a strike or cast that the pushed unit has begun goes on.
    /// </summary>
    void Push(FightUnit unit, FightUnit target, int distance)
    {
        var cell = _board.Pushed(target.Cell, unit.Cell, distance);
        if (cell == target.Cell)
            return;
        Place(target, cell);
        _sink?.UnitPushed(target.Number, PushSpeed, cell & 7, cell >> 3);
    }

    /// <summary>
    /// Applying a buff again to the same carrier changes only End and Count. Its Mods go in once,
    /// which is why Remove takes them out once.
    /// </summary>
    void AddBuff(FightUnit source, FightUnit target, BuffRow row, int milliseconds)
    {
        var end = _step + Math.Max(1, MatchClock.StepsOf(milliseconds));
        var active = _buffs.Find(buff => buff.Carrier == target && buff.Row == row);
        if (active is null)
        {
            active = new ActiveBuff(_buffCount++, row, target) { End = end };
            _buffs.Add(active);
            _sink?.BuffApplied(active.Number, row.Id, target.Number, source.Number);
            target.Mods.Add(row.Mods);
            Change(target);
        }
        else
        {
            // A shorter daze does not wake its victim early.
            active.End = row.Dazes ? Math.Max(active.End, end) : end;
            _sink?.BuffRenewed(active.Number, ++active.Count);
        }
        if (row.Dazes)
            Daze(target, end);
        if (row.Hides)
            target.HiddenUntil = Math.Max(target.HiddenUntil, end);
        // Earlier events stay in the queue and EndBuff sorts them out: a buff due at step 40 and
        // renewed until 55 ignores the first event and ends with the second.
        Plan(active.End - _step, new FightEvent(FightEventKind.BuffEnd, target, null, active.Number));
    }

    /// <summary>
    /// Raising Action makes a planned strike or cast stale, so Handle drops it.
    /// </summary>
    void Daze(FightUnit unit, int end)
    {
        unit.DazedUntil = Math.Max(unit.DazedUntil, end);
        unit.Action++;
        if (!unit.IsCasting)
            return;
        unit.IsCasting = false;
        _sink?.SkillInterrupted(unit.Number, unit.Skill!.Id);
    }

    /// <summary>
    /// A missing number means that the buff has already gone, for instance with its fallen carrier;
    /// an End still ahead means that it was renewed.
    /// </summary>
    void EndBuff(FightUnit unit, int number)
    {
        var index = _buffs.FindIndex(buff => buff.Number == number);
        if (index < 0 || _buffs[index].End > _step)
            return;
        Remove(index);
        Change(unit);
    }

    /// <summary>
    /// Goes backwards because Remove shifts the entries behind the index. No Refresh follows, as
    /// Fall marks the unit dead right afterwards.
    /// </summary>
    void RemoveBuffs(FightUnit unit)
    {
        for (var i = _buffs.Count - 1; i >= 0; i--)
            if (_buffs[i].Carrier == unit)
                Remove(i);
    }

    /// <summary>
    /// Does not refresh the carrier; for a living one, EndBuff does so through Change.
    /// </summary>
    void Remove(int index)
    {
        var buff = _buffs[index];
        _buffs.RemoveAt(index);
        buff.Carrier.Mods.Add(buff.Row.Mods, -1);
        _sink?.BuffRemoved(buff.Number);
    }

    void Change(FightUnit unit)
    {
        unit.Refresh(_setup.ManaFactor);
        ShowAttributes(unit);
        ShowHealth(unit);
    }
}
