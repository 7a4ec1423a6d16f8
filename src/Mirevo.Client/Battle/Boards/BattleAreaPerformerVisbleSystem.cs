/*
 * Keeps VisibleState in step with the boards being watched. New entities and those of boards
 * reported through AddDirtyScene get VisibleDirtyFlag, and Check compares just these with the bits
 * of visibleFlag. Without culling, Check sets VisibleState itself; with culling it sets
 * CullVisible, and CheckDistance then gives or takes VisibleState by distance. Short effects are
 * cleared last, when the new visibility is already in place.
 */
namespace Mirevo.Client.Battle;

/// <summary>
/// Decides what is shown: everything on the boards that are being watched. Two boards side by side would be too much, so there only
/// what is near the watched one counts.
/// </summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleResControlGroup))]
public sealed class BattleAreaPerformerVisbleSystem : EntitySystem
{
    const float ViewRadius = 9.5f;

    readonly List<int> _dirtyScene = [];
    Query _new = null!, _clean = null!, _dirty = null!, _near = null!, _timed = null!;
    BattleRefreshTransformSystem _transforms = null!;
    bool _isClearAuto;

    /// <summary>Known to this system.</summary>
    struct AreaRangeManaged : IEntityData;

    /// <summary>On a watched board, so its distance is checked.</summary>
    struct CullVisible : IEntityData;

    public void AddDirtyScene(int index)
    {
        if (!_dirtyScene.Contains(index))
            _dirtyScene.Add(index);
        _isClearAuto = true;
    }

    /// <summary>Ends all short effects, as they belong to what was watched before.</summary>
    public void SetForceClearAutoDestroy() => _isClearAuto = true;

    protected override void OnCreate()
    {
        _new = Find().With<PerformerResLoadEnable, AreaOwner>().Without<AreaRangeManaged>().Build();
        // Those that carry the flag already are left out, as they will be checked anyway.
        _clean = Find().With<AreaRangeManaged, AreaOwner>().Without<VisibleDirtyFlag>().Build();
        _dirty = Find().With<AreaRangeManaged, VisibleDirtyFlag, AreaOwner>().Build();
        _near = Find().With<CullVisible, AreaOwner>().Without<RemoveState>().Build();
        // What has already been told to end is left out, so it isn't marked again.
        _timed = Find().With<AutoDestroyKeepTime>().Without<AutoDestroyForceClear>().Build();
        _transforms = World.GetOrCreate<BattleRefreshTransformSystem>();
    }

    protected override void OnUpdate()
    {
        if (!_new.IsEmpty)
        {
            // Has to come first, because AreaRangeManaged takes the entities out of _new.
            Entities.Add<VisibleDirtyFlag>(_new);
            Entities.Add<AreaRangeManaged>(_new);
        }
        if (_dirtyScene.Count > 0)
            MarkDirty();
        var battle = BattleWorld.instance;
        // Without a battle no bit is set, so whatever is dirty gets hidden.
        var flag = battle?.cppCoreDefine?.visibleFlag ?? 0;
        if (battle is { isEnableCullGroup: true } && battle.battleClientData.currentLockPlayer != -1 && _transforms.sharedPos1.Count > 0)
        {
            if (!_dirty.IsEmpty)
                Check<CullVisible>(flag);
            // Done each frame, dirty or not, since figures move in and out of the radius.
            CheckDistance(battle.battleClientData.currentLockPlayer);
        }
        else if (!_dirty.IsEmpty)
            Check<VisibleState>(flag);
        if (_isClearAuto)
            ClearAuto(battle);
    }

    void MarkDirty()
    {
        using var found = new RawList<Entity>(Lifetime.Job);
        foreach (var chunk in _clean)
        {
            var owners = chunk.Read<AreaOwner>();
            for (var i = 0; i < owners.Length; i++)
                if (_dirtyScene.Contains(owners[i].index))
                    found.Add(chunk.Entities[i]);
        }
        _dirtyScene.Clear();
        Entities.Add<VisibleDirtyFlag>(found);
    }

