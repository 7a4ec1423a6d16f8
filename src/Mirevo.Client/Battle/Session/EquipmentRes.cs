namespace Mirevo.Client.Battle;

public class EquipmentRes
{
    [Pending]
    public string LocalizationName => "";

    [Pending]
    public static EquipmentRes? CreateFromOldId(int id) => null;

    [Pending]
    public string LocalizationDes => "";

    /// <summary>Converts an old id to the id of its row.</summary>
    public static uint IdOld2New(uint id) => id + 6000;
}
