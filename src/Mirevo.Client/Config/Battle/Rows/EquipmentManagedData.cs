/*
 * Keeps the string columns of one item; EquipmentRes turns Equipment_Name and Equipment_Desc_Id
 * into localized texts.
 */
namespace Mirevo.Client.Config;

/// <summary>Texts of a <see cref="EquipmentData"/>.</summary>
public class EquipmentManagedData
{
    public string name = "", engine_icon = "", info1 = "", info2 = "", info3 = "", skill_info = "", Equipment_Name = "",
        Equipment_Desc_Id = "";
}
