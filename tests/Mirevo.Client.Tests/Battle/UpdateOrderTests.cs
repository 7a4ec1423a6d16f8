/*
 * Builds a world from the types in BattleWorld's assembly that carry BattleSystemAttribute, sorts
 * it, and compares the flattened simulation tree with the names in _order. Creation runs against
 * the order in which reflection returns the types, so that a match has to come from the sorting.
 */
namespace Mirevo.Client.Tests.Battle;

/// <summary>The battle shows wrong things for a frame, or for good, when its systems change their order.</summary>
public class UpdateOrderTests
{
    /// <summary>
    /// The comparison goes by type name, so renaming a system means renaming it here.
    /// </summary>
    static readonly string[] _order =
    [
        // BattleEnterGroup
        "BattleGroundItemSystem", "BattleLocalClientSystem", "BattleOnlineClientSystem", "BattleCommandSystem",
        "BattleBuffEffectInfoClearSystem", "BattleSkillCDSystem", "ChuanZhangChuanMoveSystem", "BattleEnterGroupEndOfFrame",
        // BattleInfoChangedGroup
        "BattleChessVisibleSystem", "BattleForecastEnemySystem", "BattleFobbleFilterSystem", "BattleMiddlewareDataSystem",
        "BattleMoveSystem", "BattleAttachSystem", "BattleSimpleAnimSystem", "KaErChuiFengProcessorSystem",
        "BattleInfoChangedEndOfFrame",
        // BattleResControlGroup
        "BattleAreaPerformerVisbleSystem", "BattleAreaTinyEffectSystem", "BattleChaoXiEffectInfoSystem", "BattleChessInfoSystem",
        "BattleChessCharacterHPSpriteSystem", "BattleChessLeaveOrEnterSystem", "BattleChuanZhangEffectInfoSystem",
        "BattleEffectInfoPlayAudioSystem", "BattleGroundItemResSystem", "BattleJingJiSystem", "BattleLingHunShowWeiSystem",
        "BattleNormalEffectInfoSystem", "BattleSKAnimationEffectInfoSystem", "BattleShopUINodeSystem", "BattleShowUpAudioSystem",
        "BattleSimpleResSystem", "BattleSinglePerformerRemoveSystem", "BattleWithSourceEffectInfoSystem", "BattleEndEffectInfoSystem",
        "BattleBindPerformerSystem", "BattleAreaPerfomerClearSystem", "BattleLineEffectBindSystem", "BattleResControlEndOfFrame",
        // BattleRefreshPerformerGroup
        "BattleAreaSceneSystem", "BattleChessInfoRenderLevelSystem", "BattlePoolAutoFreeSystem", "BattleRenderLevelSystem",
        "BattleShowVersionSystem", "BattleRefreshTransformSystem", "BattleFXClearSystem", "BattleRefreshAnimationSystem",
        "GuiLingLuoLiSystem",
        // everything else
        "AutoDestroySystem", "InterpolationAnimationSystem",
    ];

    [Fact]
    public void BattleSystemsUpdateInTheirOrder()
    {
        using var world = new World("test");
        foreach (var type in typeof(BattleWorld).Assembly.GetTypes()
            .Where(type => type.IsDefined(typeof(BattleSystemAttribute), inherit: false)).Reverse())
            world.Place(world.GetOrCreate(type));
        world.Sort();
        var systems = Flat(world.Simulation).Select(system => system.GetType().Name).ToList();
        // A new system has to be added to _order, since a name missing there makes the lists
        // differ. Names in _order that the world doesn't hold are left out of the comparison.
        Assert.Equal(_order.Where(systems.Contains), systems);
    }

    /// <summary>
    /// Goes depth first: a group gives way to its members at its own place and doesn't appear
    /// itself, which leaves the systems in one sequence.
    /// </summary>
    static IEnumerable<EntitySystem> Flat(EntitySystemGroup group)
        => group.Members.SelectMany(member => member is EntitySystemGroup inner ? Flat(inner) : [member]);
}
