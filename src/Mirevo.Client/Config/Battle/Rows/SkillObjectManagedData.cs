/*
 * Keeps the string columns of one skill object in a class, so that SkillObjectData holds no
 * references. Each field starts as "" rather than null.
 */
namespace Mirevo.Client.Config;

/// <summary>Texts of a <see cref="SkillObjectData"/>.</summary>
public class SkillObjectManagedData
{
    public string effect_type = "", engine_effect = "", effect = "", engine_effect_end = "", effect_end = "", particle_socket_0 = "",
        particle_socket_1 = "", engine_skill_object_bp_class = "", skill_object_bp_class = "", class_type = "", move_mode = "",
        sub_obj_target_type = "", buff_target = "", engine_particle_socket_0 = "";
}
