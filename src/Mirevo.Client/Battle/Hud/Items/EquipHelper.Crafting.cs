namespace Mirevo.Client.Battle;

public static partial class EquipHelper
{
    /// <summary>Can be used up by a click.</summary>
    public static bool CheckConsumableCanUse(uint id) => GetEquipData(id) is { isConsumable: true, isPassive: false };

    /// <summary>Whether one of the items is this one.</summary>
    public static bool CheckEquipsInClude(character_equips worn, uint handle)
    {
        for (int i = 0, count = worn.Count; i < count; i++)
            if (worn[i].equip_handle == handle)
                return true;
        return false;
    }

    /// <summary>Adds what can be made of the items in the warehouse and those that a piece wears.</summary>
    /// <param name="worn">An empty handle for none.</param>
    public static void GetCanComposeEquipments(List<uint> ids, equips house, character_equips worn)
    {
        using var pool = PoolOf(house, worn);
        if (pool.Count == 0)
            return;
        using var crafts = MVClientExporterModule.queryEquipConsturctInfo(ConfigManagerProcessor.s_ResourceHandle, pool);
        foreach (var craft in crafts.CanConstructs)
            if (!ids.Contains(craft.targetId))
                ids.Add(craft.targetId);
    }

    /// <summary>What making an item uses up. Empty if it can't be made. Yours: dispose of it.</summary>
    /// <param name="worn">With a piece, at least one of its items is used. An empty handle for none.</param>
    public static uint_vector GetHandlersToCompose(uint id, equips house, character_equips worn)
    {
        var handles = new uint_vector(0);
        using var pool = PoolOf(house, worn);
        if (pool.Count == 0)
            return handles;
        using var crafts = MVClientExporterModule.queryEquipConsturctInfo(ConfigManagerProcessor.s_ResourceHandle, pool);
        foreach (var craft in crafts.CanConstructs)
        {
            if (craft.targetId != id || worn.swigCPtr != 0 && !UsesAny(craft.using_equip_handles, worn))
                continue;
            foreach (var handle in craft.using_equip_handles)
                handles.Add(handle);
            break;
        }
        return handles;
    }

    /// <summary>The first item that could be made of one more item and those that a piece wears; 0 for none.</summary>
    public static uint CompletedBy(EquipSource item, character_equips worn)
    {
        foreach (var result in item.Res.DestEquipments)
        {
            var missing = new EquipmentRes(result).SrcEquipemnts.ToList();
            missing.Remove(item.Id);
            for (int i = 0, count = worn.Count; i < count; i++)
                missing.Remove(worn[i].id);
            if (missing.Count == 0)
                return result;
        }
        return 0;
    }

    static bool UsesAny(uint_vector handles, character_equips worn)
    {
        foreach (var handle in handles)
            if (CheckEquipsInClude(worn, handle))
                return true;
        return false;
    }

    /// <summary>What the piece wears comes first, so that it is used first.</summary>
    static equips PoolOf(equips house, character_equips worn)
    {
        var pool = new equips(0);
        for (int i = 0, count = worn.swigCPtr == 0 ? 0 : worn.Count; i < count; i++)
            if (worn[i].equip_handle != 0)
                pool.Add(worn[i]);
        foreach (var item in house)
            if (item.equip_handle != 0)
                pool.Add(item);
        return pool;
    }
}
