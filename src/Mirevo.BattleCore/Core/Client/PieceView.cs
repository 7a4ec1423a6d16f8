using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>A piece on a bench or a board and the client's presentation of it.</summary>
sealed unsafe class PieceView(NativeChessPresentation* shown)
{
    readonly List<uint> _newItems = [];
    readonly List<uint> _lostItems = [];
    bool _isMoved;
    bool _isShared;
    bool _isUnshared;

    public NativeChessPresentation* Shown => shown;

    /// <summary>Number of the report that told of the piece last.</summary>
    public int Told { get; set; }

    /// <summary>Takes in where and what the piece is now.</summary>
    public void Update(in NativeChessInfo now)
    {
        ref var info = ref shown->info;
        _isMoved = now.character.id != info.character.id // with another star it has to be shown anew, too
            || (now.position, now.x, now.y, now.bagidx, now.owner_idx) != (info.position, info.x, info.y, info.bagidx, info.owner_idx);
        _isShared = now.isShadowSrc > info.isShadowSrc;
        _isUnshared = now.isShadowSrc < info.isShadowSrc;
        CompareItems(now.character.equips, info.character.equips);
        info = now;
    }

    /// <summary>Tells the client what <see cref="Update"/> found.</summary>
    public void Announce(NativePlayerPresentation* owner)
    {
        if (_isMoved)
        {
            shown->onChessMoved();
            owner->onChessMoved(shown->info.character.handle);
        }
        foreach (var item in _lostItems)
            shown->onLostEquipment(item);
        foreach (var item in _newItems)
            shown->onNewEquipment(item);
        if (_newItems.Count + _lostItems.Count > 0)
            shown->onEquipInfoChanged();
        if (_isUnshared)
            shown->onDisShared();
        if (_isShared)
            shown->onShared();
    }

    void CompareItems(ReadOnlySpan<NativeEquip> now, ReadOnlySpan<NativeEquip> before)
    {
        _newItems.Clear();
        _lostItems.Clear();
        if (now.SequenceEqual(before))
            return;
        foreach (var item in now)
            if (item.equip_handle != 0 && !Holds(before, item.equip_handle))
                _newItems.Add(item.equip_handle);
        foreach (var item in before)
            if (item.equip_handle != 0 && !Holds(now, item.equip_handle))
                _lostItems.Add(item.equip_handle);
    }

    static bool Holds(ReadOnlySpan<NativeEquip> items, uint handle)
    {
        foreach (var item in items)
            if (item.equip_handle == handle)
                return true;
        return false;
    }
}