    /// <summary>Gives or takes the mark of watched boards.</summary>
    void Check<T>(int visibleFlag)
    {
        // Marks are asked of a whole chunk, so they are changed after the walk and not during it.
        using var shown = new RawList<Entity>(Lifetime.Job);
        using var hidden = new RawList<Entity>(Lifetime.Job);
        foreach (var chunk in _dirty)
        {
            var owners = chunk.Read<AreaOwner>();
            var isMarked = chunk.Has<T>();
            var isShown = chunk.Has<VisibleState>();
            var isLeaving = chunk.Has<RemoveState>();
            for (var i = 0; i < owners.Length; i++)
            {
                // One bit for each board: board 3 has the mask 8, so a flag of 9 means that boards
                // 0 and 3 are watched.
                var isWatched = (visibleFlag & 1 << (owners[i].index & 31)) != 0;
                // What is being removed is not shown anew, but it can still be hidden. There
                // isShown counts too, for an entity that got VisibleState without the mark T, as
                // when culling has just begun.
                if (isWatched && !isMarked && !isLeaving)
                    shown.Add(chunk.Entities[i]);
                else if (!isWatched && (isMarked || isShown))
                    hidden.Add(chunk.Entities[i]);
            }
        }
        // Has to wait until the walk is done, as it empties _dirty.
        Entities.Remove<VisibleDirtyFlag>(_dirty);
        Entities.Add<T>(shown);
        Entities.Remove<T>(hidden);
        // With CullVisible as T, the entity must also lose what CheckDistance gave it, because
        // without the mark _near no longer finds it.
        Entities.Remove<VisibleState>(hidden);
    }

    void CheckDistance(int lockPlayer)
    {
        var centre = BattleWorld.instance!.battleClientData.OffsetOf(lockPlayer);
        using var shown = new RawList<Entity>(Lifetime.Job);
        using var hidden = new RawList<Entity>(Lifetime.Job);
        foreach (var chunk in _near)
        {
            var owners = chunk.Read<AreaOwner>();
            var isShown = chunk.Has<VisibleState>();
            for (var i = 0; i < owners.Length; i++)
            {
                var entity = chunk.Entities[i];
                // Just a change is noted, so a frame in which nothing crosses the radius alters
                // nothing.
                if (IsNear(entity, owners[i].index, centre) == isShown)
                    continue;
                if (isShown)
                    hidden.Add(entity);
                else
                    shown.Add(entity);
            }
        }
        Entities.Add<VisibleState>(shown);
        Entities.Remove<VisibleState>(hidden);
    }

    /// <summary>A buff is where its owner is. What has no place is near.</summary>
    bool IsNear(Entity entity, int area, Vector3 centre)
    {
        if (!Entities.TryGet<Position>(entity, out var place)
            && !(Entities.TryGet<BuffPerformerType>(entity, out var buff) && Entities.TryGet(buff.targetEntity, out place)))
            return true;
        Entities.TryGet<RefreshTrans>(entity, out var kind);
        var way = _transforms.PlaceOf(kind.type, area, place.position) - centre;
        // Height is ignored, and comparing squares spares the root: 7 and 6 give 85, within 90.25;
        // 8 and 6 give 100, too far.
        return way.X * way.X + way.Z * way.Z <= ViewRadius * ViewRadius;
    }

    /// <summary>What is on a figure that stays in view goes on.</summary>
    void EndTimed()
    {
        using var ended = new RawList<Entity>(Lifetime.Job);
        foreach (var chunk in _timed)
        {
            // The query doesn't ask for AreaPerformerData, so this can be empty for effects that
            // hang on no figure. Those end too.
            var figures = chunk.Read<AreaPerformerData>();
            for (var i = 0; i < chunk.Entities.Length; i++)
                if (figures.Length == 0 || !Entities.Has<VisibleState>(figures[i].attachEntity))
                    ended.Add(chunk.Entities[i]);
        }
        Entities.Add<AutoDestroyForceClear>(ended);
    }

    void ClearAuto(BattleWorld? battle)
    {
        _isClearAuto = false;
        EndTimed();
        // The short effects have ended by now in any case; the switch is announced just when
        // somebody is watched.
        if (battle == null || BattleLogicHelper.LockPlayer == null)
            return;
        var change = new PlayerSwitchEvent { IsLock = true, Id = (uint)battle.battleClientData.currentLockPlayer };
        battle.battleData.batteEventQueue.DispatchPlayerSwitchEvent(ref change);
    }
}
