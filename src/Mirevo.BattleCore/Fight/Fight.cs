namespace Mirevo.BattleCore;

/// <summary>
/// One fight between two line-ups, worked out at once. Whole numbers only, one random stream and a fixed order of everything: the
/// same set-up gives the same fight on every machine.
/// </summary>
public sealed partial class Fight
{
    const int Whole = 10000;
    const int WaitWithoutWay = 4;
    const int StraightMove = 4;
    const int SlantingMove = 6;

    // One second; regeneration comes, and late in a fight everything grows harder, once in this time.
    const int Beat = 30;

    static readonly int hardFrom = MatchClock.StepsOf(20000);

    readonly MatchContent content;
    readonly FightSetup setup;
    readonly IFightSink? sink;
    readonly List<FightUnit> units = [];
    readonly PriorityQueue<FightEvent, long> events = new();
    readonly int[] standing = new int[2];

    RandomStream random;
    FightBoard board;
    int step;
    int eventCount;
    int damageFactor = Whole;
    int healFactor = Whole;

    Fight(MatchContent content, FightSetup setup, IFightSink? sink)
    {
        this.content = content;
        this.setup = setup;
        this.sink = sink;
        random = new RandomStream(setup.Seed);
    }

    /// <param name="sink">Hears every event; the result does not depend on it.</param>
    public static FightResult Run(MatchContent content, FightSetup setup, IFightSink? sink = null) => new Fight(content, setup, sink).Run();

    FightResult Run()
    {
        Enter();
        while (step < setup.LongestTime && standing[0] > 0 && standing[1] > 0)
        {
            GrowHarder();
            while (events.TryPeek(out _, out var due) && due >> 32 <= step)
                Handle(events.Dequeue());
            if (sink is not null)
                MoveShots();
            if (step % Beat == Beat - 1)
                Regenerate();
            for (var i = 0; i < units.Count; i++)
                Act(units[i]);
            if (standing[0] == 0 || standing[1] == 0 || step + 1 >= setup.LongestTime)
                EndShots();
            sink?.StepEnds();
            step++;
        }
        return Report();
    }

