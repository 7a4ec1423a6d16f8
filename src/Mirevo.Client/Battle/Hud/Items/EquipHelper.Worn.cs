namespace Mirevo.Client.Battle;

/// <summary>What pieces wear, and what the player being watched has.</summary>
public static partial class EquipHelper
{
    /// <summary>Adds what a piece wears.</summary>
    public static void ToEquips(character_equips list, List<Equip> equips)
    {
        if (list.swigCPtr == 0)
            return;
        for (int i = 0, count = list.Count; i < count; i++)
            if (list[i] is { id: not 0 } item)
                equips.Add(item);
    }

    /// <summary>Whether one of the items is this one.</summary>
    public static bool CheckEquipsInClude(character_equips worn, uint handle) => ItemsOf(worn).Any(item => item.equip_handle == handle);

    /// <summary>The values of a piece with what it wears; an empty handle if it wears nothing. Yours: dispose of it.</summary>
    public static ChessAttributeWithEquip CalcChessAttributeWithEquip(ChessCharacter piece)
    {
        var worn = piece.equips;
        using var items = new int_vector(0);
        for (int i = 0, count = worn.Count; i < count; i++)
            if (worn[i] is { equip_handle: not 0 } item)
                items.Add((int)item.id);
        return items.Count == 0 ? default
            : MVClientExporterModule.computeChessAttributeWithEquip(ConfigManagerProcessor.s_ResourceHandle, (int)piece.id, items);
    }

    /// <summary>Whether an item lies in the warehouse.</summary>
    public static bool CheckEquipExitInBag(uint id) => House().Any(item => item.id == id);

    /// <summary>The same, but each item answers only once.</summary>
    /// <param name="taken">By place in the warehouse: those that have answered.</param>
    public static bool CheckEquipExitInBagWithCountLimit(uint id, Span<bool> taken) => TakeFirst(id, House(), taken);

    /// <inheritdoc cref="CheckEquipExitInBagWithCountLimit"/>
    /// <param name="taken">By place in the list: those that have answered.</param>
    public static bool CheckEquipExitInCharacterWithCountLimit(uint id, List<Equip> worn, Span<bool> taken) => TakeFirst(id, worn, taken);

    /// <param name="wearer">Null if it lies in the warehouse.</param>
    internal static Equip Find(uint handle, UIChessData wearer) =>
        (wearer.IsNull ? House() : wearer.CharacterData.swigCPtr == 0 ? [] : wearer.CharacterData.equips)
        .FirstOrDefault(item => item.equip_handle == handle);

    static bool TakeFirst(uint id, IEnumerable<Equip> items, Span<bool> taken)
    {
        var place = -1;
        foreach (var item in items)
        {
            if (++place == taken.Length)
                break;
            if (item.id == id && !taken[place])
                return taken[place] = true;
        }
        return false;
    }

    static IEnumerable<Equip> House() => BattleLogicHelper.LockPlayer is { } player ? player.playerCPPCore.bag_items : [];

    /// <summary>Pieces that aren't in the match have no places for items.</summary>
    static IEnumerable<Equip> ItemsOf(character_equips worn) => worn.swigCPtr == 0 ? [] : worn;
}
