namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    /// <summary>Who wears each item, by the item's handle. As <see cref="GetChessEquips"/> last found it.</summary>
    public static readonly Dictionary<uint, Entity> ChessEquipHandleDict = [];

    /// <summary>Takes an element from the pool. Null if there isn't one.</summary>
    public static UIEquipElement? CreatEquipElement(EquipSource source)
    {
        var element = SceneObjectPoolMgr.Alloc<UIEquipElement>();
        element?.ClearView();
        if (source.IsValid)
            element?.FreshView(source);
        return element;
    }

    /// <summary>
    /// An item that flies or hangs on the pointer: presses go through it. Give it back with <see cref="RecycleLooseEquip"/>.
    /// </summary>
    public static UIEquipElement? CreatLooseEquip(EquipSource source, Node parent)
    {
        if (CreatEquipElement(source) is not { } element)
            return null;
        element.SetTriggerActive(false);
        element.ResetSize(UIEquipElement.Size, UIEquipElement.Size);
        element.Node.ResetTransfrom(parent);
        return element;
    }

    public static void RecycleLooseEquip(UIEquipElement element)
    {
        element.ClearView();
        element.SetTriggerActive(true);
        SceneObjectPoolMgr.Recycle(element.Node);
    }

    /// <summary>Adds what the pieces of the player being watched wear.</summary>
    public static void GetChessEquips(List<EquipSource> items)
    {
        ChessEquipHandleDict.Clear();
        foreach (var piece in GetOwnPieces())
        {
            var worn = piece.CharacterData.equips;
            for (int i = 0, count = worn.Count; i < count; i++)
            {
                if (worn[i] is not { equip_handle: not 0 } item)
                    continue;
                items.Add(new(item, EquipSource.State.InWarehouse, piece.sourceEntity));
                ChessEquipHandleDict[item.equip_handle] = piece.sourceEntity;
            }
        }
    }

    /// <summary>Whether the item is the watched player's. What nobody wears counts as the local player's.</summary>
    public static bool CheckEquipBelongToLockPlayer(EquipSource equip) => new UIChessData(equip.ChessEntity) is { IsNotNull: true } wearer
        ? wearer.playerIndex == BattleLogicHelper.LockPlayer?.ID
        : BattleLogicHelper.LockPlayerIsHostPlayer;

    /// <summary>Whether this piece wears this item.</summary>
    public static bool CheckEquipedByChess(uint equipHandle, uint chessHandle)
    {
        if (equipHandle == 0 || !ChessBridge.ValidHandle(chessHandle))
            return false;
        var worn = new UIChessData(chessHandle).CharacterData.equips;
        for (int i = 0, count = worn.Count; i < count; i++)
            if (worn[i].equip_handle == equipHandle)
                return true;
        return false;
    }

    /// <summary>Whether the piece can't take another item.</summary>
    /// <param name="equips">What it wears. An empty handle for a piece that is gone.</param>
    public static bool CheckChessEquipFull(uint chessHandle, out character_equips equips)
    {
        equips = default;
        if (!ChessBridge.ValidHandle(chessHandle))
            return false;
        var piece = new UIChessData(chessHandle);
        equips = piece.CharacterData.equips;
        return !piece.hasEmptyEquipSlots;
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
