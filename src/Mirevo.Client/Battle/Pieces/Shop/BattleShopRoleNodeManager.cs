namespace Mirevo.Client.Battle;

/// <summary>Puts figures onto the cards of the shop, or onto any other <see cref="FigureSlot"/> of a match.</summary>
public readonly struct BattleShopRoleNodeManager
{
    readonly EntityManager? _entityManager;

    BattleShopRoleNodeManager(EntityManager? entities) => _entityManager = entities;

    /// <summary>Without a match it answers with empty nodes.</summary>
    public static BattleShopRoleNodeManager Get() => new(BattleWorld.instance?.entityManager);

    /// <summary>The figure comes as soon as its place can be seen and its model is loaded.</summary>
    /// <param name="parent">Below a <see cref="FigureSlot"/>. A figure of scale 1 is about one unit high.</param>
    public BattleShopChessNode AddBattleShopNode(string resPath, Node parent)
    {
        if (_entityManager is not { } entities || string.IsNullOrEmpty(resPath))
        {
            LogHandler.Instance.AddException("错误的路径商店:" + resPath, "");
            return default;
        }
        var entity = entities.Create(entities.GetArchetype(ComponentType.Of<ShopRoleNode>()));
        entities.Write<ShopRoleNode>(entity).index = EntityComponentObjectManager.instance.Push(new ShopRoleNodeData(parent, resPath));
        return new BattleShopChessNode(entities, entity);
    }

    public void RemoveBattleShopRole(BattleShopChessNode node)
    {
        if (_entityManager is not { } entities || !entities.TryGet<ShopRoleNode>(node.targetEntity, out var shown))
            return;
        EntityComponentObjectManager.instance.Remove(shown.index);
        entities.Destroy(node.targetEntity);
    }
}