    void Enter()
    {
        var sides = new[] { Entrants(setup.Home, 0), Entrants(setup.Visitor, 1) };
        var first = random.Next(2);
        for (var i = 0; i < Math.Max(sides[0].Count, sides[1].Count); i++)
        {
            foreach (var side in (ReadOnlySpan<int>)[first, 1 - first])
                if (i < sides[side].Count)
                    Enter(sides[side][i], side, i);
        }
        AddSynergies(setup.Home.Synergies, 0);
        AddSynergies(setup.Visitor.Synergies, 1);

        foreach (var unit in units)
        {
            unit.Refresh(setup.ManaFactor);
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
        unit.Cell = side == 0 ? piece.Y * 8 + piece.X : 63 - piece.Y * 8 - piece.X;
        board.Take(unit.Cell);
        unit.Mods.Add(Mod.Attack, piece.Training * 100);
        foreach (var item in piece.Items)
        {
            if (item.IsEmpty)
                continue;
            foreach (var buff in content.Equipment[item.Id].BuffIds)
                unit.Mods.Add(content.Buffs[buff].Mods);
        }
    }

    FightUnit Create(int id, int side, int index, UnitOrigin origin, FightUnit? summoner = null)
    {
        var row = content.Characters[id];
        var skill = row.SkillId == 0 ? null : content.Skills[row.SkillId];
        var unit = new FightUnit(units.Count, side, row, content.Skills[row.AttackId], skill)
        {
            Origin = origin,
            LineupIndex = index,
            Summoner = summoner,
            Star = summoner?.Star ?? row.Star,
            NextSkill = skill is null ? 0 : MatchClock.StepsOf(skill.CooldownAtStart),
        };
        units.Add(unit);
        standing[side]++;
        return unit;
    }

    void AddSynergies(IReadOnlyList<LineupBuff> synergies, int side)
    {
        foreach (var synergy in synergies)
        {
            var mods = content.Buffs[content.Synergies[synergy.SynergyId].Tiers[synergy.Tier - 1].BuffId].Mods;
            foreach (var unit in units)
            {
                var isReached = synergy.Scope switch
                {
                    SynergyScope.Team => unit.Side == side,
                    SynergyScope.Enemy => unit.Side != side,
                    _ => unit.Side == side && RuleFunctions.KinshipOf(unit.Row, setup.Kinships).Has(synergy.SynergyId),
                };
                if (isReached)
                    unit.Mods.Add(mods);
            }
        }
    }

    void Appear(FightUnit unit)
    {
        if (sink is null)
            return;
        var origin = unit.Origin;
        if (setup.DropNumbers is { } numbers && numbers.TryGetValue(origin.Tag, out var number))
            origin = origin with { Tag = number };
        sink.UnitAppears(unit.Number, origin, unit.Cell & 7, unit.Cell >> 3);
        if (unit.LineupIndex >= 0)
        {
            foreach (var item in (unit.Side == 0 ? setup.Home : setup.Visitor).Pieces[unit.LineupIndex].Items)
                if (!item.IsEmpty)
                    sink.UnitWears(unit.Number, item.Id);
        }
        ShowAttributes(unit);
        ShowHealth(unit);
    }

    void GrowHarder()
    {
        if (step < hardFrom || (step - hardFrom) % Beat != 0)
            return;
        damageFactor += 1200;
        healFactor = Math.Max(0, healFactor - 800);
    }

    void Act(FightUnit unit)
    {
        if (!unit.IsAlive || step < unit.BusyUntil || step < unit.DazedUntil)
            return;

        var target = ChooseTarget(unit);
        if (target is null)
            return;
        if (!unit.Reaches(target))
            Walk(unit);
        else if (unit.HasFullMana && step >= unit.NextSkill)
            BeginSkill(unit, unit.Skill!, target);
        else if (step >= unit.NextAttack)
            BeginAttack(unit, target);
    }

    FightUnit? ChooseTarget(FightUnit unit)
    {
        if (unit.Target is { IsAlive: true } current && step >= current.HiddenUntil && unit.Reaches(current))
            return current;

        FightUnit? nearest = null;
        var best = int.MaxValue;
        foreach (var other in units)
        {
            if (other.Side == unit.Side || !other.IsAlive || step < other.HiddenUntil)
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
            sink?.TargetChosen(unit.Number, nearest.Number);
        }
        return nearest;
    }

    void Walk(FightUnit unit)
    {
        var next = FightBoard.None;
        if (unit.Row.CanMove)
        {
            var goals = 0UL;
            foreach (var other in units)
                if (other.Side != unit.Side && other.IsAlive)
                    goals |= unit.Reach[other.Cell];
            next = board.StepTowards(unit.Cell, goals, asVisitor: unit.Side == 1);
        }
        if (next == FightBoard.None)
        {
            unit.BusyUntil = step + WaitWithoutWay;
            return;
        }
        unit.BusyUntil = step + (FightBoard.Distance2(unit.Cell, next) == 1 ? StraightMove : SlantingMove);
        Place(unit, next);
        sink?.UnitWalks(unit.Number, next & 7, next >> 3);
    }

    void Place(FightUnit unit, int cell)
    {
        board.Leave(unit.Cell);
        board.Take(cell);
        unit.Cell = cell;
    }

    void Regenerate()
    {
        foreach (var unit in units)
        {
            if (!unit.IsAlive)
                continue;
            var amount = unit.Row.HpRecover * 100 + (long)unit.HpMax * unit.Mods[Mod.Regeneration] / Whole;
            if (amount > 0)
                Heal(unit, unit, amount);
        }
    }

    void Plan(int delay, FightEvent what) => events.Enqueue(what, (long)(step + Math.Max(1, delay)) << 32 | (uint)eventCount++);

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

    int PlayerOf(int side) => side == 0 ? setup.Home.Player : setup.Visitor.Player;

    FightResult Report()
    {
        var over = standing[0] == 0 || standing[1] == 0;
        var entrants = units.Where(unit => unit.LineupIndex >= 0).OrderBy(unit => unit.Side).ThenBy(unit => unit.LineupIndex);
        return new FightResult
        {
            Winner = over && standing[0] > 0 ? 0 : over && standing[1] > 0 ? 1 : -1,
            IsTimeOut = !over,
            Steps = step,
            Units = [.. entrants.Select(unit => unit.Report())],
        };
    }
}
