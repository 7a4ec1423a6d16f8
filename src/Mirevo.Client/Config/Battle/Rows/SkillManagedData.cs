/*
 * Keeps the string columns of one skill. SkillRes reads two of them: Skill_Name goes to
 * Localization.GetText, and Skill_Desc_Id to BattleRows for both the long and the short
 * description. Strings start as "" and the array of descriptions starts empty, so neither is null.
 */
namespace Mirevo.Client.Config;

/// <summary>Texts of a <see cref="SkillData"/>.</summary>
public class SkillManagedData
{
    public string name = "", Skill_Name = "", Skill_Desc_Id = "", skill_type = "", engine_icon = "", effect_type = "",
        engine_particle_class = "", engine_skill_bp_class = "", particle_class = "", particle_socket_1 = "", particle_socket_2 = "",
        skill_bp_class = "", skill_class = "", info = "", skill_type_info = "", effect_object = "", atk_type = "", skill_target = "",
        buff_lv1_target = "", buff_lv1_info = "", buff_lv2_target = "", buff_lv2_info = "", buff_lv3_target = "", buff_lv3_info = "",
        buff_lv4_target = "", buff_lv4_info = "", engine_particle_socket_1 = "", engine_particle_socket_2 = "";

    /// <summary>Descriptions, one for each tier of a synergy.</summary>
    public string[] Skill_Desc_IdStrArray = [];
}
