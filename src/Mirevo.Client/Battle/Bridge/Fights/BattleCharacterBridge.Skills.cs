namespace Mirevo.Client.Battle;

public static partial class BattleCharacterBridge
{
    /// <summary>Means that a skill begins its cool-down, not an item.</summary>
    const int NoItem = -1;

    const float SpecialEffectTime = 5;

    /// <summary>Seconds until the item in this place is ready.</summary>
    public static float GetCurrentEquipCD(Entity entity, int index)
    {
        if (!Entities.Has<EquipCDData>(entity))
            return 0;
        var items = Entities.Buffer<EquipCDData>(entity);
        return index >= 0 && index < items.Count ? items[index].currentCD : 0;
    }

    /// <summary>Row of an effect of this fighter; -1 for none.</summary>
    internal static int EffectOf(Entity entity, int id) =>
        BattleLogicHelper.GetEffectInfoConfigIndex(Native(entity).player_index, Entities.Get<ChessInfoConfigIndex>(entity).configIndex, id);

    /// <summary>Nothing is shown while a fight catches up.</summary>
    internal static void ShowEffect(int row, Entity source, Entity target, int index)
    {
        if (row >= 0 && !BattleCommandSystem.IsCatchingUp)
            EffectInfoCreatorManager.instance.CreateByConfigIndex(row, Entities, source, target, index);
    }

    static ref EffectInfoData RowOf(int effect) => ref BattleEffectInfoConfigManager.instance!.GetDataByIndex(effect);

    static void OnStartUsingSkill(Entity entity, nint target, int skillId, int animIndex)
    {
        var skill = BattleRows.GetSkillData((uint)skillId);
        if (skill.id == 0)
            return;
        var isRoleSkill = skill.skill_category == SkillData.Type.RoleSkill;
        if (skill.skill_category == SkillData.Type.NormalAtk)
            SetAction(entity, animIndex != 0 ? AnimationId.Action.ATTACK_2 : AnimationId.Action.ATTACK_1);
        else if (isRoleSkill)
            SetAction(entity, skill.max_charge_time > 0 ? AnimationId.Action.SKILL_2 : AnimationId.Action.SKILL_1);
        if (isRoleSkill)
            Jolts.Cast(entity, Entities);
        Entities.Write<SkillAnimIndex>(entity).skillAnimIndex = animIndex;
        if (EffectOf(entity, skillId) is >= 0 and var effect && !RowOf(effect).isAfterSkillSuccess)
            ShowEffect(effect, entity, s_cache.GetValueOrDefault(target), animIndex);
        if (isRoleSkill && !BattleCommandSystem.IsCatchingUp && BattleLogicHelper.GetYingmoAnimConfig(skill.id) is { } special)
            BattleWorld.instance!.bindEffectSystem.PushAutoDestroyCharacterBindEffect(entity, AttachTargetType.KeepWorld, special.pos,
                SkinHelper.GetEffectSkinPathAutoCheck(special.effectUrl, entity), default, SpecialEffectTime,
                AttachBonePositionComponent.FollowAll, null, null);
    }

    static void OnUsingSkillSuccess(Entity entity, nint target, int skillId, int animIndex)
    {
        Entities.Write<SkillUseState>(entity).isSkillComplete = false;
        if (EffectOf(entity, skillId) is >= 0 and var effect && RowOf(effect).isAfterSkillSuccess)
            ShowEffect(effect, entity, s_cache.GetValueOrDefault(target), animIndex);
        var skill = BattleRows.GetSkillData((uint)skillId);
        if (skill.max_charge_time > 0 && skill.skill_category == SkillData.Type.RoleSkill && !BattleCommandSystem.IsCatchingUp
            && BattleLogicHelper.GetChargeSkillIdAnimConfig(skill.id) is { } charge)
            Entities.Write<SkillAnimEffectInfo>(entity).handle = BattleWorld.instance!.bindEffectSystem.AddCharacterBindEffect(entity,
                AttachTargetType.SnapToTarget, charge.pos, SkinHelper.GetEffectSkinPathAutoCheck(charge.effectUrl, entity), default,
                AttachBonePositionComponent.FollowAll, null);
        if (skill.evolution_character_id > 0)
            BattleLogicHelper.ReplaceBattlePerformer(entity, Entities, skill.evolution_character_id);
    }

