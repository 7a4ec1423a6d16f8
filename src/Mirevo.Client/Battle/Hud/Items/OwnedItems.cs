namespace Mirevo.Client.Battle;

/// <summary>Tells which parts of a recipe the player being watched has. Each item counts for one part only.</summary>
sealed class OwnedItems
{
    readonly List<Equip> _worn = [];

    bool[] _isTakenInHouse = [], _isTakenOnPieces = [];

    /// <summary>Looks at what pieces wear. What lies in the warehouse is looked at each time.</summary>
    public void Read()
    {
        _worn.Clear();
        foreach (var piece in UIBattleHelper.GetOwnPieces())
            EquipHelper.ToEquips(piece.CharacterData.equips, _worn);
        Restart();
    }

    /// <summary>Uses one of these up. False if there is none left.</summary>
    public bool Take(uint id) => EquipHelper.CheckEquipExitInBagWithCountLimit(id, _isTakenInHouse)
        || EquipHelper.CheckEquipExitInCharacterWithCountLimit(id, _worn, _isTakenOnPieces);

    /// <summary>Whether an item could be made if the player had one more.</summary>
    public bool Completes(EquipmentRes wanted, uint extra)
    {
        Restart();
        var parts = wanted.SrcEquipemnts.ToList();
        parts.Remove(extra);
        return parts.TrueForAll(Take);
    }

    /// <summary>All items count again.</summary>
    void Restart() =>
        (_isTakenInHouse, _isTakenOnPieces) =
            (new bool[BattleLogicHelper.LockPlayer!.playerCPPCore.bag_items.Count], new bool[_worn.Count]);
}
