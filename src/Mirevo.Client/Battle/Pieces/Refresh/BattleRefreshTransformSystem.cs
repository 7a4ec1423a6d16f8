/*
 * Copies position, rotation and scale from battle entities to the nodes of their figures, each
 * under its own version so that unchanged values cost no write. OnUpdate walks the figures, and
 * PlaceOf turns a battle position into a scene position according to the entity's RefreshTrans
 * type. The lists of shared places are filled by FindSharedPlaces; while the cull group is
 * enabled, no figure is placed before they are there. Figures with DisableRefreshTrans are left
 * alone.
 */
namespace Mirevo.Client.Battle;

/// <summary>Puts the figures where the battle says, on whichever board they are shown.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleRefreshPerformerGroup))]
public sealed class BattleRefreshTransformSystem : EntitySystem
{
    /// <summary>Of a board, in cells.</summary>
    const float Middle = 3.5f;

    /// <summary>
    /// Half a turn about the vertical axis: sin 90° = 1 in Y and cos 90° = 0 in W.
    /// </summary>
    static readonly Quaternion _halfTurn = new(0, 1, 0, 0);

    Query _figures = null!;

    /// <summary>
    /// Places for what team mates lend each other, beside the left and the right board. Empty until the boards are there.
    /// </summary>
    public List<Vector3> sharedPos1 { get; } = [];

    /// <inheritdoc cref="sharedPos1"/>
    public List<Vector3> sharedPos2 { get; } = [];

    /// <summary>The place in the scene for a position of the battle.</summary>
    public Vector3 PlaceOf(RefreshTrans.Type type, int area, Vector3 position)
    {
        // Needs a running battle; OnUpdate checks for one before it calls this.
        ref var client = ref BattleWorld.instance!.battleClientData;
        switch (type)
        {
            case RefreshTrans.Type.SCENE_GRID:
                return BattlePositionHelper.ComputeScenePosition(area, position, client.sceneOffsetMap, client.playerInvertMap);
            case RefreshTrans.Type.BAG:
                return BattlePositionHelper.ComputeBagPosition(position, client.OffsetOf(area));
            case RefreshTrans.Type.SCENE:
                return position + client.OffsetOf(area);
            case RefreshTrans.Type.SHARED_1 or RefreshTrans.Type.SHARED_2:
                var places = type == RefreshTrans.Type.SHARED_1 ? sharedPos1 : sharedPos2;
                // X is the slot number: 2.7 gives slot 2. Floor sends -0.5 to -1, which is out of
                // range, where a plain cast would give slot 0. A slot without a place leaves the
                // position as it is.
                return (int)MathF.Floor(position.X) is var slot && slot >= 0 && slot < places.Count ? places[slot] : position;
            default:
                return position;
        }
    }

    protected override void OnCreate() => _figures = Find().With<AreaPerformerData, Node>().Without<DisableRefreshTrans>().Build();

    protected override void OnUpdate()
    {
        if (BattleWorld.instance is not { } battle)
            return;
        // Leaving here stores no versions, so every pending change is still applied in a later
        // update.
        if (battle.isEnableCullGroup && sharedPos1.Count == 0 && !FindSharedPlaces())
            return; // a figure is put in its place once, when that changes
        ref var client = ref battle.battleClientData;
        var (positions, turns, sizes) = (Entities.Lookup<Position>(), Entities.Lookup<Rotate>(), Entities.Lookup<Scale>());
        var (owners, kinds, pieces) = (Entities.Lookup<AreaOwner>(), Entities.Lookup<RefreshTrans>(), Entities.Lookup<ChessPerformer>());
        foreach (var chunk in _figures)
        {
            var nodes = chunk.Objects<Node>();
            var figures = chunk.Write<AreaPerformerData>();
            // The query does not ask for heights, own sizes or bodies, so a chunk may lack them;
            // their length is tested before they are indexed.
            var heights = chunk.Read<LocalY>();
            var ownSizes = chunk.Read<LocalScale>();
            var bodies = chunk.Objects<CharacterPerformer>();
            for (var i = 0; i < figures.Length; i++)
            {
                ref var figure = ref figures[i];
                if (nodes[i] is not { IsDestroyed: false } node)
                    continue;
                var shown = figure.attachEntity;
                // Without a RefreshTrans the version is not taken over, and the position is tried
                // again in the next update.
                if (positions.TryGet(shown, out var place) && place.version != figure.posVersion && kinds.TryGet(shown, out var kind))
                {
                    var scenePlace = PlaceOf(kind.type, AreaOf(shown), place.position);
                    if (heights.Length > 0)
                        scenePlace.Y += heights[i].initY;
                    (node.Position, figure.posVersion) = (scenePlace, place.version);
                }
                if (turns.TryGet(shown, out var turn) && turn.version != figure.rotateVersion)
                {
                    var isWaiting = pieces.Has(shown);
                    // Entities with a ChessPerformer keep their own rotation even on an inverted
                    // board.
                    var isTurned = !isWaiting && client.IsInverted(AreaOf(shown));
                    (node.Rotation, figure.rotateVersion) = (isTurned ? _halfTurn * turn.rotate : turn.rotate, turn.version);
                    // The side is judged by the battle's position, and an inverted board swaps it:
                    // X = 2 gives true on a normal board and false on an inverted one.
                    if (bodies.Length > 0)
                        bodies[i]?.Show(isWaiting ? Facing.Waiting : Facing.WithFace(node.Rotation, place.position.X < Middle != isTurned));
                }
                // The battle's scale multiplies the figure's own: 2 on a figure of 1.5 gives 3.
                if (sizes.TryGet(shown, out var size) && size.version != figure.scaleVersion)
                    (node.LocalScale, figure.scaleVersion) =
                        (ownSizes.Length > 0 ? size.scale * ownSizes[i].localScale : size.scale, size.version);
            }
        }

        // An entity without an owner counts as area -1.
        int AreaOf(Entity shown) => owners.TryGet(shown, out var owner) ? owner.index : -1;
    }

    bool FindSharedPlaces()
    {
        if (SceneTemplatesArea.Instance is not { } area)
            return false;
        // The objects have to be created before they are read. The first half goes to the left
        // list and the rest to the right, so 16 objects give 8 and 8.
        area.CreateShareArea();
        for (var i = 0; i < area.ShareObjs.Count; i++)
            (i < area.ShareObjs.Count / 2 ? sharedPos1 : sharedPos2).Add(area.ShareObjs[i].Position);
        return true;
    }
}
