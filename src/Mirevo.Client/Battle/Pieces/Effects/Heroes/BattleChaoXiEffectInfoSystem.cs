/*
 * Loads up to two effects per owner from a row, the mesh and the sparks, for three kinds of owner
 * with a query each. Load takes nodes from the pool, _create hands them to Begin, and Begin ties
 * them to their owner and places them. LoadComplete keeps skill objects and buffs from loading
 * twice, while a caster loses its request instead. Changes made through Commands take effect at
 * the end of the step, so a new mark is not seen in the same update.
 */
namespace Mirevo.Client.Battle;

/// <summary>The tide: an area that grows around a skill object, effects where somebody stands who is hit, and on the caster.</summary>
[BattleSystem]
public sealed class BattleChaoXiEffectInfoSystem : EffectSystem
{
    Query _shots = null!, _spreading = null!, _spreads = null!, _buffs = null!, _casters = null!, _hidden = null!;
    CreateSceneObjectExFromPool<(Entity Owner, Entity Place, bool IsArea)> _create = null!;

    /// <summary>
    /// Marks an owner as served. It stays empty for buffs and for rows without a mesh, which Spread
    /// has to cope with.
    /// </summary>
    struct LoadComplete : IEntityData
    {
        /// <summary>The effect that grows, if there is one.</summary>
        public Entity targetEntity;
    }

    protected override void OnCreate()
    {
        _shots = Find().With<VisibleState, EffectInfoConfigIndex, ChaoXiSkillObjectEffectInfo>()
            .Without<RemoveState, LoadComplete>().Build();
        _spreading = Find().With<VisibleState, LoadComplete, SpreadCmd>().Without<RemoveState>().Build();
        _spreads = Find().With<ChaoXiSkillObjectEffectInfo, SpreadCmd>().Build();
        _buffs = Find().With<VisibleState, EffectInfoConfigIndex, ChaoXiBuffEffectInfo>().Without<RemoveState, LoadComplete>().Build();
        _casters = Find().With<VisibleState, ChaoXiSkillEffectInfo>().Without<RemoveState>().Build();
        _hidden = Find().With<LoadComplete>().Without<VisibleState>().Build();
        _create = new(Entities, Begin);
    }

    protected override void OnUpdate()
    {
        // This empty mark has to be queued before _create runs, because Begin queues the same
        // component with the area in it and must come last.
        foreach (var shot in _shots.Each())
            if (Load(shot, Entities.Get<EffectInfoConfigIndex>(shot).configIndex, default))
                Commands.AddComponent<LoadComplete>(shot, false);
        // The scale is a width, so a radius of 3 gives 6.
        foreach (var shot in _spreading.Each())
            Spread(shot, Entities.Get<SpreadCmd>(shot).radius * 2);
        // A command counts for one update. It is also taken from skill objects whose area is not
        // there yet.
        if (!_spreads.IsEmpty)
            Entities.Remove<SpreadCmd>(_spreads);
        // The carrier is passed as the place, so the effects stay at the cell where it stood when
        // they were made.
        foreach (var buff in _buffs.Each())
            if (Load(buff, Entities.Get<EffectInfoConfigIndex>(buff).configIndex, EffectOwners.CarrierOf(buff, Entities)))
                Commands.AddComponent<LoadComplete>(buff, false);
        // Removing the request rather than marking the fighter lets its next cast show the effects
        // again.
        foreach (var caster in _casters.Each())
            if (Load(caster, Entities.Get<ChaoXiSkillEffectInfo>(caster).configIndex, default))
                Commands.RemoveComponent<ChaoXiSkillEffectInfo>(caster, false);
        _create.Run();
        // Whoever goes out of sight loses the mark and loads anew when seen again.
        if (!_hidden.IsEmpty)
            Entities.Remove<LoadComplete>(_hidden);
    }

    /// <param name="place">Where the effects stay; without it they go along with their owner.</param>
    /// <returns>False while something is still loading.</returns>
    bool Load(Entity owner, int index, Entity place)
    {
        // Counts as done, or the owner would be tried again in each update.
        if (!EffectInfoRow.TryGet(index, out var row))
            return true;
        var (area, sparks) = (PathOf(row.Files.SpecialEffectMesh, owner), PathOf(row.Files.SpecialEffectPartical, owner));
        // Both have to be ready before either is taken; otherwise a retry would take the first one
        // a second time.
        if (area != null && !PoolResProcessor.CheckComplete(area) || sparks != null && !PoolResProcessor.CheckComplete(sparks))
            return false;
        if (area != null && PoolResProcessor.AllocateNodeAsync(area).asset is { node: not null } first)
            _create.Add(first, (owner, place, Entities.Has<ChaoXiSkillObjectEffectInfo>(owner)));
        if (sparks != null && PoolResProcessor.AllocateNodeAsync(sparks).asset is { node: not null } second)
            _create.Add(second, (owner, place, false));
        return true;
    }

    static string? PathOf(string path, Entity owner) =>
        string.IsNullOrEmpty(path) ? null : SkinHelper.GetEffectSkinPathAutoCheck(path, owner);

    void Begin(ref Entity effect, ref (Entity Owner, Entity Place, bool IsArea) made)
    {
        Commands.AddComponentData(effect, new AreaPerformerData { attachEntity = made.Owner }, false);
        if (Entities.GetObject<Node>(effect) is not { } node)
            return;
        node.LocalScale = Vector3.One;
        if (Entities.Has<Position>(made.Place))
            node.Position = BattleLogicHelper.GetAreaScenePosition(made.Place, Entities);
        // Remembers the area so that a later SpreadCmd can find it.
        if (made.IsArea)
            Commands.AddComponentData(made.Owner, new LoadComplete { targetEntity = effect }, false);
    }

    void Spread(Entity shot, float width)
    {
        var area = Entities.Get<LoadComplete>(shot).targetEntity;
        // The area may be none or destroyed by now; then there is nothing to widen.
        if (Entities.Exists(area) && Entities.GetObject<Node>(area) is { } node)
            node.LocalScale = new Vector3(width, 1, width);
    }
}
