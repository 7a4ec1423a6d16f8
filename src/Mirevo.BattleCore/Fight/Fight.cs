/*
 * Steps through the fight until a side has nobody standing or time runs out. Enter creates the
 * units and adds items and synergies; each step then handles due events, regenerates on the beat
 * and lets the units act in the order of _units. Acting moves a walker at once, but strikes and
 * casts, like shots and buff ends, go through Plan and come back through Handle in a later step.
 * Fallen units stay in _units, so a unit's number is its index there.
 */
namespace Mirevo.BattleCore;

/// <summary>
/// One fight between two line-ups, worked out at once. Whole numbers only, one random stream and a fixed order of everything: the
/// same set-up gives the same fight on every machine.
/// </summary>
public sealed partial class Fight
{
    /// <summary>
    /// The whole of a share: 10000 is 100 %, 2500 a quarter.
    /// </summary>
    const int Whole = 10000;
    const int WaitWithoutWay = 4;
    /// <summary>
    /// Steps for which a move keeps the unit busy; a slanting one costs more because it is longer.
    /// </summary>
    const int StraightMove = 4;
    const int SlantingMove = 6;

    // One second; regeneration comes, and late in a fight everything grows harder, once in this time.
    const int Beat = 30;

    static readonly int _hardFrom = MatchClock.StepsOf(20000);

    readonly MatchContent _content;
    readonly FightSetup _setup;
    readonly IFightSink? _sink;
    readonly List<FightUnit> _units = [];
    readonly PriorityQueue<FightEvent, long> _events = new();
    /// <summary>
    /// Living units of each side, summoned ones included.
    /// </summary>
    readonly int[] _standing = new int[2];

    /// <summary>
    /// Not readonly, because DrawAttack advances it by ref. Each draw shifts those after it, so
    /// none may depend on whether there is a sink.
    /// </summary>
    RandomStream _random;
    FightBoard _board;
    int _step;
    int _eventCount;
    int _damageFactor = Whole;
    int _healFactor = Whole;

    Fight(MatchContent content, FightSetup setup, IFightSink? sink)
    {
        _content = content;
        _setup = setup;
        _sink = sink;
        _random = new RandomStream(setup.Seed);
    }

    /// <param name="sink">Hears every event; the result does not depend on it.</param>
    public static FightResult Run(MatchContent content, FightSetup setup, IFightSink? sink = null) => new Fight(content, setup, sink).Run();

    FightResult Run()
    {
        Enter();
        while (_step < _setup.LongestTime && _standing[0] > 0 && _standing[1] > 0)
        {
            GrowHarder();
            // Plan sets events at least one step ahead, so what Handle adds cannot prolong this
            // loop. It goes on after a side's last unit has fallen, so both sides can fall in one
            // step.
            while (_events.TryPeek(out _, out var due) && due >> 32 <= _step)
                Handle(_events.Dequeue());
            if (_sink is not null)
                MoveShots();
            if (_step % Beat == Beat - 1)
                Regenerate();
            for (var i = 0; i < _units.Count; i++)
                Act(_units[i]);
            // These are the conditions that end the loop, tested before _step goes up, so the
            // shots end within the last step.
            if (_standing[0] == 0 || _standing[1] == 0 || _step + 1 >= _setup.LongestTime)
                EndShots();
            _sink?.StepEnds();
            _step++;
        }
        return Report();
    }

    /// <summary>
    /// The order of entry becomes the order of _units, which decides who acts first and who wins
    /// ties. A draw picks the side that begins, then they alternate: with first = 1, three home
    /// pieces and two visitors enter as V0, H0, V1, H1, H2.
    /// </summary>
    void Enter()
    {
        var sides = new[] { Entrants(_setup.Home, 0), Entrants(_setup.Visitor, 1) };
        var first = _random.Next(2);
        for (var i = 0; i < Math.Max(sides[0].Count, sides[1].Count); i++)
        {
            foreach (var side in (ReadOnlySpan<int>)[first, 1 - first])
                if (i < sides[side].Count)
                    Enter(sides[side][i], side, i);
        }
        AddSynergies(_setup.Home.Synergies, 0);
        AddSynergies(_setup.Visitor.Synergies, 1);

        // Waits until items and synergies are in Mods; starting mana and shield are read only
        // after Refresh.
        foreach (var unit in _units)
        {
            unit.Refresh(_setup.ManaFactor);
            unit.Mana = unit.ManaAtStart;
            unit.Shield = (int)((long)unit.HpMax * Math.Max(0, unit.Mods[Mod.Shield]) / Whole);
            Appear(unit);
        }
    }

