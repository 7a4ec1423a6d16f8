namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    /// <summary>Takes an element from the pool. Null if there isn't one.</summary>
    public static UIEquipElement? CreatEquipElement(EquipSource source)
    {
        var element = TakeFor<UIEquipElement>(null);
        element?.ClearView();
        if (source.IsValid)
            element?.FreshView(source);
        return element;
    }

    /// <summary>Adds what the pieces of the player being watched wear.</summary>
    public static void GetChessEquips(List<EquipSource> items)
    {
        foreach (var piece in GetOwnPieces())
        {
            var worn = piece.CharacterData.equips;
            for (int i = 0, count = worn.Count; i < count; i++)
                if (worn[i].equip_handle != 0)
                    items.Add(new(worn[i], EquipSource.State.InWarehouse, piece.sourceEntity));
        }
    }

    /// <summary>Splits the warehouse. Of consumables only the first of each kind is added.</summary>
    public static void GetUnusedAndConsumableEquips(List<EquipSource> unuseds, List<EquipSource> consumables)
    {
        foreach (var item in BattleLogicHelper.LockPlayer!.playerCPPCore.bag_items)
        {
            var source = new EquipSource(item, EquipSource.State.InWarehouse);
            if (!source.isConsumable)
                unuseds.Add(source);
            else if (!consumables.Exists(known => known.Id == source.Id))
                consumables.Add(source);
        }
    }

    /// <summary>How many of an item lie in the warehouse.</summary>
    public static int CalcEquipCount(uint equipID)
    {
        var found = 0;
        if (BattleLogicHelper.LockPlayer is { } player)
            foreach (var item in player.playerCPPCore.bag_items)
                if (item.id == equipID)
                    found++;
        return found;
    }

    /// <summary>0 for none.</summary>
    public static uint GetFirstEquip(uint equipID)
    {
        foreach (var item in BattleLogicHelper.LockPlayer!.playerCPPCore.bag_items)
            if (item.id == equipID)
                return item.equip_handle;
        return 0;
    }
}
