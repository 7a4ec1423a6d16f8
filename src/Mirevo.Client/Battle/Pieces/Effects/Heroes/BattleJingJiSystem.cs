/*
 * Puts one pooled thorn on the target's figure for each entry of its JingJiConfig. OnUpdate waits
 * until the figure and the resource are there, collects the nodes and marks the owner; Begin then
 * ties each thorn to its bone and gives it a random length and speed. The growing itself is left
 * to whatever reads InterpolationTime and ScaleInterpolation.
 */
namespace Mirevo.Client.Battle;

/// <summary>Lets thorns grow out of a figure.</summary>
[BattleSystem]
public sealed class BattleJingJiSystem : EffectSystem
{
    const string RES_NAME = "effect/templates/battle/h074:h074s1_fx_skill";
    const float FirstLength = .01f, ShortestTime = .2f, LongestTime = .51f;

    Query _loading = null!;
    CreateSceneObjectExFromPool<(Entity Owner, Node Figure, JingjiInfo Thorn)> _create = null!;

    /// <summary>The thorns are there, or the figure has none.</summary>
    struct LoadComplete : IEntityData;

    protected override void OnCreate()
    {
        _loading = Find().With<VisibleState, JingJiDataEffectInfo>().Without<LoadComplete, RemoveState>().Build();
        _create = new(Entities, Begin);
    }

    protected override void OnUpdate()
    {
        foreach (var owner in _loading.Each())
        {
            // The target may not have its figure yet. The owner is left unmarked and tried again
            // in the next update.
            if (!Entities.TryGet<SinglePerformerData>(Entities.Get<JingJiDataEffectInfo>(owner).targetEntity, out var shown)
                || !Entities.Exists(shown.model) || Entities.GetObject<Node>(shown.model) is not { } figure)
                continue;
            var path = SkinHelper.GetEffectSkinPathAutoCheck(RES_NAME, owner);
            // Checked before any node is taken, so that the thorns of a figure come together and a
            // retry takes none twice.
            if (!PoolResProcessor.CheckComplete(path))
                continue;
            foreach (var thorn in figure.Get<JingJiConfig>()?.infoArray ?? [])
                if (PoolResProcessor.AllocateNodeAsync(path).asset is { node: { } node } pooled)
                {
                    node.GetOrAdd<AttachBonePositionComponent>();
                    _create.Add(pooled, (owner, figure, thorn));
                }
            // Also reached by a figure without JingJiConfig, which would otherwise be asked for
            // ever. Nothing in this class removes the mark, so an owner grows thorns once.
            Commands.AddComponent<LoadComplete>(owner, false);
        }
        _create.Run();
    }

    void Begin(ref Entity effect, ref (Entity Owner, Node Figure, JingjiInfo Thorn) made)
    {
        var (owner, figure, thorn) = made;
        Commands.AddComponentData(effect, new AreaPerformerData { attachEntity = owner }, false);
        Commands.AddComponent<DisableRefreshTrans>(effect, false);
        var node = Entities.GetObject<Node>(effect)!;
        // If the figure lacks the named bone, the thorn follows the figure's root instead.
        var follower = node.GetOrAdd<AttachBonePositionComponent>();
        (follower.attachTransform, follower.offset, follower.flag) = (CommonHelper.FindRecurveChild(figure, thorn.boneName) ?? figure,
            thorn.localPosition, AttachBonePositionComponent.FollowAll);
        node.Rotation = Facing.Along(thorn.forward);
        // The random length goes on the child, because the node's own scale is animated to one and
        // would wipe it out.
        if (node.Children.FirstOrDefault() is { } shape)
            shape.LocalScale = shape.LocalScale with { Z = Rand.Shared.Value() };
        // A draw of .5 gives .2 + .31 * .5 = .355 s, so the thorns do not all finish at once.
        Commands.AddComponentData(effect,
            new InterpolationTime { time = float.Lerp(ShortestTime, LongestTime, Rand.Shared.Value()) }, false);
        // Starts almost flat along Z, the way the thorn points, and ends at full scale.
        Commands.AddComponentData(effect, new ScaleInterpolation { startScale = node.LocalScale with { Z = FirstLength },
            endScale = Vector3.One }, false);
    }
}