    static List<LineupPiece> Entrants(FightSide side, int number) =>
        side.Pieces.Count <= 32 ? [.. side.Pieces] : throw new ArgumentException($"Side {number} has more pieces than cells.");

    void Enter(in LineupPiece piece, int side, int index)
    {
        var unit = Create(piece.Id, side, index, new UnitOrigin(PlayerOf(side), piece.Id, piece.Handle));
        // Visitors are turned by half a circle: X 2, Y 1 is cell 10 at home, but cell 53, at X 5,
        // Y 6, for a visitor.
        unit.Cell = side == 0 ? piece.Y * 8 + piece.X : 63 - piece.Y * 8 - piece.X;
        _board.Take(unit.Cell);
        unit.Mods.Add(Mod.Attack, piece.Training * 100);
        foreach (var item in piece.Items)
        {
            if (item.IsEmpty)
                continue;
            // These go straight into Mods and not into _buffs, so they have no end and are not
            // reported as buffs.
            foreach (var buff in _content.Equipment[item.Id].BuffIds)
                unit.Mods.Add(_content.Buffs[buff].Mods);
        }
    }

    /// <summary>
    /// Counts the unit as standing but does not put it on the board; the caller sets Cell and takes
    /// it. A summoned unit has its summoner's star and index −1, which keeps it out of the report.
    /// </summary>
    FightUnit Create(int id, int side, int index, UnitOrigin origin, FightUnit? summoner = null)
    {
        var row = _content.Characters[id];
        var skill = row.SkillId == 0 ? null : _content.Skills[row.SkillId];
        var unit = new FightUnit(_units.Count, side, row, _content.Skills[row.AttackId], skill)
        {
            Origin = origin,
            LineupIndex = index,
            Summoner = summoner,
            Star = summoner?.Star ?? row.Star,
            NextSkill = skill is null ? 0 : MatchClock.StepsOf(skill.CooldownAtStart),
        };
        _units.Add(unit);
        _standing[side]++;
        return unit;
    }

    void AddSynergies(IReadOnlyList<LineupBuff> synergies, int side)
    {
        foreach (var synergy in synergies)
        {
            // Tiers count from 1.
            var mods = _content.Buffs[_content.Synergies[synergy.SynergyId].Tiers[synergy.Tier - 1].BuffId].Mods;
            foreach (var unit in _units)
            {
                var isReached = synergy.Scope switch
                {
                    SynergyScope.Team => unit.Side == side,
                    SynergyScope.Enemy => unit.Side != side,
                    _ => unit.Side == side && RuleFunctions.KinshipOf(unit.Row, _setup.Kinships).Has(synergy.SynergyId),
                };
                if (isReached)
                    unit.Mods.Add(mods);
            }
        }
    }

    void Appear(FightUnit unit)
    {
        if (_sink is null)
            return;
        // Viewers get a changed copy; the unit keeps its own tag.
        var origin = unit.Origin;
        if (_setup.DropNumbers is { } numbers && numbers.TryGetValue(origin.Tag, out var number))
            origin = origin with { Tag = number };
        _sink.UnitAppears(unit.Number, origin, unit.Cell & 7, unit.Cell >> 3);
        if (unit.LineupIndex >= 0)
        {
            foreach (var item in (unit.Side == 0 ? _setup.Home : _setup.Visitor).Pieces[unit.LineupIndex].Items)
                if (!item.IsEmpty)
                    _sink.UnitWears(unit.Number, item.Id);
        }
        ShowAttributes(unit);
        ShowHealth(unit);
    }

    /// <summary>
    /// From 20 seconds on, damage goes to 112 %, 124 % and so on, and healing to 92 %, 84 %, until
    /// the thirteenth time brings it to 0.
    /// </summary>
    void GrowHarder()
    {
        if (_step < _hardFrom || (_step - _hardFrom) % Beat != 0)
            return;
        _damageFactor += 1200;
        _healFactor = Math.Max(0, _healFactor - 800);
    }

    /// <summary>
    /// A skill with full mana goes before an attack. A unit in reach with neither ready tries again
    /// in the next step.
    /// </summary>
    void Act(FightUnit unit)
    {
        if (!unit.IsAlive || _step < unit.BusyUntil || _step < unit.DazedUntil)
            return;

        var target = ChooseTarget(unit);
        if (target is null)
            return;
        if (!unit.Reaches(target))
            Walk(unit);
        else if (unit.HasFullMana && _step >= unit.NextSkill)
            BeginSkill(unit, unit.Skill!, target);
        else if (_step >= unit.NextAttack)
            BeginAttack(unit, target);
    }

