/*
 * Gives a skill object a ship of its own, an entity that travels in a straight line to the
 * object's place. Other code fills the two lists; ManualRun works them off with Launch and End and
 * then moves the ships by one logic step. AddPlayerCheck moves the ships of one board by extra
 * time. ChuanNode on the skill object is the link to its ship, and End needs it to hand over the
 * place and destroy the ship.
 */
namespace Mirevo.Client.Battle;

/// <summary>A ship runs from behind its caster onto the place of a skill object, in the steps of the fight.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleEnterGroup))]
[RunAfter(typeof(BattleCommandSystem))]
public sealed class ChuanZhangChuanMoveSystem : EntitySystem
{
    const int Everybody = -1;
    const float WayLength = 10;

    Query _ships = null!;
    Archetype _type = null!;

    public static ChuanZhangChuanMoveSystem? s_instance { get; private set; }

    /// <summary>Skill objects that wait for their ship.</summary>
    public List<Entity> createEntites { get; } = [];

    /// <summary>Those whose ship has to go.</summary>
    public List<Entity> disposeEntites { get; } = [];

    /// <summary>One step for all.</summary>
    public void ManualRun()
    {
        // Launching comes before ending: an object in both lists gets its ship and loses it in the
        // same step. The other way round End would find no ship, and the one launched later would
        // stay.
        foreach (var shot in createEntites)
            Launch(shot);
        createEntites.Clear();
        foreach (var shot in disposeEntites)
            End(shot);
        disposeEntites.Clear();
        // Ships launched in this step already move in it.
        Move(Everybody, BattleContextData.LOGIC_ELAPSE);
    }

    /// <summary>For the ships of a board whose fight catches up.</summary>
    /// <param name="time">Seconds.</param>
    public void AddPlayerCheck(int index, float time) => Move(index, time);

    /// <summary>The match is over.</summary>
    public void Clear()
    {
        // Waiting objects are dropped too, or they would launch ships in the next match.
        createEntites.Clear();
        disposeEntites.Clear();
        Entities.Destroy(_ships);
    }

    protected override void OnCreate()
    {
        s_instance = this;
        _ships = Find().With<ChuanMoveData, Position, AreaOwner>().Build();
        _type = Entities.GetArchetype(ComponentType.Of<Position>(), ComponentType.Of<Rotate>(), ComponentType.Of<Scale>(),
            ComponentType.Of<AreaOwner>(), ComponentType.Of<PerformerResLoadEnable>(), ComponentType.Of<RefreshTrans>(),
            ComponentType.Of<ChuanMoveData>(), ComponentType.Of<OtherResPath>());
    }

    /// <summary>
    /// Left empty so that ships move with the fight's steps and not with the frames.
    /// </summary>
    protected override void OnUpdate() { }

    protected override void OnDestroy() => s_instance = null;

    void Launch(Entity shot)
    {
        // Without a place there is nothing to run to, so no ship is made.
        if (!Entities.TryGet<Position>(shot, out var target))
            return;
        var caster = EffectOwners.SourceOf(shot, Entities);
        // Points from the target back to the caster. Two equal places would give a zero vector
        // that cannot be normalised, so a fixed direction stands in, as it does when the caster is
        // gone.
        var way = Entities.TryGet<Position>(caster, out var source) && source.position != target.position
            ? Vector3.Normalize(source.position - target.position)
            : -Vector3.UnitZ;
        // With the caster at z = 0 and the target at z = 4, way is -1 and the ship starts at 4 -
        // 10 = -6, behind the caster.
        var start = target.position + WayLength * way;
        var ship = Entities.Create(_type);
        Entities.Write<Position>(ship) = new Position { position = start };
        Entities.Write<Scale>(ship) = Entities.Get<Scale>(shot);
        Entities.Write<Rotate>(ship) = new Rotate { rotate = Facing.Along(-way), version = 1 };
        Entities.Write<AreaOwner>(ship) = Entities.Get<AreaOwner>(shot);
        // Without a row the time is 0, and Move then puts the ship on its target at once.
        Entities.Write<ChuanMoveData>(ship) = new ChuanMoveData
        {
            totalTime = SkillObjectConfigManager.TryGetRowOf(shot, Entities, out var row) ? row.duration : 0,
            startPosition = start, targetPosition = target.position,
        };
        // The ship loads its looks from this buffer; empty texts are left out.
        if (Entities.TryGet<EffectInfoConfigIndex>(shot, out var index) && EffectInfoRow.TryGet(index.configIndex, out var effect))
            foreach (var path in (ReadOnlySpan<string>)[effect.Files.SpecialEffectPartical, effect.Files.SpecialEffectMesh])
                if (!string.IsNullOrEmpty(path))
                    Entities.Buffer<OtherResPath>(ship)
                        .Add(new OtherResPath { resPath = StringMap.Instance.GetKey(SkinHelper.GetEffectSkinPathAutoCheck(path, shot)) });
        Entities.Add(shot, new ChuanNode { node = ship });
    }

    /// <summary>What follows begins where the ship has come to.</summary>
    void End(Entity shot)
    {
        if (!Entities.TryGet<ChuanNode>(shot, out var ship))
            return;
        if (Entities.Has<Position>(shot) && Entities.TryGet<Position>(ship.node, out var place))
        {
            // Has to happen before the ship is destroyed below, as its components are read here.
            Entities.Write<Position>(shot) = place;
            Entities.Write<Rotate>(shot) = Entities.Get<Rotate>(ship.node);
            Entities.Write<Scale>(shot) = Entities.Get<Scale>(ship.node);
        }
        Entities.Remove<ChuanNode>(shot);
        Entities.Destroy(ship.node);
    }

    void Move(int player, float time)
    {
        foreach (var chunk in _ships)
        {
            var owners = chunk.Read<AreaOwner>();
            var ways = chunk.Write<ChuanMoveData>();
            var places = chunk.Write<Position>();
            for (var i = 0; i < ways.Length; i++)
            {
                // Ships of other boards keep their time, so one board can catch up alone.
                if (player != Everybody && owners[i].index != player)
                    continue;
                ref var way = ref ways[i];
                // Capped at totalTime, so a ship stops at its target. With 2 s in all and .5 s
                // gone it has made a quarter of the way, from z = -6 to -3.5 if the target is at
                // 4.
                way.currentTime = Math.Min(way.currentTime + time, way.totalTime);
                places[i].position = way.totalTime > 0
                    ? Vector3.Lerp(way.startPosition, way.targetPosition, way.currentTime / way.totalTime) : way.targetPosition;
                // Goes up even for a ship that has arrived.
                places[i].version++;
            }
        }
    }
}
