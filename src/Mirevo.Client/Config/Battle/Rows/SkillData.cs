/*
 * Carries the numeric columns of one skill as a plain value, with room for two attack animations
 * and four buff levels. A default row has id 0.
 */
namespace Mirevo.Client.Config;

/// <summary>Numbers of a skill, an attack or a synergy.</summary>
public struct SkillData
{
    /// <summary>
    /// RoleSkill is 0, so a default row also reads as RoleSkill; the category alone does not show
    /// that a skill was found.
    /// </summary>
    public enum Type { RoleSkill, NormalAtk, RaceSkill, ProSkill, TiaoDaoSkill, EquipmentSkill }

    public int id, releaser, skill_object;
    public bool is_no_bkb, effect_lock_target;
    public int summon_id, summon_count, skill_sub_info, skill_range, atk_anim_count;
    public float atk_anim_time_0, atk_anim_aftertime_0, atk_anim_time_1, atk_anim_aftertime_1;
    public Type skill_category;
    public float init_cd, atk_cd;
    public int buff_num, buff_lv1, alv1_num, buff_lv2, alv2_num, buff_lv3, alv3_num, buff_lv4, alv4_num, engine_skill_bp_class_id,
        evolutioned_normal_atk_id, evolution_character_id;
    public float max_charge_time, spew_delay;
}
