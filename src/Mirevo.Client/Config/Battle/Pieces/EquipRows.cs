namespace Mirevo.Client.Config;

/// <summary>Items in the battle tables.</summary>
public static class EquipRows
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
                _listEquipmentRes.AddRange(Enumerable.Range(0, items.Count).Select(index => items.GetDataByIndex(index))
                    .Where(row => row.type == Worn)
                    .OrderBy(row => row.quality).ThenBy(row => row.id).Select(row => new EquipmentRes((uint)row.id)));
            return _listEquipmentRes;
        }
    }

    /// <summary>All zero if there is no such item.</summary>
    public static EquipmentData GetEquipData(uint id) =>
        EquipmentConfigManager.instance is { } items && items.FindIndexById((ulong)id) is >= 0 and var index
            ? items.GetDataByIndex(index) : default;

    /// <inheritdoc cref="GetEquipData"/>
    public static EquipmentData ResData(this Equip item) => GetEquipData(item.id);

    public static EquipmentManagedData GetEquipConfigure(uint id)
    {
        if (EquipmentConfigManager.instance is { } items && items.FindIndexById((ulong)id) is >= 0 and var index)
            return items.modelConfigArray[index];
        BattleRows.ReportMissing("装备查表数据不存在ID=", id);
        return new EquipmentManagedData();
    }

    public static EquipmentManagedData Configure(this Equip item) => GetEquipConfigure(item.id);

    /// <summary>What an item is made of. Two of the same are listed twice.</summary>
    public static uint[] GetSrcEquipemnts(uint id)
    {
        var row = GetEquipData(id);
        return Known(row.material_1, row.material_2, row.material_3, row.material_4);
    }

    /// <summary>What can be made of an item.</summary>
    public static uint[] GetDestEquipments(uint id)
    {
        var row = GetEquipData(id);
        return [.. Known(row.com1, row.com2, row.com3, row.com4, row.com5, row.com6).Distinct()];
    }

    /// <summary>Also true for items that work by themselves.</summary>
    public static bool CheckIsConsumable(uint id) => GetEquipData(id) is { isConsumable: true } or { isPassive: true };

    /// <summary>Can be used up by a click.</summary>
    public static bool CheckConsumableCanUse(uint id) => GetEquipData(id) is { isConsumable: true, isPassive: false };

    static uint[] Known(params ReadOnlySpan<int> ids)
    {
        var known = new List<uint>(ids.Length);
        foreach (var id in ids)
            if (id != 0)
                known.Add((uint)id);
        return [.. known];
    }
}
