namespace Mirevo.Client.Battle;

/// <summary>A figure on a card, from <see cref="BattleShopRoleNodeManager"/>.</summary>
public readonly struct BattleShopChessNode
{
    readonly EntityManager? _eManager;

    internal BattleShopChessNode(EntityManager entities, Entity entity) => (_eManager, targetEntity) = (entities, entity);

    public Entity targetEntity { get; }

    public bool isCreate() => _eManager?.Has<ShopRoleNode>(targetEntity) == true;

    /// <summary>It jumps onto its card.</summary>
    public void PlayAnim()
    {
        if (isCreate())
            _eManager!.Add<PlayBornCmd>(targetEntity);
    }

    /// <summary>Changes nothing: a figure is seen as long as its card is.</summary>
    public void Show(bool isShow) { }
}
