namespace Mirevo.Client.Battle;

/// <summary>Loads the special figures and effects that some skills show beside the usual ones.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleAreaPerformerVisbleSystem))]
[RunBefore(typeof(BattleEndEffectInfoSystem))]
public sealed class BattleSKAnimationEffectInfoSystem : EntitySystem
{
    const float KeepTime = 5;

    Query _loadingGroup = null!, _visibleRemoveGroup = null!;
    CreateSceneObjectExFromPool<(Entity Owner, SKEffectInfo Info)> _createAction = null!;
    ForeachIter<(Entity Owner, SKEffectInfo Info)> _begin = null!;
    BattleBindPerformerSystem _binding = null!;
    BattleResControlEndOfFrame _commands = null!;

    struct LoadComplete : IEntityData;

    protected override void OnCreate()
    {
        _loadingGroup = Find().With<VisibleState, SKEffectInfo>().Without<RemoveState, LoadComplete>().Build();
        _visibleRemoveGroup = Find().With<LoadComplete>().Without<VisibleState>().Build();
        _createAction = new(Entities);
        _begin = Begin;
        _binding = World.GetOrCreate<BattleBindPerformerSystem>();
        _commands = World.GetOrCreate<BattleResControlEndOfFrame>();
    }

    protected override void OnUpdate()
    {
        foreach (var owner in _loadingGroup.Each()) Load(owner, Entities.Get<SKEffectInfo>(owner));
        _createAction.Run(_begin);
        if (!_visibleRemoveGroup.IsEmpty) Entities.Remove<LoadComplete>(_visibleRemoveGroup);
    }

    void Load(Entity owner, SKEffectInfo info)
    {
        if (!EffectInfoRow.TryGet(info.configIndex, out var row)) return;
        var isFighter = Entities.Has<CharacterPerformerType>(owner);
        string[] paths = [.. new[] { row.Files.SpecialEffectMesh, row.Files.SpecialEffectPartical }
            .Where(path => !string.IsNullOrEmpty(path)).Select(path => SkinHelper.GetEffectSkinPathAutoCheck(path, owner))];
        if (Entities.Has<SkillObjectPerformerType>(owner))
        {
            if (!Array.TrueForAll(paths, PoolResProcessor.CheckComplete)) return; // both appear together
            foreach (var path in paths)
                if (PoolResProcessor.AllocateNodeAsync(path).asset is { node: not null } pooled) _createAction.Add(pooled, (owner, info));
        }
        else
            foreach (var path in paths)
                _binding.PushAutoDestroyCharacterBindEffect(isFighter ? owner : info.targetEntity, row.Data.LocationRule,
                    EffectBindSocket.None, path, default, KeepTime, AttachBonePositionComponent.FollowAll, null, null);
        if (isFighter) _commands.RemoveComponent<SKEffectInfo>(owner, false);
        else _commands.AddComponent<LoadComplete>(owner, false);
    }

    void Begin(ref Entity effect, ref (Entity Owner, SKEffectInfo Info) made)
    {
        var (owner, info) = made;
        _commands.AddComponentData(effect, new AreaPerformerData { attachEntity = owner }, false);
        if (EffectInfoRow.TryGet(info.configIndex, out var row))
            _binding.PushEffectCreate(EffectOwners.SourceOf(owner, Entities), row.SocketOf(info.index), false, effect, 0);
    }
}
