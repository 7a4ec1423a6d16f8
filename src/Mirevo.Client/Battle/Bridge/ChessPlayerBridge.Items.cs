namespace Mirevo.Client.Battle;

public sealed partial class ChessPlayerBridge
{
    static Archetype? _type;

    /// <summary>An item lies on the player's board.</summary>
    void OnCreateItem(uint handle, uint id)
    {
        if (currentItemHandleMap.ContainsKey(handle))
            return;
        var entities = BattleWorld.instance!.entityManager;
        if (_type is not { IsValid: true })
            _type = entities.GetArchetype(ComponentType.Of<AreaOwner>(), ComponentType.Of<ConfigIndex>(), ComponentType.Of<Handle>(),
                ComponentType.Of<Position>(), ComponentType.Of<RefreshTrans>(), ComponentType.Of<GroundItemPerformerType>());
        var item = entities.Create(_type);
        entities.Write<AreaOwner>(item).index = (int)ID;
        entities.Write<ConfigIndex>(item).configIndex = EquipmentConfigManager.instance?.FindIndexById((ulong)id) ?? -1;
        entities.Write<Handle>(item).handle = handle;
        currentItemHandleMap.Add(handle, item);
    }

    void OnLostItem(uint handle)
    {
        if (currentItemHandleMap.Remove(handle, out var item))
            BattleWorld.instance!.entityManager.Destroy(item);
    }

    /// <summary>Gifts fall down at once; what creeps drop falls with them.</summary>
    void OnNewItemDrop(uint handle)
    {
        foreach (var item in playerCPPCore.ground_items)
        {
            if (item.equip_handle != handle || item.drop_type is not (DropItemType.GivedFromTeamMate or DropItemType.DropJiban))
                continue;
            ShowItem(handle);
            return;
        }
    }

    void OnItemGiven(uint handle, uint giver)
    {
        ShowItem(handle);
        foreach (var item in playerCPPCore.ground_items)
            if (item.equip_handle == handle && BattleLogicHelper.GetPlayer(giver) is { } mate)
                Raise(mate.playerCPPCore.swigCPtr, PlayerDataUpdateEvent.Type.GiveEquip, item.id);
    }

    void OnNewItemPick(uint handle)
    {
        if (currentItemHandleMap.TryGetValue(handle, out var item))
            BattleWorld.instance!.entityManager.Add<RemoveState>(item);
        else
            Log.Error("捡取了不存在的装备！！");
    }

    /// <summary>Whoever comes later has missed how it fell. What a fight drops that still goes on falls with the creeps.</summary>
    void ShowWhatLiesThere()
    {
        var match = BattleLogicHelper.Context;
        foreach (var item in playerCPPCore.ground_items)
            if (match.currentPhase != ERoundPhase.RP_BATTLE || item.drop_round < match.currentRound)
                BattleWorld.instance!.groundItemSystem.PushShowGroundItem(item.equip_handle, playerCPPCore);
    }

    void ShowItem(uint handle)
    {
        if (currentItemHandleMap.Count > 0)
            BattleWorld.instance!.groundItemSystem.PushShowGroundItem(handle, playerCPPCore);
    }
}
