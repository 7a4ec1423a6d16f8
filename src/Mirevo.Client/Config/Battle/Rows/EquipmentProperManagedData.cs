namespace Mirevo.Client.Config;

/// <summary>Texts of a <see cref="EquipmentProperData"/>.</summary>
public class EquipmentProperManagedData
{
    public string ProperChessID = "";

    public HashSet<int> ProperChessIdArray = [];
}
