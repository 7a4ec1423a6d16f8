/*
 * Carries the numeric and flag columns of one skill object as a plain value: movement, area, spew
 * timing, bounces, sub-objects and buffs. It has no field initializers, so a default row is all
 * zero and false, and its strings are kept separately in SkillObjectManagedData.
 */
namespace Mirevo.Client.Config;

/// <summary>Numbers of what a skill sends out.</summary>
public struct SkillObjectData
{
    public int id, move_speed;
    public bool is_no_bkb;
    public int self_radius;
    public bool life_for_owner;
    public int aoe_radius;
    public float duration;
    public bool only_launch, spew_on_launch;
    public int max_target;
    public float spew_delay, total_move_time;
    public int need_spew_count;
    public bool need_shrink;
    public float stone_delay, effect_angle;
    public bool target_repeatable;
    public int bounce_count;
    public float bounce_delay, damage_decrease;
    public bool sub_obj_launch_on_spew;
    public int sub_obj_count, enemy_sub_obj_id, friend_sub_obj_id;
    public float splash_damage_percent, offset_x, offset_y, min_dist, min_radius, max_radius;
    public int buff_1, buff_2, buff_3, engine_skill_object_bp_class_id;
}
