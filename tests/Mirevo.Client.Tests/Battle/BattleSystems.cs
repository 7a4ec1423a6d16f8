/*
 * Declares the running order of a battle's systems as types that do nothing on update and carry
 * their rules as attributes. Four groups follow one another: BattleEnterGroup,
 * BattleInfoChangedGroup, BattleResControlGroup and BattleRefreshPerformerGroup. A system joins a
 * group by deriving from the matching abstract base, so whoever reads the attributes has to look
 * at base classes too. Two systems that are not bound by a rule, directly or through others, have
 * no promised order.
 */
namespace Mirevo.Client.Tests.Battle;

/// <summary>The systems of a battle with nothing but their order markers. A real system takes the place of its stand-in here.</summary>
static class BattleSystems
{
    /// <summary>
    /// Nested classes without a modifier are private, so NonPublic finds them; a public one would
    /// be missed. The abstract bases only hand down attributes and are left out. The types come in
    /// no order to rely on.
    /// </summary>
    public static IEnumerable<Type> All => typeof(BattleSystems).GetNestedTypes(System.Reflection.BindingFlags.NonPublic)
        .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(EntitySystem)));

    /// <summary>
    /// Carries NoAutoCreate once for the systems below. The groups do not derive from it and need
    /// the marker themselves.
    /// </summary>
    [NoAutoCreate]
    abstract class Silent : EntitySystem { protected override void OnUpdate() { } }

    /// <summary>
    /// The type argument is itself a member of the group. BattleEnterGroupEndOfFrame has no order
    /// marker, so a special place for it can come only from this argument.
    /// </summary>
    [NoAutoCreate]
    class BattleEnterGroup : BattleSystemGroup<BattleEnterGroupEndOfFrame>;
    [NoAutoCreate, RunAfter(typeof(BattleEnterGroup))]
    class BattleInfoChangedGroup : BattleSystemGroup<BattleInfoChangedEndOfFrame>;
    [NoAutoCreate, RunAfter(typeof(BattleInfoChangedGroup))]
    class BattleResControlGroup : BattleSystemGroup<BattleResControlEndOfFrame>;
    [NoAutoCreate, RunAfter(typeof(BattleResControlGroup))]
    class BattleRefreshPerformerGroup : EntitySystemGroup;

    [RunIn(typeof(BattleEnterGroup))]
    abstract class InEnter : Silent;
    [RunIn(typeof(BattleInfoChangedGroup))]
    abstract class InInfoChanged : Silent;
    [RunIn(typeof(BattleResControlGroup))]
    abstract class InResControl : Silent;
    [RunIn(typeof(BattleRefreshPerformerGroup))]
    abstract class InRefresh : Silent;

    /// <summary>
    /// Systems of this kind are done before BattleEndEffectInfoSystem and therefore, through its
    /// own rules, before BattleBindPerformerSystem and BattleAreaPerfomerClearSystem as well.
    /// </summary>
    [RunAfter(typeof(BattleAreaPerformerVisbleSystem)), RunBefore(typeof(BattleEndEffectInfoSystem))]
    abstract class EffectInfo : InResControl;
    /// <summary>
    /// Looser than EffectInfo: these have to be done before the clear system but may run before,
    /// between or after the effect systems.
    /// </summary>
    [RunAfter(typeof(BattleAreaPerformerVisbleSystem)), RunBefore(typeof(BattleAreaPerfomerClearSystem))]
    abstract class Shown : InResControl;

    // Outside the battle groups, always there.
    class AutoDestroySystem : Silent;
    class InterpolationAnimationSystem : Silent;

    class BattleGroundItemSystem : InEnter;
    [RunBefore(typeof(BattleCommandSystem))]
    class BattleLocalClientSystem : InEnter;
    [RunBefore(typeof(BattleCommandSystem))]
    class BattleOnlineClientSystem : InEnter;
    /// <summary>
    /// The fixed point of this group: two client systems run before it and three systems after it.
    /// BattleGroundItemSystem is bound to neither side.
    /// </summary>
    class BattleCommandSystem : InEnter;
    [RunAfter(typeof(BattleCommandSystem))]
    class BattleBuffEffectInfoClearSystem : InEnter;
    [RunAfter(typeof(BattleCommandSystem))]
    class BattleSkillCDSystem : InEnter;
    [RunAfter(typeof(BattleCommandSystem))]
    class ChuanZhangChuanMoveSystem : InEnter;
    class BattleEnterGroupEndOfFrame : InEnter;

    class BattleChessVisibleSystem : InInfoChanged;
    [RunAfter(typeof(BattleChessVisibleSystem))]
    class BattleForecastEnemySystem : InInfoChanged;
    /// <summary>
    /// Bound to BattleChessVisibleSystem only through BattleForecastEnemySystem. If the middle one
    /// goes, this needs a rule of its own to keep the order.
    /// </summary>
    [RunAfter(typeof(BattleForecastEnemySystem))]
    class BattleFobbleFilterSystem : InInfoChanged;
    /// <summary>
    /// Starts a second chain, independent of the visibility one. The two systems that run after it
    /// have no order between themselves.
    /// </summary>
    class BattleMoveSystem : InInfoChanged;
    [RunAfter(typeof(BattleMoveSystem))]
    class BattleAttachSystem : InInfoChanged;
    class BattleSimpleAnimSystem : InInfoChanged;
    [RunAfter(typeof(BattleMoveSystem))]
    class KaErChuiFengProcessorSystem : InInfoChanged;
    class BattleInfoChangedEndOfFrame : InInfoChanged;

    class BattleAreaPerformerVisbleSystem : InResControl;
    class BattleAreaTinyEffectSystem : Shown;
    class BattleChaoXiEffectInfoSystem : EffectInfo;
    class BattleChessInfoSystem : Shown;
    /// <summary>
    /// Derives from InResControl and not from Shown, so it follows the chess info but is not bound
    /// to come before the clear system.
    /// </summary>
    [RunAfter(typeof(BattleChessInfoSystem))]
    class BattleChessCharacterHPSpriteSystem : InResControl;
    class BattleChessLeaveOrEnterSystem : InResControl;
    class BattleChuanZhangEffectInfoSystem : EffectInfo;
    class BattleEffectInfoPlayAudioSystem : EffectInfo;
    [RunAfter(typeof(BattleAreaPerformerVisbleSystem))]
    class BattleGroundItemResSystem : InResControl;
    class BattleJingJiSystem : EffectInfo;
    class BattleLingHunShowWeiSystem : EffectInfo;
    class BattleNormalEffectInfoSystem : EffectInfo;
    class BattleSKAnimationEffectInfoSystem : EffectInfo;
    class BattleShopUINodeSystem : InResControl;
    class BattleShowUpAudioSystem : InResControl;
    class BattleSimpleResSystem : Shown;
    class BattleSinglePerformerRemoveSystem : Shown;
    class BattleWithSourceEffectInfoSystem : EffectInfo;
    [RunAfter(typeof(BattleAreaPerformerVisbleSystem)), RunBefore(typeof(BattleBindPerformerSystem))]
    class BattleEndEffectInfoSystem : InResControl;
    /// <summary>
    /// Joins two branches: the chess info and the end of the effects must both be done before it.
    /// The longest chain of the group runs through here: visible, effect info, end of effects,
    /// bind, clear.
    /// </summary>
    [RunAfter(typeof(BattleChessInfoSystem)), RunAfter(typeof(BattleEndEffectInfoSystem)), RunBefore(typeof(BattleAreaPerfomerClearSystem))]
    class BattleBindPerformerSystem : InResControl;
    class BattleAreaPerfomerClearSystem : InResControl;
    /// <summary>
    /// Waits for the end of the effects only, so it may run on either side of the bind and clear
    /// systems.
    /// </summary>
    [RunAfter(typeof(BattleEndEffectInfoSystem))]
    class BattleLineEffectBindSystem : InResControl;
    class BattleResControlEndOfFrame : InResControl;

    class BattleAreaSceneSystem : InRefresh;
    [RunBefore(typeof(BattleRenderLevelSystem))]
    class BattleChessInfoRenderLevelSystem : InRefresh;
    class BattlePoolAutoFreeSystem : InRefresh;
    class BattleRenderLevelSystem : InRefresh;
    [RunBefore(typeof(BattleRefreshTransformSystem))]
    class BattleShowVersionSystem : InRefresh;
    /// <summary>
    /// BattleShowVersionSystem runs before it, the FX clear and animation systems after it. The two
    /// render level systems keep an order of their own that is not tied to this one.
    /// </summary>
    class BattleRefreshTransformSystem : InRefresh;
    [RunAfter(typeof(BattleRefreshTransformSystem))]
    class BattleFXClearSystem : InRefresh;
    [RunAfter(typeof(BattleRefreshTransformSystem))]
    class BattleRefreshAnimationSystem : InRefresh;
    class GuiLingLuoLiSystem : InRefresh;
}
