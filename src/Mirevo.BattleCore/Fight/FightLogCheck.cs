/*
 * Takes the place of a viewer while FightLogReader plays a log through once, and throws at the
 * first record that does not fit the ones before it. It keeps only who is alive, which shots and
 * buffs are in use, and how many steps have ended. The record methods share a few checks: Alive
 * for a unit that must still stand, Known for one that may have fallen, OnBoard for cells, and
 * Living for shots and buffs. End is to be called after the last record, when the count of steps
 * is complete.
 */
using System.Runtime.CompilerServices;

namespace Mirevo.BattleCore;

/// <summary>Refuses a log that names a unit, shot or buff before it is there or after it is gone, or a cell off the board.</summary>
sealed class FightLogCheck : IFightSink
{
    // Far above what a real fight can reach; a forged log must not make a reader allocate without bound.
    const int MostUnits = 256;

    /// <summary>
    /// The index is the unit's number. A death sets the entry to false but does not remove it, so
    /// later numbers keep their places and Known still finds the fallen.
    /// </summary>
    readonly List<bool> _alive = [];
    readonly Living _shots = new();
    readonly Living _buffs = new();
    int _steps;

    public void End(in FightHeader header)
    {
        if (_steps != header.Steps)
            throw Fault($"{_steps} steps where the header says {header.Steps}");
        if (header.Home is < 0 or > 255 || header.Visitor is < -1 or > 255)
            throw Fault("player out of range");
    }

    public void StepEnds() => _steps++;

    public void UnitAppears(int unit, in UnitOrigin origin, int x, int y)
    {
        // Numbers must run 0, 1, 2 and so on without gaps, since each is the index of the entry
        // added next; 255 is the highest accepted.
        if (unit != _alive.Count || unit >= MostUnits)
            throw Fault($"unit {unit} out of order");
        _alive.Add(true);
        OnBoard(x, y);
    }

    public void UnitWears(int unit, int itemId) => Alive(unit);

    public void AttributesChange(int unit, in UnitAttributes attributes) => Alive(unit);

    public void HealthChanges(int unit, int hp, int mana) => Alive(unit);

    public void TargetChosen(int unit, int target)
    {
        Alive(unit);
        Known(target);
    }

    public void UnitWalks(int unit, int x, int y)
    {
        Alive(unit);
        OnBoard(x, y);
    }

    public void UnitLeaps(int unit, int x, int y) => UnitWalks(unit, x, y);

    public void UnitRides(int unit, int x, int y) => UnitWalks(unit, x, y);

    public void UnitPushed(int unit, int speed, int x, int y) => UnitWalks(unit, x, y);

    /// <summary>
    /// Through TargetChosen the caster must be alive, while the target may have fallen or be −1.
    /// </summary>
    public void SkillBegins(int unit, int target, int skillId) => TargetChosen(unit, target);

    public void SkillTakesEffect(int unit, int target, int skillId) => TargetChosen(unit, target);

    public void SkillCoolsDown(int unit, int skillId) => Alive(unit);

    public void SkillInterrupted(int unit, int skillId) => Alive(unit);

    public void ShotLaunched(int shot, int shotId, int source, int target, int x, int y)
    {
        _shots.Begin(shot);
        Known(source);
        Known(target);
    }

    public void ShotMoves(int shot, int x, int y) => _shots.Check(shot);

    public void ShotArrives(int shot) => _shots.End(shot);

    public void Damaged(int unit, in Damage damage)
    {
        // The struck unit must still be alive, so its damage has to be logged before its death.
        Alive(unit);
        Known(damage.Source);
        Known(damage.Summoner);
    }

    public void Dodged(int unit, int source) => TargetChosen(unit, source);

    public void LifeStolen(int unit, int amount) => Alive(unit);

    public void ManaEarned(int unit, int amount, int mana) => Alive(unit);

    public void BuffApplied(int buff, int buffId, int owner, int source)
    {
        _buffs.Begin(buff);
        TargetChosen(owner, source);
    }

    public void BuffRenewed(int buff, int count) => _buffs.Check(buff);

    public void BuffRemoved(int buff) => _buffs.End(buff);

    public void UnitDies(int unit, int x, int y)
    {
        // Refuses a second death, and makes sure that the index below exists.
        Alive(unit);
        _alive[unit] = false;
    }

    public void CreepDies(int unit, int index, int x, int y) => UnitDies(unit, x, y);

    public void KillStreak(int unit, int streak) => Alive(unit);

    void Alive(int unit)
    {
        // As unsigned, a negative number becomes a huge one and fails the same comparison, so −1
        // is refused here though Known accepts it.
        if ((uint)unit >= (uint)_alive.Count || !_alive[unit])
            throw Fault($"unit {unit} is not there");
    }

    // The fallen stay known: a shot can outlive its shooter.
    void Known(int unit)
    {
        if (unit < -1 || unit >= _alive.Count)
            throw Fault($"unit {unit} was never there");
    }

    static void OnBoard(int x, int y)
    {
        if ((uint)x >= 8 || (uint)y >= 8)
            throw Fault($"cell ({x}, {y}) off the board");
    }

    /// <summary>
    /// The last parameter receives the name of the method that calls Fault, so a failure in a
    /// shared check ends in that check's name, such as (Alive).
    /// </summary>
    static InvalidDataException Fault(string what, [CallerMemberName] string record = "") =>
        new($"Fight log is damaged: {what} ({record}).");

    /// <summary>Numbers given in order, each in use from its beginning to its end.</summary>
    sealed class Living
    {
        readonly HashSet<int> _current = [];
        int _next;

        public void Begin(int number)
        {
            // The next number only grows, so none is used twice: after Begin(0), Begin(1) and
            // End(0), Check(1) passes, but Check(0) and Begin(0) throw.
            if (number != _next)
                throw Fault($"object {number} out of order");
            _next++;
            _current.Add(number);
        }

        public void Check(int number)
        {
            if (!_current.Contains(number))
                throw Fault($"object {number} is not there");
        }

        public void End(int number)
        {
            // Remove tells whether the number was in use, so a shot that arrives twice is refused.
            if (!_current.Remove(number))
                throw Fault($"object {number} is not there");
        }
    }
}
