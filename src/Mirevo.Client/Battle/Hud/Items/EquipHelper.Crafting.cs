namespace Mirevo.Client.Battle;

/// <summary>Asks the battle core what can be made of items.</summary>
public static partial class EquipHelper
{
    /// <summary>What can be made of these items.</summary>
    public static uint[] GetCanComposeEquipments(equips items)
    {
        using var crafts = GetEquipQueryResult(items);
        return [.. crafts.CanConstructs.Select(static craft => craft.targetId)];
    }

    /// <summary>What can be made of one more item and those that a piece wears.</summary>
    public static uint[] GetCanComposeEquipments2(Equip item, character_equips worn) => CanCompose([item, .. ItemsOf(worn)]);

    /// <summary>The first item that one more part would complete on a piece; 0 for none.</summary>
    public static uint CompletedBy(EquipSource part, character_equips worn) =>
        Array.Find(GetCanComposeEquipments2(part.Data, worn), result => EquipRows.GetSrcEquipemnts(result).Contains(part.Id));

    /// <summary>What can be made of one more item and the others.</summary>
    public static uint[] GetCanComposeEquipments(Equip item, equips others) => CanCompose([item, .. others]);

    /// <summary>
    /// What can be made of an item, those that a piece wears and those in the warehouse, where the first may lie as well.
    /// </summary>
    public static uint[] GetCanComposeEquipments(Equip item, character_equips worn, equips house) =>
        CanCompose([item, .. ItemsOf(worn), .. house.Where(other => other.equip_handle != item.equip_handle)]);

    /// <summary>Yours: dispose of it.</summary>
    public static EquipQueryResult GetEquipQueryResult(equips items) =>
        MVClientExporterModule.queryEquipConsturctInfo(ConfigManagerProcessor.s_ResourceHandle, items);

    /// <summary>
    /// What making an item on a piece uses up, at least one of the items that it wears. Empty if it can't be made. Yours: dispose of it.
    /// </summary>
    public static uint_vector GetHandlersInComposeChessman(uint id, character_equips worn, equips house)
    {
        // What the piece wears comes first, so that it is used first.
        var handles = HandlesFor(id, [.. ItemsOf(worn), .. house]);
        if (!handles.Any(handle => CheckEquipsInClude(worn, handle)))
            handles.Clear();
        return handles;
    }

    /// <summary>What making an item in the warehouse uses up. Empty if it can't be made. Yours: dispose of it.</summary>
    public static uint_vector GetHandlersInComposeWave(uint id, equips house) => HandlesFor(id, house);

    /// <summary>Pieces of the player being watched on which an item can be made with what they wear.</summary>
    public static List<UIChessData> FindPiecesToCompose(uint id)
    {
        var house = BattleLogicHelper.LockPlayer!.playerCPPCore.bag_items;
        return UIBattleHelper.GetOwnPieces().FindAll(piece =>
        {
            if (!piece.hasEquipments)
                return false;
            using var handles = GetHandlersInComposeChessman(id, piece.CharacterData.equips, house);
            return handles.Count > 0;
        });
    }

    static uint[] CanCompose(IEnumerable<Equip> items)
    {
        using var pool = PoolOf(items);
        return GetCanComposeEquipments(pool);
    }

    static uint_vector HandlesFor(uint id, IEnumerable<Equip> items)
    {
        using var pool = PoolOf(items);
        using var crafts = GetEquipQueryResult(pool);
        foreach (var craft in crafts.CanConstructs)
            if (craft.targetId == id)
                return new uint_vector(craft.using_equip_handles);
        return new uint_vector(0);
    }

    static equips PoolOf(IEnumerable<Equip> items)
    {
        var pool = new equips(0);
        foreach (var item in items)
            if (item.equip_handle != 0)
                pool.Add(item);
        return pool;
    }

    /// <summary>A list of items that serves many questions to the battle core.</summary>
    public sealed class HelperParamter
    {
        equips _equips = new(0);

        /// <summary>Empty each time.</summary>
        public equips equips
        {
            get
            {
                _equips.Clear();
                return _equips;
            }
        }

        public void Destroy() => _equips.Dispose();
    }
}
