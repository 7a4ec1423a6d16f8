namespace Mirevo.Client.Battle;

public static partial class BattleSkillObjectBridge
{
    static void OnLaunch(Entity entity, float x, float y)
    {
        var shot = new BattleSkillObject(Entities.Get<CPPPtr>(entity).cppPointer, false);
        var source = BattleCharacterBridge.s_cache[shot.source_characeter.swigCPtr];
        SkillObjectConfigManager.TryGetRowOf(entity, Entities, out var row);
        var effect = BattleCharacterBridge.EffectOf(source, shot.id);
        var size = 1f;
        if (effect >= 0)
        {
            var kind = EffectRow(effect).EffectType;
            if (kind is EET.EET_ChuanZhang or EET.EET_RangeSkill)
                size = row.self_radius * Unit * 2;
            else if (kind == EET.EET_KaErLeiJi)
                Shrink(entity, row.spew_delay);
        }
        var place = new Vector3(x * Unit, 0, y * Unit);
        Entities.Write<Scale>(entity) = new Scale { scale = new Vector3(size), version = 1 };
        Entities.Write<EffectInfoConfigIndex>(entity).configIndex = effect;
        Entities.Write<PlayerOwner>(entity) = Entities.Get<PlayerOwner>(source);
        Entities.Write<Position>(entity) = new Position { position = place, version = 1 };
        Entities.Write<InitPosition>(entity).position = place;
        Entities.Write<Rotate>(entity) = new Rotate { rotate = Entities.Get<Rotate>(source).rotate, version = 1 };
        Entities.Add<PerformerResLoadEnable>(entity);
        BattleEffectInfoCharacterProcessor.instance.PostApplyProcessor(entity, Entities);
        if (effect < 0)
            return;
        if (!EffectRow(effect).bShowEffectWhenSpew)
            ShowEffect(entity, shot, source, row, effect);
        if (row.move_speed > 0 && EffectRow(effect).bIsParabola && shot.target_character.swigCPtr != 0)
            FlyArc(entity, place, BattleCharacterBridge.s_cache[shot.target_character.swigCPtr], row, effect);
    }

    static void OnSpew(Entity entity)
    {
        Entities.Add<SpewCmd>(entity);
        var effect = Entities.Get<EffectInfoConfigIndex>(entity).configIndex;
        if (effect < 0 || !EffectRow(effect).bShowEffectWhenSpew)
            return;
        var shot = new BattleSkillObject(Entities.Get<CPPPtr>(entity).cppPointer, false);
        SkillObjectConfigManager.TryGetRowOf(entity, Entities, out var row);
        ShowEffect(entity, shot, BattleCharacterBridge.s_cache[shot.source_characeter.swigCPtr], row, effect);
    }

    static void ShowEffect(Entity entity, BattleSkillObject shot, Entity source, in SkillObjectData row, int effect)
    {
        var hasTarget = BattleCharacterBridge.s_cache.TryGetValue(shot.target_character.swigCPtr, out var target);
        BattleCharacterBridge.ShowEffect(effect, entity, hasTarget ? target : source,
            hasTarget && row.move_speed > 0 ? Entities.Get<SkillAnimIndex>(source).skillAnimIndex : 0);
    }

    static void FlyArc(Entity entity, Vector3 place, Entity target, in SkillObjectData row, int effect)
    {
        var aim = Entities.Get<Position>(target).position with { Y = 0 };
        BattleCharacterConfigManager.TryGetRowOf(target, Entities, out var targetRow);
        Entities.Add(entity, new FireFallKeepTimeData
        {
            keepTime = (Vector3.Distance(aim, place) - (row.self_radius + targetRow.radius) * Unit) / (row.move_speed * Unit),
            initSpeed = -1,
            isUseSelfGrivateSpeed = true,
            grivateSpeed = EffectRow(effect).graviteASpeed,
        });
    }

    static void OnMove(Entity entity, float x, float y)
    {
        var start = Entities.Get<Position>(entity).position;
        var target = new Vector3(x * Unit, 0, y * Unit);
        Entities.Add(entity, new MoveData { startPosition = start, targetPostion = target });
        Entities.Add(entity, new MoveDataKeepTime { totalTime = BattleContextData.LOGIC_ELAPSE });
        if (!Entities.Has<FireFallKeepTimeData>(entity))
            Turn(entity, Facing.Along(target - start));
    }

    static void OnSpread(Entity entity, float radius)
    {
        Entities.Add(entity, new SimpleKeepTime { time = BattleContextData.LOGIC_ELAPSE });
        Entities.Add(entity,
            new SimpleScaleAnim { startScale = Entities.Get<Scale>(entity).scale, endScale = new Vector3(radius * Unit * 2) });
    }

    static void Shrink(Entity entity, float time)
    {
        var commands = BattleWorld.instance!.enterGroupCommandSystem;
        commands.AddComponentData(entity, new SimpleScaleAnim { startScale = Vector3.One, endScale = new Vector3(.1f, 1, .1f) }, false);
        commands.AddComponentData(entity, new SimpleKeepTime { time = time }, false);
    }

    static void OnEnd(Entity entity)
    {
        Entities.Add<RemoveState>(entity);
        BattleEffectInfoCharacterProcessor.instance.PostRemoveProcessor(entity, Entities);
    }

    static void OnChangeState(Entity entity, int state)
    {
        ref var shown = ref Entities.Write<ShowState>(entity);
        shown.isShow = state != 0;
        shown.version++;
    }

    /// <summary>The hook has caught somebody, who now hangs on it.</summary>
    static void OnHookHitTarget(Entity entity, Entity target, int x, int y)
    {
        var way = Entities.Get<Position>(target).position - new Vector3(x, 0, y);
        way.Y = 0;
        Entities.Add(target,
            new AttachParentNode { parent = entity, offsetPosition = way == default ? default : Vector3.Normalize(way) / 2 });
    }

    static void OnHookTargetLanded(Entity target, int x, int y)
    {
        BattleCharacterBridge.SetPosition(target, new Vector3(x, 0, y));
        Entities.Remove<AttachParentNode>(target);
    }

    static void Turn(Entity entity, Quaternion rotation)
    {
        ref var facing = ref Entities.Write<Rotate>(entity);
        facing.rotate = rotation;
        facing.version++;
    }

    static ref EffectInfoData EffectRow(int effect) => ref BattleEffectInfoConfigManager.instance!.GetDataByIndex(effect);
}