    /// <summary>
    /// A visible target within reach is kept even if another is nearer. Otherwise the nearest
    /// visible enemy is taken, the first in _units on a tie; null means that all are hidden.
    /// </summary>
    FightUnit? ChooseTarget(FightUnit unit)
    {
        if (unit.Target is { IsAlive: true } current && _step >= current.HiddenUntil && unit.Reaches(current))
            return current;

        FightUnit? nearest = null;
        var best = int.MaxValue;
        foreach (var other in _units)
        {
            if (other.Side == unit.Side || !other.IsAlive || _step < other.HiddenUntil)
                continue;
            var distance = FightBoard.Distance2(unit.Cell, other.Cell);
            if (distance >= best)
                continue;
            best = distance;
            nearest = other;
        }
        if (nearest is not null && nearest != unit.Target)
        {
            unit.Target = nearest;
            _sink?.TargetChosen(unit.Number, nearest.Number);
        }
        return nearest;
    }

    /// <summary>
    /// Heads for any cell from which some living enemy can be struck, hidden ones included, not
    /// only the chosen target.
    /// </summary>
    void Walk(FightUnit unit)
    {
        var next = FightBoard.None;
        if (unit.Row.CanMove)
        {
            var goals = 0UL;
            foreach (var other in _units)
                if (other.Side != unit.Side && other.IsAlive)
                    goals |= unit.Reach[other.Cell];
            next = _board.StepTowards(unit.Cell, goals, asVisitor: unit.Side == 1);
        }
        if (next == FightBoard.None)
        {
            unit.BusyUntil = _step + WaitWithoutWay;
            return;
        }
        unit.BusyUntil = _step + (FightBoard.Distance2(unit.Cell, next) == 1 ? StraightMove : SlantingMove);
        Place(unit, next);
        _sink?.UnitWalks(unit.Number, next & 7, next >> 3);
    }

    /// <summary>
    /// The cell must be free; the caller sees to that and to the time the move takes.
    /// </summary>
    void Place(FightUnit unit, int cell)
    {
        _board.Leave(unit.Cell);
        _board.Take(cell);
        unit.Cell = cell;
    }

    /// <summary>
    /// HpRecover is in whole points, Regeneration a share of HpMax: 2 and 100 with an HpMax of
    /// 80000 give 200 + 800 = 1000. Heal then applies the late-fight factor.
    /// </summary>
    void Regenerate()
    {
        foreach (var unit in _units)
        {
            if (!unit.IsAlive)
                continue;
            var amount = unit.Row.HpRecover * 100 + (long)unit.HpMax * unit.Mods[Mod.Regeneration] / Whole;
            if (amount > 0)
                Heal(unit, unit, amount);
        }
    }

    /// <summary>
    /// The step fills the upper 32 bits and a running number the lower ones. PriorityQueue keeps no
    /// order among equal priorities; the number makes events of one step come out as they were
    /// planned.
    /// </summary>
    void Plan(int delay, FightEvent what) => _events.Enqueue(what, (long)(_step + Math.Max(1, delay)) << 32 | (uint)_eventCount++);

    /// <summary>
    /// A strike or cast counts only while its unit lives and Action is unchanged; a stale one
    /// matches no case and vanishes. A shot arrives even after its shooter fell.
    /// </summary>
    void Handle(in FightEvent due)
    {
        var unit = due.Unit;
        switch (due.Kind)
        {
            case FightEventKind.Strike when unit.IsAlive && unit.Action == due.Number: Strike(unit, due.Target!); break;
            case FightEventKind.Cast when unit.IsAlive && unit.Action == due.Number: Cast(unit, due.Target!); break;
            case FightEventKind.Arrival: Arrive(due); break;
            case FightEventKind.BuffEnd: EndBuff(unit, due.Number); break;
        }
    }

    int PlayerOf(int side) => side == 0 ? _setup.Home.Player : _setup.Visitor.Player;

    FightResult Report()
    {
        // Both sides at 0 is a finished fight without a winner. Running out of time gives −1 as
        // well, and IsTimeOut tells the two apart.
        var over = _standing[0] == 0 || _standing[1] == 0;
        var entrants = _units.Where(unit => unit.LineupIndex >= 0).OrderBy(unit => unit.Side).ThenBy(unit => unit.LineupIndex);
        return new FightResult
        {
            Winner = over && _standing[0] > 0 ? 0 : over && _standing[1] > 0 ? 1 : -1,
            IsTimeOut = !over,
            Steps = _step,
            Units = [.. entrants.Select(unit => unit.Report())],
        };
    }
}
