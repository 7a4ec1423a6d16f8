/*
 * Loads up to two extra resources per SKEffectInfo, a mesh and a particle effect, from the config
 * row. For skill objects Load takes the nodes from the pool, and Run passes them to Begin, which
 * binds them to the source. For fighters and other owners it gives the paths to the binding
 * system, which needs no Begin. LoadComplete marks owners that are served and is dropped when they
 * are no longer visible; a fighter's request is removed instead.
 */
namespace Mirevo.Client.Battle;

/// <summary>Loads the special figures and effects that some skills show beside the usual ones.</summary>
[BattleSystem]
public sealed class BattleSKAnimationEffectInfoSystem : EffectSystem
{
    const float KeepTime = 5;

    Query _loadingGroup = null!, _visibleRemoveGroup = null!;
    CreateSceneObjectExFromPool<(Entity Owner, SKEffectInfo Info)> _createAction = null!;

    struct LoadComplete : IEntityData;

    protected override void OnCreate()
    {
        // Owners with RemoveState are left out altogether, so nothing is started for one that is
        // ending.
        _loadingGroup = Find().With<VisibleState, SKEffectInfo>().Without<RemoveState, LoadComplete>().Build();
        _visibleRemoveGroup = Find().With<LoadComplete>().Without<VisibleState>().Build();
        _createAction = new(Entities, Begin);
    }

    protected override void OnUpdate()
    {
        foreach (var owner in _loadingGroup.Each())
            Load(owner, Entities.Get<SKEffectInfo>(owner));
        _createAction.Run();
        if (!_visibleRemoveGroup.IsEmpty)
            Entities.Remove<LoadComplete>(_visibleRemoveGroup);
    }

    void Load(Entity owner, SKEffectInfo info)
    {
        if (!EffectInfoRow.TryGet(info.configIndex, out var row))
            return;
        var isFighter = Entities.Has<CharacterPerformerType>(owner);
        // Empty entries are dropped, which leaves none, one or two paths.
        string[] paths = [.. new[] { row.Files.SpecialEffectMesh, row.Files.SpecialEffectPartical }
            .Where(path => !string.IsNullOrEmpty(path)).Select(path => SkinHelper.GetEffectSkinPathAutoCheck(path, owner))];
        // Only skill objects wait here until the resources are loaded. An empty list passes the
        // check, so an owner without paths is marked at once.
        if (Entities.Has<SkillObjectPerformerType>(owner))
        {
            if (!Array.TrueForAll(paths, PoolResProcessor.CheckComplete))
                return; // both appear together
            foreach (var path in paths)
                if (PoolResProcessor.AllocateNodeAsync(path).asset is { node: not null } pooled)
                    _createAction.Add(pooled, (owner, info));
        }
        else
            foreach (var path in paths)
                Binding.PushAutoDestroyCharacterBindEffect(isFighter ? owner : info.targetEntity, row.Data.LocationRule,
                    EffectBindSocket.None, path, default, KeepTime, AttachBonePositionComponent.FollowAll, null, null);
        // A fighter's request is used up so that its next skill can bring a new one.
        if (isFighter)
            Commands.RemoveComponent<SKEffectInfo>(owner, false);
        else
            Commands.AddComponent<LoadComplete>(owner, false);
    }

    /// <summary>
    /// Only nodes of skill objects come here. The keep time of 0 sets no limit, unlike the 5
    /// seconds that the other owners' effects get.
    /// </summary>
    void Begin(ref Entity effect, ref (Entity Owner, SKEffectInfo Info) made)
    {
        var (owner, info) = made;
        Commands.AddComponentData(effect, new AreaPerformerData { attachEntity = owner }, false);
        if (EffectInfoRow.TryGet(info.configIndex, out var row))
            Binding.PushEffectCreate(EffectOwners.SourceOf(owner, Entities), row.SocketOf(info.index), false, effect, 0);
    }
}
