namespace Mirevo.Client.Battle;

/// <summary>Finds items in the battle tables.</summary>
public static partial class EquipHelper
{
    /// <summary>Rows of items that are worn and combined.</summary>
    const int Worn = 1;

    static readonly List<EquipmentRes> _listEquipmentRes = [];

    /// <summary>All items that are worn and combined, the simple ones first. Read only.</summary>
    public static List<EquipmentRes> GetAllEquipmentRes
    {
        get
        {
            if (_listEquipmentRes.Count == 0 && EquipmentConfigManager.instance is { } items)
                _listEquipmentRes.AddRange(Enumerable.Range(0, items.Count).Select(index => items.GetDataByIndex(index)).Where(row => row.type == Worn)
                    .OrderBy(row => row.quality).ThenBy(row => row.id).Select(row => new EquipmentRes((uint)row.id)));
            return _listEquipmentRes;
        }
    }

    /// <summary>All zero if there is no such item.</summary>
    public static EquipmentData GetEquipData(uint id) =>
        EquipmentConfigManager.instance is { } items && items.FindIndexById((ulong)id) is >= 0 and var index ? items.GetDataByIndex(index) : default;

    public static EquipmentManagedData GetEquipConfigure(uint id)
    {
        if (EquipmentConfigManager.instance is { } items && items.FindIndexById((ulong)id) is >= 0 and var index)
            return items.modelConfigArray[index];
        BattleLogicHelper.ReportMissing(nameof(EquipmentManagedData), id);
        return new EquipmentManagedData();
    }

    /// <summary>Also true for items that work by themselves.</summary>
    public static bool CheckIsConsumable(uint id) => GetEquipData(id) is { isConsumable: true } or { isPassive: true };

    /// <summary>Adds what a piece wears.</summary>
    public static void ToEquips(character_equips list, List<Equip> equips)
    {
        if (list.swigCPtr == 0)
            return;
        for (int i = 0, count = list.Count; i < count; i++)
            if (list[i] is { id: not 0 } item)
                equips.Add(item);
    }
}
