namespace Mirevo.Client.Battle;

public class EquipmentRes
{
    [Pending]
    public string LocalizationName => "";

    [Pending]
    public static EquipmentRes? CreateFromOldId(int id) => null;

    [Pending]
    public string LocalizationDes => "";

    /// <summary>Number of the row that an old number means.</summary>
    public static uint IdOld2New(uint id) => id + 6000;
}
