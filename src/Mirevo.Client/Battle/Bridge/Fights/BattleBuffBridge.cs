namespace Mirevo.Client.Battle;

/// <summary>Buffs of those who fight: each has an object in the battle core and an entity.</summary>
public static class BattleBuffBridge
{
    /// <summary>Entities by the objects in the battle core.</summary>
    public static readonly Dictionary<nint, Entity> s_cache = [];

    static readonly BattleBuffSlots _callbacks = new()
    {
        OnCreate = buff => OnCreate(s_cache[buff]),
        OnBuffOverlay = (buff, _) => OnBuffOverlay(s_cache[buff]),
        OnRemove = buff => OnRemove(s_cache[buff]),
        OnConnectBuffApplied = (buff, previous) => OnConnectBuffApplied(s_cache[buff], previous),
    };

    static Archetype? _type;

    static EntityManager Entities => BattleWorld.instance!.entityManager;

    /// <param name="playerIndex">On whose board it is shown.</param>
    /// <returns>The object that the battle core fills.</returns>
    public static nint Create(int id, int playerIndex)
    {
        var buff = new BattleBuff(0).swigCPtr;
        if (_type is not { IsValid: true })
            _type = Entities.GetArchetype([typeof(CPPPtr), typeof(AreaOwner), typeof(EffectInfoConfigIndex), typeof(ConfigIndex),
                typeof(BuffEffectInfoTarget),
                typeof(BuffPerformerType), typeof(PlayerOwner)]);
        var entity = Entities.Create(_type);
        Entities.Write<CPPPtr>(entity).cppPointer = buff;
        Entities.Write<AreaOwner>(entity).index = playerIndex;
        Entities.Write<ConfigIndex>(entity).configIndex = BuffConfigManager.instance!.FindIndexById(id);
        Entities.Write<EffectInfoConfigIndex>(entity).configIndex = -1;
        _callbacks.Connect(buff);
        s_cache.Add(buff, entity);
        return buff;
    }

    /// <summary>The entry goes before the object: its address is used again.</summary>
    public static void Free(nint pointer)
    {
        if (s_cache.Remove(pointer, out var entity))
            BattleWorld.instance!.enterGroupCommandSystem.DestroyEntity(entity, false);
        new BattleBuff(pointer, true).Dispose();
    }

    /// <summary>The null entity if there is none.</summary>
    public static Entity GetCacheByPointer(nint baseData) => s_cache.GetValueOrDefault(baseData);

    /// <summary>Shows the buffs that began while the fight on a board caught up.</summary>
    public static void ShowEffects(int playerIndex)
    {
        foreach (var buff in s_cache.Values)
            if (Entities.Get<AreaOwner>(buff).index == playerIndex && !Entities.Has<RemoveState>(buff)
                && Entities.Get<BuffEffectInfoTarget>(buff).characterEntity is var carrier && Entities.Exists(carrier))
                BattleCharacterBridge.ShowEffect(Entities.Get<EffectInfoConfigIndex>(buff).configIndex, buff, carrier, 0);
    }

    static BattleBuff Native(Entity entity) => new(Entities.Get<CPPPtr>(entity).cppPointer, false);

    static Entity CarrierOf(BattleBuff buff) => BattleCharacterBridge.s_cache.GetValueOrDefault(buff.owner_character.swigCPtr);

    static void OnCreate(Entity entity)
    {
        var buff = Native(entity);
        Entities.Write<BuffPerformerType>(entity).targetEntity = CarrierOf(buff);
        if (!BattleCharacterBridge.s_cache.TryGetValue(buff.source_characeter.swigCPtr, out var source))
            return;
        Entities.Write<PlayerOwner>(entity) = Entities.Get<PlayerOwner>(source);
        Entities.Write<EffectInfoConfigIndex>(entity).configIndex = BattleCharacterBridge.EffectOf(source, buff.id);
    }

    /// <summary>Some buffs make their carrier grow each time.</summary>
    static void OnBuffOverlay(Entity entity)
    {
        var effect = Entities.Get<EffectInfoConfigIndex>(entity).configIndex;
        var more = effect < 0 ? 0 : BattleEffectInfoConfigManager.instance!.GetDataByIndex(effect).MeshScale;
        var carrier = Entities.Get<BuffPerformerType>(entity).targetEntity;
        if (more <= .01f || !Entities.Has<Scale>(carrier))
            return;
        ref var size = ref Entities.Write<Scale>(carrier);
        size.scale += new Vector3(more);
        size.version++;
    }

    static void OnRemove(Entity entity)
    {
        BattleEffectInfoCharacterProcessor.instance.PostRemoveProcessor(entity, Entities);
        Entities.Add<RemoveState>(entity);
        var carrier = CarrierOf(Native(entity));
        if (Entities.TryGet<WithSourceEffectInfoData>(carrier, out var chain) && chain.configIndex >= 0
            && !BattleEffectInfoConfigManager.instance!.GetDataByIndex(chain.configIndex).ParticleFadeOut)
            Entities.Remove<WithSourceEffectInfoData>(carrier);
    }

    /// <summary>A chain leads from the last carrier to this one.</summary>
    static void OnConnectBuffApplied(Entity entity, nint previous)
    {
        if (previous != 0)
            Entities.Add(CarrierOf(Native(entity)), new WithSourceEffectInfoData
            {
                configIndex = Entities.Get<EffectInfoConfigIndex>(entity).configIndex,
                index = 1,
                targetEntity = CarrierOf(new BattleBuff(previous, false)),
                attachEntity = entity,
            });
    }
}
