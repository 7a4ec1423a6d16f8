namespace Mirevo.Client.Battle;

/// <summary>
/// Those who fight: each has an object in the battle core and an entity. What happens to the object is written into the entity's data, and
/// the presentation draws them. Whoever changes a value raises its version.
/// </summary>
public static partial class BattleCharacterBridge
{
    /// <summary>Entities by the objects in the battle core.</summary>
    public static readonly Dictionary<nint, Entity> s_cache = [];

    static Archetype? _characterType;

    static EntityManager Entities => BattleWorld.instance!.entityManager;

    /// <summary>Makes a fighter. The battle core then tells who it is.</summary>
    /// <param name="playerIndex">On whose board it is shown.</param>
    public static Entity Create(int playerIndex, out nint cppPointer)
    {
        cppPointer = new BattleCharacter(0).swigCPtr;
        var entity = Entities.Create(TypeOfFighters());
        Entities.Write<CPPPtr>(entity).cppPointer = cppPointer;
        Entities.Write<AreaOwner>(entity).index = playerIndex;
        _callbacks.Connect(cppPointer);
        s_cache.Add(cppPointer, entity);
        return entity;
    }

    /// <summary>Ends a fighter. Its piece is shown itself again.</summary>
    public static void Free(nint pointer)
    {
        if (s_cache.Remove(pointer, out var entity))
        {
            if (Entities.TryGet<OwnedChess>(entity, out var owned))
                Entities.Remove<BattleCharacterPerformerData>(owned.sourceChess);
            BattleWorld.instance!.enterGroupCommandSystem.DestroyEntity(entity, false);
        }
        new BattleCharacter(pointer, true).Dispose();
    }

    /// <summary>The dead stay dead.</summary>
    public static void SetAction(Entity entity, AnimationId.Action action)
    {
        ref var animation = ref Entities.Write<AnimationId>(entity);
        if (animation.currentAction == AnimationId.Action.DEAD)
            return;
        animation.currentAction = action;
        animation.version++;
    }

    public static void SetPosition(Entity entity, Vector3 position)
    {
        ref var place = ref Entities.Write<Position>(entity);
        place.position = position;
        place.version++;
    }

    static Archetype TypeOfFighters() => _characterType is { IsValid: true } known ? known : _characterType = Entities.GetArchetype(
    [
        typeof(CPPPtr), typeof(AnimationId), typeof(ShaderId), typeof(AreaOwner), typeof(TempEquipData), typeof(ChessInfoConfigIndex),
        typeof(CurrentModelPath), typeof(Position), typeof(ConfigIndex), typeof(PerformerResLoadEnable), typeof(CharacterPerformerType),
        typeof(Rotate), typeof(Scale), typeof(RefreshTrans), typeof(AttackMinMaxData), typeof(AttackRangeData),
        typeof(HPData), typeof(HPMaxData), typeof(HPRecoverData), typeof(MagicData), typeof(MagicMaxData),
        typeof(MagicRecoverData), typeof(DefenceData), typeof(SkillTotalCDData), typeof(AttackCD), typeof(DodgeData),
        typeof(HurtEarnMagicData), typeof(DamageEarnMagicData), typeof(SkillCDData), typeof(ShowState), typeof(AnimationPause),
        typeof(SkillAnimIndex), typeof(SkillAnimEffectInfo), typeof(EquipCDData), typeof(CurrentSkillId), typeof(SkillMoveTarget),
        typeof(OwnedChess), typeof(PlayerOwner), typeof(SkillUseState), typeof(JunTuanAtkPlus),
    ]);

    static BattleCharacter Native(Entity entity) => new(Entities.Get<CPPPtr>(entity).cppPointer, false);
}
