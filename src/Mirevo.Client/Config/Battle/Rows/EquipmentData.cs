/*
 * Carries the numeric columns of one item, including its recipe links, as a plain value.
 */
namespace Mirevo.Client.Config;

/// <summary>Numbers of an item.</summary>
public struct EquipmentData
{
    /// <summary>
    /// In the material and com columns 0 means no item; EquipRows skips it.
    /// </summary>
    public int id, type, quality, material_1, material_2, material_3, material_4, com1, com2, com3, com4, com5, com6, buff1_id, buff2_id,
        skill_id;
    public float skill_chance, skill_cd;
    public bool isConsumable, isPassive;
}