    static void OnSkillFinishCharging(Entity entity, int skillId)
    {
        var skill = BattleRows.GetSkillData((uint)skillId);
        if (skill.max_charge_time <= 0 || skill.skill_category != SkillData.Type.RoleSkill)
            return;
        SetAction(entity, AnimationId.Action.SKILL_3);
        ref var effect = ref Entities.Write<SkillAnimEffectInfo>(entity);
        if (effect.handle == 0)
            return;
        var handle = effect.handle;
        effect.handle = 0;
        BattleWorld.instance!.bindEffectSystem.RemoveBindEffect(handle);
    }

    static void OnRefreshSkillCDTime(Entity entity, int skillId, float time)
    {
        var skill = BattleRows.GetSkillData((uint)skillId);
        if (skill.id == 0 || skill.skill_category != SkillData.Type.RoleSkill)
            return;
        Entities.Write<SkillTotalCDData>(entity) = new SkillTotalCDData { totalCDData = time };
        if (time < Entities.Get<SkillCDData>(entity).currentCD)
            SetWait(entity, time);
    }

    static void OnSkillBeginCD(Entity entity, int skillId, int item)
    {
        var skill = BattleRows.GetSkillData((uint)skillId);
        if (item != NoItem)
        {
            var items = Entities.Buffer<EquipCDData>(entity);
            if (item >= 0 && item < items.Count)
                items[item] = new EquipCDData { currentCD = skill.atk_cd, version = (byte)(items[item].version + 1) };
            else
                Log.Error($"错误的装备索引 {item}");
            return;
        }
        if (skill.id == 0 || skill.skill_category != SkillData.Type.RoleSkill)
            return;
        ref var total = ref Entities.Write<SkillTotalCDData>(entity);
        if (skill.init_cd > 0 && total.totalCDData == skill.init_cd)
        {
            total.totalCDData = skill.atk_cd;
            total.version++;
        }
        if (skill.atk_cd > 0 && Entities.Get<CurrentSkillId>(entity).skillId == skillId)
            SetWait(entity, total.totalCDData);
    }

    static void OnStopCD(Entity entity, int skillId)
    {
        if (Entities.Get<CurrentSkillId>(entity).skillId == skillId)
            SetWait(entity, 0);
    }

    static void SetWait(Entity entity, float time)
    {
        ref var wait = ref Entities.Write<SkillCDData>(entity);
        wait.currentCD = Math.Max(0, time);
        wait.version++;
    }

    /// <summary>The fighter has learnt another skill.</summary>
    static void OnNewSkill(Entity entity, int skillId)
    {
        Entities.Write<CurrentSkillId>(entity).skillId = skillId;
        SetWait(entity, 0);
        var skill = BattleRows.GetSkillData((uint)skillId);
        if (skill.id != 0)
        {
            ref var total = ref Entities.Write<SkillTotalCDData>(entity);
            total.totalCDData = skill.atk_cd;
            total.version++;
        }
        var fighter = Native(entity);
        if (BattleLogicHelper.GetPlayer((uint)fighter.player_index) is not { } player)
            return;
        var change = new CharacterAttributeEvent
        {
            PlayerPresenter = player.playerCPPCore,
            DataType = CharacterAttributeEvent.Type.SkillChange,
            Handle = (uint)fighter.tag,
            Pointer = fighter.swigCPtr,
            ExData = (uint)skillId,
        };
        BattleLogicHelper.EventQueue.DispatchCharacterAttribute(ref change);
    }
}
