namespace Mirevo.Client.Battle;

/// <summary>Whose effect it is. What lies behind a shot or buff may be gone already; then it is nobody's.</summary>
static class EffectOwners
{
    /// <summary>Who has a buff.</summary>
    public static Entity CarrierOf(Entity buff, EntityManager entities) =>
        entities.TryGet<BuffPerformerType>(buff, out var data) ? data.targetEntity : default;

    /// <summary>Who has cast a buff or sent out a skill object; a fighter itself.</summary>
    public static Entity SourceOf(Entity entity, EntityManager entities)
    {
        if (!entities.TryGet<CPPPtr>(entity, out var native))
            return default;
        if (BattleBuffBridge.s_cache.ContainsKey(native.cppPointer))
            return Fighter(new BattleBuff(native.cppPointer, false).source_characeter.swigCPtr);
        if (BattleSkillObjectBridge.s_cache.ContainsKey(native.cppPointer))
            return Fighter(new BattleSkillObject(native.cppPointer, false).source_characeter.swigCPtr);
        return entities.Has<CharacterPerformerType>(entity) ? entity : default;
    }

    /// <summary>What effects on a fighter are tied to. Null while it has no figure.</summary>
    public static ActorModelBinder? FigureOf(Entity fighter, EntityManager entities) =>
        entities.TryGet<SinglePerformerData>(fighter, out var shown) ? entities.GetObject<ActorModelBinder>(shown.model) : null;

    static Entity Fighter(nint pointer) => BattleCharacterBridge.s_cache.GetValueOrDefault(pointer);
}
