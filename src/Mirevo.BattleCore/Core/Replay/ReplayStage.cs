/*
 * Receives the events of a fight log and passes them to objects that the client's factory makes.
 * Units, shots and buffs are numbered by their order of creation, and the three lists turn those
 * numbers into native pointers for later events. A shot or buff that ends leaves its list at once
 * but waits in a queue, which StepEnds empties as steps go by. Clear hands back whatever remains
 * and resets the numbering, so it must run before the log is played from its start again.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>
/// Turns the events of a fight into the client's objects and their callbacks: an object is made, its fields are set, then it hears what
/// happens to it.
/// </summary>
sealed unsafe class ReplayStage(NativeIBattleFactory* factory) : IFightSink
{
    /// <summary>
    /// Handed over with a skill's cooldown in the place of an equipment, since the event names only
    /// a skill.
    /// </summary>
    const int NoEquipment = -1;

    /// <summary>For so long a shot or a buff outlives its end: the client still shows the effect, and reads the object for it.</summary>
    const int StepsAfterEnd = 30;

    /// <summary>
    /// The position in each list is the number that events use. A creation that fails still adds a
    /// 0, because leaving it out would shift every later number to the wrong object.
    /// </summary>
    readonly List<nint> _units = [];
    readonly List<nint> _shots = [];
    readonly List<nint> _buffs = [];
    /// <summary>
    /// Entries lie in order of LastStep, since each adds the same constant to a step that only
    /// grows until Clear, so looking at the front one is enough.
    /// </summary>
    readonly Queue<(int LastStep, nint Shot, nint Buff)> _ended = [];
    int _step;

    /// <summary>Takes every object back that is still there, each before those that it refers to.</summary>
    public void Clear()
    {
        // Ended objects go first, and their places in the lists are already 0, so the loops below
        // don't remove them a second time. Units go last because shots and buffs hold pointers to
        // them.
        while (_ended.Count > 0)
            RemoveEnded();
        _step = 0;
        foreach (var buff in _buffs)
            if (buff != 0)
                factory->removeBuff((NativeBattleBuff*)buff);
        foreach (var shot in _shots)
            if (shot != 0)
                factory->removeSkillObject((NativeBattleSkillObject*)shot);
        foreach (var unit in _units)
            if (unit != 0)
                factory->removeCharacter((NativeBattleCharacter*)unit);
        _buffs.Clear();
        _shots.Clear();
        _units.Clear();
    }

    public void StepEnds()
    {
        _step++;
        // A shot that ends while _step is 10 is kept with LastStep 40. It's still there when _step
        // reaches 40 and is removed when it reaches 41.
        while (_ended.TryPeek(out var next) && next.LastStep < _step)
            RemoveEnded();
    }

    public void UnitAppears(int unit, in UnitOrigin origin, int x, int y)
    {
        var character = factory->createCharacter(origin.Id);
        _units.Add((nint)character);
        // The 0 is already in the list at this point, so later events for this unit find null and
        // are passed over.
        if (character == null)
            return;
        (character->player_index, character->id, character->tag) = (origin.Player, origin.Id, origin.Tag);
        character->OnCreateAt(x, y);
    }

    public void UnitWears(int unit, int itemId)
    {
        if (Unit(unit, out var character))
            character->OnEquip(itemId);
    }

    public void AttributesChange(int unit, in UnitAttributes a)
    {
        if (!Unit(unit, out var character))
            return;
        // The cooldown comes in thousandths, so 1500 goes out as 1.5. One ManaGain serves both for
        // being hurt and for dealing damage, and the two values without a counterpart in the log
        // go out as 0.
        character->OnCharacterAttributeUpdate(
            atc_cd: a.AttackCooldown / 1000f, a.AttackMax, a.AttackMin, atk_offset: 0, a.AttackRange, a.MoveSpeed, Share(a.SkillPower),
            a.HpMax, a.HpRecover, a.ManaMax, magic_recover: 0, a.Armour, Share(a.MagicDefence), a.Dodge,
            hurt_earn_magic: Share(a.ManaGain), damage_earn_magic: Share(a.ManaGain));
    }

    public void HealthChanges(int unit, int hp, int mana)
    {
        if (Unit(unit, out var character))
            character->OnCharacterHMPUpdate(hp, mana);
    }

    public void TargetChosen(int unit, int target)
    {
        if (!Unit(unit, out var character))
            return;
        // A negative target means that the unit let go of its target. A target whose object
        // couldn't be made still counts as a lock, but with null.
        if (target < 0)
            character->OnLoseTarget();
        else
            character->OnLockTarget(Unit(target));
    }

    public void UnitWalks(int unit, int x, int y)
    {
        if (Unit(unit, out var character))
            character->OnMoveTo(x, y);
    }

    public void UnitLeaps(int unit, int x, int y)
    {
        if (Unit(unit, out var character))
            character->OnFlashTo(x, y);
    }

    public void UnitRides(int unit, int x, int y)
    {
        if (Unit(unit, out var character))
            character->OnSkillMove(x, y);
    }

    public void UnitPushed(int unit, int speed, int x, int y)
    {
        if (Unit(unit, out var character))
            character->OnPushedAway(speed, x, y);
    }

    public void SkillBegins(int unit, int target, int skillId)
    {
        // The target may be null, for a skill without one or a target without an object; only the
        // acting unit must exist.
        if (Unit(unit, out var character))
            character->OnStartUsingSkill(Unit(target), skillId, 0);
    }

    public void SkillTakesEffect(int unit, int target, int skillId)
    {
        if (Unit(unit, out var character))
            character->OnUsingSkillSuccess(Unit(target), skillId, 0);
    }

    public void SkillCoolsDown(int unit, int skillId)
    {
        if (Unit(unit, out var character))
            character->OnSkillBeginCD(skillId, NoEquipment);
    }

    public void SkillInterrupted(int unit, int skillId)
    {
        if (Unit(unit, out var character))
            character->OnCharacterSkillInterrupted(skillId);
    }

    public void ShotLaunched(int shot, int shotId, int source, int target, int x, int y)
    {
        var made = factory->createSkillObject(shotId);
        _shots.Add((nint)made);
        if (made == null)
            return;
        // The fields must be set before OnLaunch, which is the first the object hears and may
        // already read them.
        made->id = shotId;
        made->player_index = OwnerOf(source);
        made->source_characeter = Unit(source);
        made->target_character = Unit(target);
        made->OnLaunch(x, y);
    }

    public void ShotMoves(int shot, int x, int y)
    {
        if (_shots[shot] != 0)
            ((NativeBattleSkillObject*)_shots[shot])->OnMove(x, y);
    }

    public void ShotArrives(int shot)
    {
        var arrived = (NativeBattleSkillObject*)_shots[shot];
        if (arrived == null)
            return;
        arrived->OnSpew();
        arrived->OnEnd();
        // Emptying the place makes later events for this shot do nothing and leaves the queue as
        // the sole holder, so the object is removed once.
        _shots[shot] = 0;
        _ended.Enqueue((_step + StepsAfterEnd, (nint)arrived, 0));
    }

    public void Damaged(int unit, in Damage damage)
    {
        if (!Unit(unit, out var character))
            return;
        // The hit kind is 2 for a critical hit and 1 for any other. Source and summoner are null
        // where the fight names none.
        character->OnDamage(Unit(damage.Source), Unit(damage.Summoner), damage.Base, damage.Actual, damage.HpLeft,
            damage.IsCritical ? 2 : 1, (int)damage.Type, damage.IsSkill);
    }

    public void Dodged(int unit, int source)
    {
        if (Unit(unit, out var character))
            character->OnDodge(Unit(source));
    }

    public void LifeStolen(int unit, int amount)
    {
        if (Unit(unit, out var character))
            character->OnCharacterVampire(amount);
    }

    public void ManaEarned(int unit, int amount, int mana)
    {
        if (Unit(unit, out var character))
            character->OnMagicEarned(amount, mana);
    }

    public void BuffApplied(int buff, int buffId, int owner, int source)
    {
        var made = factory->createBuff(buffId);
        _buffs.Add((nint)made);
        if (made == null)
            return;
        made->id = buffId;
        made->player_index = OwnerOf(owner);
        made->source_characeter = Unit(source);
        made->owner_character = Unit(owner);
        // The buff hears of its own creation before the owner is told of it. Without an owner
        // object the buff still exists and is removed like the others.
        made->OnCreate();
        if (Unit(owner, out var character))
            character->OnApplyBuff(made, 0);
    }

    public void BuffRenewed(int buff, int count)
    {
        if (_buffs[buff] != 0)
            ((NativeBattleBuff*)_buffs[buff])->OnBuffOverlay(count);
    }

    public void BuffRemoved(int buff)
    {
        var removed = (NativeBattleBuff*)_buffs[buff];
        if (removed == null)
            return;
        removed->OnRemove();
        _buffs[buff] = 0;
        // Queued after OnRemove with the shot left 0; RemoveEnded looks at both halves of an entry
        // to see which factory call it needs.
        _ended.Enqueue((_step + StepsAfterEnd, 0, (nint)removed));
    }

    public void UnitDies(int unit, int x, int y)
    {
        // The dead unit keeps its place until Clear, so shots, buffs and damage that name it later
        // still get a valid pointer.
        if (Unit(unit, out var character))
            character->OnCharacterDead(x, y);
    }

    public void CreepDies(int unit, int index, int x, int y)
    {
        if (Unit(unit, out var character))
            character->OnCreepDead(index, x, y);
    }

    public void KillStreak(int unit, int streak)
    {
        if (Unit(unit, out var character))
            character->OnKillStreak(streak);
    }

    void RemoveEnded()
    {
        var (_, shot, buff) = _ended.Dequeue();
        if (shot != 0)
            factory->removeSkillObject((NativeBattleSkillObject*)shot);
        if (buff != 0)
            factory->removeBuff((NativeBattleBuff*)buff);
    }

    /// <summary>
    /// Turns ten-thousandths into a fraction: 2500 gives 0.25.
    /// </summary>
    static float Share(int tenThousandths) => tenThousandths / 10000f;

    /// <summary>Null for none, and where the client failed to make one.</summary>
    NativeBattleCharacter* Unit(int unit) => unit < 0 ? null : (NativeBattleCharacter*)_units[unit];

    /// <summary>
    /// Lets an event skip a unit that is absent, as a call through a null pointer would crash.
    /// </summary>
    bool Unit(int unit, out NativeBattleCharacter* character)
    {
        character = Unit(unit);
        return character != null;
    }

    /// <summary>
    /// Gives -1 where there is no unit, since 0 is a player's index.
    /// </summary>
    int OwnerOf(int unit) => Unit(unit, out var character) ? character->player_index : -1;
}
