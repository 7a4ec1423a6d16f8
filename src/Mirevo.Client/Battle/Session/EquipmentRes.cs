namespace Mirevo.Client.Battle;

public class EquipmentRes
{
    [Pending]
    public string LocalizationName => "";

    [Pending]
    public static EquipmentRes? CreateFromOldId(int id) => null;
}
