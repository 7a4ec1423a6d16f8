/*
 * Turns loaders, entities with AutoLoadNode and AutoDestroyKeepTime, into pooled objects with
 * entities of their own and a limited life. Load collects the objects that have come, and
 * _createAction makes their entities and calls Begin, which places each one and hands it the
 * loader's remaining time. CountDown then runs for loaders and finished objects alike: objects go
 * to the queue of _freeSystem, loaders are destroyed through _clearSystem. ForceClear marks
 * entities so that CountDown ends them whatever their time.
 */
namespace Mirevo.Client.Battle;

/// <summary>Loads effects that live only for a while, and ends whatever has lived long enough.</summary>
public sealed class AutoDestroySystem : EntitySystem
{
    Query _loading = null!, _running = null!, _unforced = null!;
    AttachBonePositionSystem _attachSystem = null!;
    EndOfFrameSystem _clearSystem = null!;
    EndOfFrameFreePoolSystem _freeSystem = null!;
    CreateSceneObjectExFromPool<Entity> _createAction = null!;

    /// <param name="isManulRun">Ends everything now, not with the next update.</param>
    public void ForceClear(bool isManulRun)
    {
        Entities.Add<AutoDestroyForceClear>(_unforced);
        if (isManulRun)
            Update();
    }

    protected override void OnCreate()
    {
        // A marked loader no longer asks for an object; CountDown still finds it through _running
        // and ends it.
        _loading = Find().With<AutoLoadNode, AutoDestroyKeepTime>().Without<AutoDestroyForceClear>().Build();
        _running = Find().With<AutoDestroyKeepTime>().Build();
        _unforced = Find().With<AutoDestroyKeepTime>().Without<AutoDestroyForceClear>().Build();
        _attachSystem = World.GetOrCreate<AttachBonePositionSystem>();
        _clearSystem = World.GetOrCreate<EndOfFrameSystem>();
        _freeSystem = World.GetOrCreate<EndOfFrameFreePoolSystem>();
        _createAction = new(Entities, Begin);
    }

    protected override void OnUpdate()
    {
        if (!_loading.IsEmpty)
            Load();
        foreach (var chunk in _running)
            CountDown(chunk);
    }

    void Load()
    {
        using var served = new RawList<Entity>(Lifetime.Job);
        foreach (var entity in _loading.Each())
        {
            // No callback is passed, so nothing is queued: while the template loads, the node is
            // null and the loader asks again in the next update.
            var pooled = PoolResProcessor.AllocateNodeAsync(StringMap.Instance.GetValue(Entities.Get<AutoLoadNode>(entity).resPath)).asset;
            if (pooled.node is not { } node)
                continue;
            node.GetOrAdd<AttachBonePositionComponent>();
            _createAction.Add(pooled, entity);
            served.Add(entity);
        }
        if (served.Count == 0)
            return;
        // Must come before the loop below, as Begin still reads the loaders' components, which
        // that loop takes away.
        _createAction.Run();
        foreach (var entity in served)
        {
            if (Entities.Get<AutoLoadNode>(entity).isAutoDestroyLoadComplete)
                Entities.Destroy(entity);
            else
            {
                // The entity itself lives on, but without these two it neither loads again nor
                // counts down.
                Entities.Remove<AutoDestroyKeepTime>(entity);
                Entities.Remove<AutoLoadNode>(entity);
            }
        }
        _attachSystem.Update(); // so that nothing is seen in the wrong place
    }

    void Begin(ref Entity made, ref Entity loader)
    {
        var load = Entities.Get<AutoLoadNode>(loader);
        var (node, follower) = (Entities.GetObject<Node>(made)!, Entities.AddOrGetComponentObject<AttachBonePositionComponent>(made));
        if (Entities.TryGet<AutoLoadNodeParent>(loader, out var parent) && parent.parentHandle != 0)
        {
            // Fetching the object also removes the handle, so it serves only once. Of the load's
            // placing only the position counts here, as the offset from the parent.
            follower.attachTransform = EntityComponentObjectManager.instance.GetObjectByHandleAndRemove<Node>(parent.parentHandle);
            follower.type = AttachBonePositionComponent.Type.ATTACH_TO_PARENT;
            follower.flag = (int)AttachBonePositionComponent.AttachFlag.POSITION_SHIFT;
            follower.offset = load.position;
        }
        else
        {
            follower.attachTransform = null; // of its last use
            (node.LocalPosition, node.LocalRotation, node.LocalScale) = (load.position, load.rotate, load.scale);
        }
        // Loading time counts too: of 2 seconds, an object that took .5 to load has 1.5 left.
        _clearSystem.AddComponentData(made, Entities.Get<AutoDestroyKeepTime>(loader), false);
    }

    /// <summary>A loader that never got its object just ends.</summary>
    void CountDown(in Chunk chunk)
    {
        var times = chunk.Write<AutoDestroyKeepTime>();
        // Empty if the chunk's entities have no AutoLoadNodeParent, hence the check of its length
        // below.
        var parents = chunk.Read<AutoLoadNodeParent>();
        var (isForced, isLoader) = (chunk.Has<AutoDestroyForceClear>(), chunk.Has<AutoLoadNode>());
        for (var i = 0; i < times.Length; i++)
        {
            // With .05 left and updates of .02 it ends in the third, at -.01; exactly 0 ends it
            // too.
            if (!isForced && (times[i].destroyTime -= DeltaTime) > 0)
                continue;
            // A loader still found here has not been through Begin, so its parent's handle is
            // still registered and has to be removed along with it.
            if (!isLoader)
                _freeSystem.mainThreadFreeQueueNodes.Enqueue(chunk.Entities[i]);
            else if (_clearSystem.DestroyEntityIfExists(chunk.Entities[i], false) != EntityCommandResult.Fail && parents.Length > 0
                && parents[i].parentHandle != 0)
                EntityComponentObjectManager.instance.Remove(parents[i].parentHandle);
        }
    }
}
