namespace Mirevo.Client.Battle;

/// <summary>Tells which parts of a recipe the player being watched has. Each item counts for one part only.</summary>
sealed class OwnedItems
{
    readonly List<uint> _ids = [];
    readonly List<uint> _left = [];
    readonly List<EquipSource> _worn = [];

    /// <summary>Reads what lies in the warehouse and what pieces wear.</summary>
    public void Read()
    {
        _ids.Clear();
        _worn.Clear();
        foreach (var item in BattleLogicHelper.LockPlayer!.playerCPPCore.bag_items)
            _ids.Add(item.id);
        UIBattleHelper.GetChessEquips(_worn);
        foreach (var item in _worn)
            _ids.Add(item.Id);
        Restart();
    }

    /// <summary>All items count again.</summary>
    public void Restart()
    {
        _left.Clear();
        _left.AddRange(_ids);
    }

    /// <summary>Uses one of these up. False if there is none left.</summary>
    public bool Take(uint id) => _left.Remove(id);

    /// <summary>Whether an item could be made if the player had one more.</summary>
    public bool Completes(EquipmentRes wanted, uint extra)
    {
        Restart();
        _left.Add(extra);
        var isComplete = true;
        foreach (var part in wanted.SrcEquipemnts)
            isComplete &= Take(part);
        return isComplete;
    }
}
