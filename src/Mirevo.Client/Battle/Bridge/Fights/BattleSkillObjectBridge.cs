namespace Mirevo.Client.Battle;

/// <summary>What skills send out: each has an object in the battle core and an entity. The core counts in hundredths of a cell.</summary>
public static partial class BattleSkillObjectBridge
{
    const float Unit = .01f;

    /// <summary>Entities by the objects in the battle core.</summary>
    public static readonly Dictionary<nint, Entity> s_cache = [];

    static readonly BattleSkillObjectSlots _callbacks = new()
    {
        OnSetDir = (shot, x, y) => Turn(s_cache[shot], Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(y, x))),
        OnMove = (shot, x, y) => OnMove(s_cache[shot], x, y),
        OnSpread = (shot, radius) => OnSpread(s_cache[shot], radius),
        OnSpew = shot => OnSpew(s_cache[shot]),
        OnEnd = shot => OnEnd(s_cache[shot]),
        OnChangeState = (shot, _, state) => OnChangeState(s_cache[shot], state),
        OnLaunch = (shot, x, y) => OnLaunch(s_cache[shot], x, y),
        OnHookHitTarget = (shot, target, x, y) => OnHookHitTarget(s_cache[shot], BattleCharacterBridge.s_cache[target], x, y),
        OnHookTargetLanded = (_, target, x, y) => OnHookTargetLanded(BattleCharacterBridge.s_cache[target], x, y),
    };

    static Archetype? _type;

    static EntityManager Entities => BattleWorld.instance!.entityManager;

    /// <param name="playerIndex">On whose board it is shown.</param>
    /// <returns>The object that the battle core fills.</returns>
    public static nint Create(int id, int playerIndex)
    {
        var shot = new BattleSkillObject(0) { id = id }.swigCPtr;
        if (_type is not { IsValid: true })
            _type = Entities.GetArchetype([typeof(CPPPtr), typeof(AreaOwner), typeof(ConfigIndex), typeof(InitPosition),
                typeof(Position), typeof(Rotate), typeof(Scale), typeof(EffectInfoConfigIndex), typeof(SkillConfigIndex),
                typeof(SkillObjectPerformerType), typeof(RefreshTrans), typeof(ShowState),
                typeof(PlayerOwner)]);
        var entity = Entities.Create(_type);
        Entities.Write<CPPPtr>(entity).cppPointer = shot;
        Entities.Write<AreaOwner>(entity).index = playerIndex;
        Entities.Write<ConfigIndex>(entity).configIndex = SkillObjectConfigManager.instance!.FindIndexById(id);
        Entities.Write<SkillConfigIndex>(entity).configIndex = SkillConfigManager.instance!.FindIndexById(id);
        Entities.Write<EffectInfoConfigIndex>(entity).configIndex = -1;
        Entities.Write<ShowState>(entity) = new ShowState { isShow = true, version = 1 };
        _callbacks.Connect(shot);
        s_cache.Add(shot, entity);
        return shot;
    }

    public static void Free(nint pointer)
    {
        if (s_cache.Remove(pointer, out var entity))
        {
            if (!Entities.Has<RemoveState>(entity))
                BattleEffectInfoCharacterProcessor.instance.PostFreeProcessor(entity, Entities);
            BattleWorld.instance!.enterGroupCommandSystem.DestroyEntity(entity, false);
        }
        new BattleSkillObject(pointer, true).Dispose();
    }

    /// <summary>The null entity if there is none.</summary>
    public static Entity GetCacheByPointer(nint baseData) => s_cache.GetValueOrDefault(baseData);
}
