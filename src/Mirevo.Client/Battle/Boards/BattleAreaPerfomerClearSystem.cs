/*
 * Takes effects and models off their figures once these are hidden or being removed, or a skill is
 * over. Each update walks the attached entities, and Check queues an entity for the pool, puts it
 * in _leaving or lets it be. After the walk, Leave gives shots and trails some time to fade and
 * queues the rest.
 */
namespace Mirevo.Client.Battle;

/// <summary>Gives figures and effects back whose board is no longer watched, or that have nothing left to show.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleAreaPerformerVisbleSystem))]
public sealed class BattleAreaPerfomerClearSystem : EntitySystem
{
    /// <summary>Shots stay where they hit.</summary>
    const float DriftSpeed = .001f;

    /// <summary>
    /// Filled during the walk over the chunks and worked off after it, so nothing is detached in
    /// between.
    /// </summary>
    readonly List<Entity> _leaving = [];
    Query _shown = null!;
    EndOfFrameFreePoolSystem _freeSystem = null!;
    BattleResControlEndOfFrame _commands = null!;

    protected override void OnCreate()
    {
        // An entity to which Keep has given its time drops out here, so its shot or trail is not
        // let go twice.
        _shown = Find().With<AreaPerformerData, PoolNodePerformer>().Without<AutoDestroyKeepTime>().Build();
        _freeSystem = World.GetOrCreate<EndOfFrameFreePoolSystem>();
        _commands = World.GetOrCreate<BattleResControlEndOfFrame>();
    }

    protected override void OnUpdate()
    {
        foreach (var chunk in _shown)
        {
            var figures = chunk.Read<AreaPerformerData>();
            var isPiece = chunk.Has<ChessModelData>();
            for (var i = 0; i < figures.Length; i++)
                Check(chunk.Entities[i], figures[i].attachEntity, isPiece);
        }
        foreach (var entity in _leaving)
            Leave(entity);
        _leaving.Clear();
    }

    void Check(Entity entity, Entity shown, bool isPiece)
    {
        // The order matters: a hidden figure frees at once what hangs on it, with no time to fade.
        // A visible character keeps its model and effects even with RemoveState, which counts just
        // for other figures.
        if (!Entities.Has<VisibleState>(shown))
            _freeSystem.mainThreadFreeQueueNodes.Enqueue(entity);
        else if (Entities.Has<CharacterPerformerType>(shown))
        {
            // what a skill put on its caster ends with the skill
            if (!isPiece && Entities.TryGet<SkillUseState>(shown, out var skill) && skill.isSkillComplete)
                _freeSystem.mainThreadFreeQueueNodes.Enqueue(entity);
        }
        else if (Entities.Has<RemoveState>(shown))
            _leaving.Add(entity);
    }

    void Leave(Entity entity)
    {
        if (Entities.GetObject<BulletPerformer>(entity) is { } shot)
        {
            shot.OnDetachEntity(DriftSpeed);
            Keep(entity, shot.ExtAliveTime);
        }
        else if (Entities.GetObject<TrailParticleSystemDestroy>(entity) is { } trail)
        {
            trail.StartTrailDispose();
            Keep(entity, trail.time);
        }
        else
            _freeSystem.mainThreadFreeQueueNodes.Enqueue(entity);
    }

    void Keep(Entity entity, float seconds) =>
        _commands.AddComponentData(entity, new AutoDestroyKeepTime { destroyTime = seconds, isUsedPool = true }, false);
}
