/*
 * Builds up to four pieces from the four texts of one row. Load waits until the resources are
 * ready and takes the nodes, and _create passes them to Begin with their Piece. Begin binds three
 * of them to a figure and sets up the line with its two ends. Afterwards the owner is marked, or
 * loses its request if it is a fighter.
 */
namespace Mirevo.Client.Battle;

/// <summary>Ties two souls together: an effect on the ground, one on each of the two, and a line between them.</summary>
[BattleSystem]
public sealed class BattleLingHunShowWeiSystem : EffectSystem
{
    const float KeepTime = 5;

    /// <summary>
    /// Shared by the owners and filled anew for each, so that Load needs no new array. The places
    /// match the values of Piece.
    /// </summary>
    readonly string[] _paths = new string[4];
    Query _loading = null!;
    CreateSceneObjectExFromPool<(Entity Owner, Entity Target, Piece Piece)> _create = null!;

    /// <summary>
    /// The order is a rule: Load casts the place in _paths to this type.
    /// </summary>
    enum Piece { Ground, Own, Other, Line }

    protected override void OnCreate()
    {
        _loading = Find().With<VisibleState, LingHunShowWeiEffectInfoData>().Without<EffectLoadComplete, RemoveState>().Build();
        _create = new(Entities, Begin);
    }

    protected override void OnUpdate()
    {
        foreach (var owner in _loading.Each())
            Load(owner, Entities.Get<LingHunShowWeiEffectInfoData>(owner));
        _create.Run();
    }

    void Load(Entity owner, in LingHunShowWeiEffectInfoData info)
    {
        if (!EffectInfoRow.TryGet(info.configIndex, out var row))
            return;
        (_paths[0], _paths[1], _paths[2], _paths[3]) = (row.Files.ParticleTemplate, row.Files.ParticleTemplate_2,
            row.Files.ParticleTemplate_Advanced, row.Files.SpecialEffectPartical);
        // Empty texts stay as they are, since they mean that the row lacks this piece.
        for (var i = 0; i < _paths.Length; i++)
            if (!string.IsNullOrEmpty(_paths[i]))
                _paths[i] = SkinHelper.GetEffectSkinPathAutoCheck(_paths[i], owner);
        foreach (var path in _paths)
            if (!string.IsNullOrEmpty(path) && !PoolResProcessor.CheckComplete(path))
                return; // all appear together
        for (var i = 0; i < _paths.Length; i++)
        {
            if (string.IsNullOrEmpty(_paths[i]) || PoolResProcessor.AllocateNodeAsync(_paths[i]).asset is not { node: { } node } pooled)
                continue;
            // The line has no figure to sit on and is drawn by this component, so it must be there
            // before Begin runs.
            if ((Piece)i == Piece.Line)
                node.GetOrAdd<LineRendererBinder>();
            _create.Add(pooled, (owner, info.targetEntity, (Piece)i));
        }
        // The creator does not clear EffectLoadComplete, so a fighter marked with it would be
        // skipped at its next cast. Losing the request has the same effect for now and lets a new
        // one through.
        if (Entities.Has<CharacterPerformerType>(owner))
            Commands.RemoveComponent<LingHunShowWeiEffectInfoData>(owner, false); // until it casts again
        else
            Commands.AddComponent<EffectLoadComplete>(owner, false);
    }

    void Begin(ref Entity effect, ref (Entity Owner, Entity Target, Piece Piece) made)
    {
        var (owner, target, piece) = made;
        Commands.AddComponentData(effect, new AreaPerformerData { attachEntity = owner }, false);
        // The line starts hidden and gets its two ends. It is not given KeepTime, unlike the bound
        // pieces.
        if (piece == Piece.Line)
        {
            CommonHelper.SetEntityShowEnable(effect, Entities, false);
            Entities.Add(effect, new LineEffectData { startCharacterEntity = owner, endCharacterEntity = target });
        }
        else
            Binding.PushBindEffect(piece == Piece.Other ? target : owner, AttachTargetType.KeepWorld,
                piece == Piece.Ground ? EffectBindSocket.None : EffectBindSocket.e_spine, effect, default, true, KeepTime,
                AttachBonePositionComponent.FollowAll);
    }
}
