/*
 * Carries the numeric and flag columns of one buff as a plain value. A default row is all zero, so
 * its buffType is EBT_Normal.
 */
namespace Mirevo.Client.Config;

/// <summary>Numbers of a buff.</summary>
public struct BuffData
{
    public int id;
    public float duration;
    public bool effect_lock_target, LoopEffect, icon_visible;
    public float overlay_max, skeletal_scale_param;
    public bool is_good;
    public int type, dizziness;
    public float restore_hp;
    public int level, engine_bp_class_id;
    public EBuffType buffType;
}
