namespace Mirevo.Client.Battle;

public partial struct UIChessData
{
    /// <summary>Whether it can wear items at all.</summary>
    public readonly bool hasEquipComponent => CharacterData is { swigCPtr: not 0 } piece && piece.equips.Count > 0;

    /// <summary>How many items it wears.</summary>
    public readonly int equipsCount
    {
        get
        {
            if (CharacterData is not { swigCPtr: not 0 } piece)
                return 0;
            var items = piece.equips;
            var worn = 0;
            for (int i = 0, count = items.Count; i < count; i++)
                if (items[i].equip_handle != 0)
                    worn++;
            return worn;
        }
    }

    public readonly bool hasEquipments => equipsCount > 0;

    public readonly bool hasEmptyEquipSlots => HasPiece && equipsCount < BattleLogicHelper.ModeCfg.Common.Chess.ChessMaxEquipNums;

    /// <summary>Whether it can have items for a fight only.</summary>
    public readonly bool hasTempEquipComponnet => isHero && Has<TempEquipData>(sourceEntity);

    /// <summary>Ids of the items that it has for this fight only. Null if it can't have any.</summary>
    public readonly int[]? tempEquipIDs
    {
        get
        {
            if (!hasTempEquipComponnet)
                return null;
            var items = new List<int>();
            foreach (var item in Entities.Buffer<TempEquipData>(sourceEntity))
                items.Add(item.id);
            return [.. items];
        }
    }
}
