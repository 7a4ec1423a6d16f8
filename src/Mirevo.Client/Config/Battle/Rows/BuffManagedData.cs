/*
 * Keeps the string columns of one buff in a class, so that BuffData holds no references. Each
 * field starts as "" rather than null.
 */
namespace Mirevo.Client.Config;

/// <summary>Texts of a <see cref="BuffData"/>.</summary>
public class BuffManagedData
{
    public string buff_overlay_type = "", engine_icon = "", engine_particle_class = "", particle_class = "", buff_socket_1 = "",
        buff_socket_2 = "", transform_mesh = "", transform_anim = "", info = "", name = "", icon = "", engine_buff_bp_class = "",
        buff_bp_class = "", effect_type = "", engine_buff_socket_1 = "", engine_buff_socket_2 = "";
}
