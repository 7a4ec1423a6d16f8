namespace Mirevo.Client.Battle;

public static partial class BattleLogicHelper
{
    static readonly Quaternion _halfTurn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);

    /// <summary>Who has a buff.</summary>
    public static Entity GetBuffEntityTargetEntity(Entity buffEntity, EntityManager entityManager) =>
        BattleCharacterBridge.s_cache[BuffOf(buffEntity, entityManager).owner_character.swigCPtr];

    /// <summary>Who has caused a buff.</summary>
    public static Entity GetBuffEntitySourceEntity(Entity buffEntity, EntityManager entityManager) =>
        BattleCharacterBridge.s_cache[BuffOf(buffEntity, entityManager).source_characeter.swigCPtr];

    public static Entity GetSkillObjectEntityTargetEntity(Entity skillObject, EntityManager entityManager) =>
        BattleCharacterBridge.s_cache[SkillObjectOf(skillObject, entityManager).target_character.swigCPtr];

    public static Entity GetSkillObjectEntitySourceEntity(Entity skillObject, EntityManager entityManager) =>
        BattleCharacterBridge.s_cache[SkillObjectOf(skillObject, entityManager).source_characeter.swigCPtr];

    /// <summary>The player of a fighter; -1 for anything else.</summary>
    /// <param name="entityManager">Null for that of the match.</param>
    public static int GetBattleCharacterOwner(Entity entity, EntityManager? entityManager) =>
        (entityManager ?? BattleWorld.instance!.entityManager).TryGet<CPPPtr>(entity, out var native)
        && BattleCharacterBridge.s_cache.ContainsKey(native.cppPointer)
            ? new BattleCharacter(native.cppPointer, false).player_index
            : -1;

    /// <summary>Where a thing of a board is in the scene.</summary>
    public static Vector3 GetAreaScenePosition(Entity areaEntity, EntityManager entityManager) =>
        ScenePositionOf(areaEntity, entityManager, entityManager.Get<Position>(areaEntity).position);

    /// <summary>Where it was launched.</summary>
    public static Vector3 GetAreaInitScenePosition(Entity areaEntity, EntityManager entityManager) =>
        ScenePositionOf(areaEntity, entityManager, entityManager.Get<InitPosition>(areaEntity).position);

    /// <summary>How a thing of a board is turned in the scene; boards of visitors are shown from the other side.</summary>
    public static Quaternion GetAreaRotate(Entity areaEntity, EntityManager entityManager)
    {
        var rotate = entityManager.Get<Rotate>(areaEntity).rotate;
        var isInverted = BattleWorld.instance!.battleClientData.playerInvertMap.TryGetValue(entityManager.Get<AreaOwner>(areaEntity).index,
            out var inverted)
            && inverted;
        return isInverted ? _halfTurn * rotate : rotate;
    }

    /// <summary>Lets go of the figure that shows a fighter.</summary>
    public static void RemoveBattlePerformer(Entity characterEntity, EntityManager eManager)
    {
        if (!eManager.TryGet<SinglePerformerData>(characterEntity, out var shown))
            return;
        eManager.Remove<SinglePerformerData>(characterEntity);
        if (eManager.Has<AreaPerformerData>(shown.model))
            eManager.Write<AreaPerformerData>(shown.model) = default;
    }

    /// <summary>Shows a fighter as another piece, or not at all if there is no such piece.</summary>
    public static void ReplaceBattlePerformer(Entity characterEntity, EntityManager eManager, int chessId)
    {
        if (BattleChessInfoConfigManager.instance?.FindIndexById(chessId) is not (>= 0 and var index))
            RemoveBattlePerformer(characterEntity, eManager);
        else
            ReplaceBattlePerformer(characterEntity, eManager,
                SkinHelper.GetChessSkinPathByConfigIndex(eManager.Get<PlayerOwner>(characterEntity).playerIndex, index));
    }

    /// <summary>Shows a fighter with another model, in the midst of what it does.</summary>
    public static void ReplaceBattlePerformer(Entity characterEntity, EntityManager eManager, string resPath)
    {
        RemoveBattlePerformer(characterEntity, eManager);
        eManager.Add(characterEntity, new CurrentModelPath { resPath = StringMap.Instance.GetKey(resPath) });
        if (eManager.Has<AnimationId>(characterEntity))
            eManager.Write<AnimationId>(characterEntity).version++;
        BattleBuffEffectInfoClearSystem.s_instance?.OnCharacterChangedMesh(characterEntity);
    }

    /// <summary>The node of a model for effects at this place; the model itself if it has none.</summary>
    public static Node GetBindTransform(EffectBindSocket posType, ActorModelBinder binder) =>
        posType == EffectBindSocket.None
            ? binder.Node : CommonHelper.FindRecurveChild(binder.Node, Enum.GetName(posType) ?? "") ?? binder.Node;

    static BattleBuff BuffOf(Entity entity, EntityManager entityManager) => new(entityManager.Get<CPPPtr>(entity).cppPointer, false);

    static BattleSkillObject SkillObjectOf(Entity entity, EntityManager entityManager) =>
        new(entityManager.Get<CPPPtr>(entity).cppPointer, false);

    static Vector3 ScenePositionOf(Entity areaEntity, EntityManager entityManager, Vector3 position)
    {
        ref var client = ref BattleWorld.instance!.battleClientData;
        return BattlePositionHelper.ComputeScenePosition(entityManager.Get<AreaOwner>(areaEntity).index, position, client.sceneOffsetMap,
            client.playerInvertMap);
    }
}
