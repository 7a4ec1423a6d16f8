/*
 * Keeps a pooled figure on each shop card that wants one. A card's ShopRoleNode is the wish and
 * its RoleNode the fulfilment, and the queries find work by comparing the two. OnUpdate loads
 * missing figures, lets _createAction call Begin to dress and place them, plays requested jumps,
 * and finally releases figures whose wish is gone. Nodes and paths are kept in
 * EntityComponentObjectManager, and the components hold only handles to them, which have to be
 * removed along with the component.
 */
namespace Mirevo.Client.Battle;

/// <summary>Lets figures stand on the cards of the shop.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
public sealed class BattleShopUINodeSystem : EntitySystem
{
    public static readonly NameHash ShopBorn = "shopborn";

    /// <summary>Figures may have been destroyed, and are then made anew.</summary>
    public bool checkRefresh;

    Query _wanted = null!, _jumping = null!, _left = null!, _shown = null!;
    BattleResControlEndOfFrame _commands = null!;
    CreateSceneObjectExFromPool<Entity> _createAction = null!;

    protected override void OnCreate()
    {
        _wanted = Find().With<ShopRoleNode>().Without<RoleNode>().Build();
        _jumping = Find().With<RoleNode, PlayBornCmd>().Build();
        _left = Find().With<RoleNode>().Without<ShopRoleNode>().Build();
        _shown = Find().With<RoleNode>().Build();
        _commands = World.GetOrCreate<BattleResControlEndOfFrame>();
        _createAction = new(Entities, Begin);
    }

    protected override void OnUpdate()
    {
        // Comes before loading: a released card loses its RoleNode, so _wanted finds it again in
        // the same update.
        if (checkRefresh)
            ForgetDestroyed();
        checkRefresh = false;
        foreach (var card in _wanted.Each())
            Load(card);
        _createAction.Run();
        foreach (var card in _jumping.Each())
            Jump(card);
        foreach (var card in _left.Each())
            Release(card);
    }

    void ForgetDestroyed()
    {
        foreach (var card in _shown.Each())
            if (!Entities.Exists(DataOf(card).roleEntity))
                Release(card);
    }

    void Load(Entity card)
    {
        var (place, path) =
            EntityComponentObjectManager.instance.GetObjectByHandle<ShopRoleNodeData>(Entities.Get<ShopRoleNode>(card).index)!;
        // A card that cannot be seen keeps its wish and is looked at again in the next update.
        if (place is not { IsDestroyed: false, ActiveInTree: true })
            return;
        var pooled = PoolResProcessor.AllocateNodeAsync(path).asset;
        // Until the pool has the model, the card stays in _wanted and asks again.
        if (pooled.node is not { } figure)
            return;
        // Jump reaches the animator through this component.
        figure.GetOrAdd<CharacterPerformer>();
        _createAction.Add(pooled, card);
    }

    void Begin(ref Entity model, ref Entity card)
    {
        var figure = Entities.GetObject<Node>(model)!;
        var place =
            EntityComponentObjectManager.instance.GetObjectByHandle<ShopRoleNodeData>(Entities.Get<ShopRoleNode>(card).index)!.attachNode;
        figure.SetLayerSimple(Layers.UI);
        UIBattleHelper.SetModelShader(figure, UIBattleHelper.ShaderModelType.UI, 0);
        figure.ResetTransfrom(place);
        // Comes after the reset, which would otherwise undo it. The offset grows with the scale:
        // 0.2 at scale 2 lifts the figure by 0.4. Without a config the figure stays as the reset
        // left it.
        if (UIBattleHelper.GetModelConfig(figure) is { } config)
        {
            figure.LocalScale = new Vector3(config.UiActorScale);
            figure.LocalPosition = new Vector3(0, config.UiHeightOffset * config.UiActorScale, 0);
            figure.LocalAngles = config.UiRotOffset;
        }
        // Takes the card out of _wanted, so that no second figure is loaded for it.
        Entities.Add(card, new RoleNode { index = EntityComponentObjectManager.instance.Push(new RoleNodeData(model, figure)) });
    }

    void Jump(Entity card)
    {
        var (model, figure) = DataOf(card);
        if (!Entities.Exists(model))
        {
            // PlayBornCmd is left on the card, which is why the new figure still jumps.
            Release(card); // hidden since: it comes anew and jumps then
            return;
        }
        figure.Get<CharacterPerformer>()?.animator?.Play(ShopBorn);
        _commands.RemoveComponent<PlayBornCmd>(card, false);
    }

    /// <summary>
    /// Needs a card with a RoleNode. The figure is read first, because the handle leads nowhere
    /// once it is removed; a destroyed figure is not given back to the pool.
    /// </summary>
    void Release(Entity card)
    {
        var figure = DataOf(card).trNode;
        EntityComponentObjectManager.instance.Remove(Entities.Get<RoleNode>(card).index);
        Entities.Remove<RoleNode>(card);
        if (figure is { IsDestroyed: false })
            UIBattleHelper.RecycleDragUIModel(figure, 0);
    }

    RoleNodeData DataOf(Entity card) =>
        EntityComponentObjectManager.instance.GetObjectByHandle<RoleNodeData>(Entities.Get<RoleNode>(card).index)!;

    /// <summary>The card has its figure. Outlives the card until the figure is back in its pool.</summary>
    struct RoleNode : IStateData
    {
        /// <summary>Handle of its <see cref="RoleNodeData"/>.</summary>
        public ulong index;
    }

    sealed record RoleNodeData(Entity roleEntity, Node trNode);
}
