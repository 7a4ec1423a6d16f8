namespace Mirevo.Client.Lobby;

public partial class CustomInfoData
{
    /// <summary>Seats of the players by number. They are emptied but never removed while the room exists.</summary>
    public SortedDictionary<int, RoomBaseSlotInfo> RoomPlayerDict { get; } = [];

    /// <summary>Everybody who plays, in the order of the seats.</summary>
    public List<string> RoomPlayerList { get; } = [];

    /// <summary>In the order in which they came.</summary>
    public List<string> RoomRefereeList { get; } = [];

    /// <inheritdoc cref="RoomRefereeList"/>
    public List<string> RoomObserverList { get; } = [];

    public Dictionary<string, TEAMGROUP> RoomPlayerGroupDict { get; } = [];

    /// <summary>Gives a player another seat. Whoever sat there before loses it.</summary>
    /// <param name="userId">Empty to free a seat of the players.</param>
    public void ChangeSlotInfo(TEAMGROUP group, string userId, int slot)
    {
        if (!IsSeat(group, slot))
            return;
        if (userId != "" && RoomPlayerGroupDict.TryGetValue(userId, out var old) && GetPlayerSlot(old, userId, out var oldSlot))
        {
            if (old == TEAMGROUP.TypeCompetotpr)
                RoomPlayerDict[oldSlot].Clera();
            else
                ListOf(old).Remove(userId);
        }
        if (group == TEAMGROUP.TypeCompetotpr)
            GetPlayerSlotInfoBySlot(group, slot, "")!.SetSlotUser(userId);
        else if (userId != "" && !ListOf(group).Contains(userId))
            ListOf(group).Add(userId);

        RoomPlayerList.Clear();
        foreach (var seat in RoomPlayerDict.Values)
            if (!seat.IsNullSlot)
                RoomPlayerList.Add(seat.CurSlotUserId);
        if (userId != "")
            RoomPlayerGroupDict[userId] = group;
    }

    /// <summary>Observers and referees all have number 0.</summary>
    public bool GetPlayerSlot(TEAMGROUP group, string userId, out int slotId)
    {
        slotId = group is TEAMGROUP.TypeObserver or TEAMGROUP.TypeReferee ? 0 : -1;
        if (group == TEAMGROUP.TypeCompetotpr)
            foreach (var (number, seat) in RoomPlayerDict)
                if (seat.CurSlotUserId == userId)
                {
                    slotId = number;
                    break;
                }
        return slotId >= 0;
    }

    /// <summary>The seat itself for players, otherwise a description. Null outside the three groups.</summary>
    public RoomBaseSlotInfo? GetPlayerSlotInfoBySlot(TEAMGROUP group, int slot, string userId) => group switch
    {
        TEAMGROUP.TypeCompetotpr when RoomPlayerDict.TryGetValue(slot, out var seat) => seat,
        TEAMGROUP.TypeCompetotpr or TEAMGROUP.TypeObserver or TEAMGROUP.TypeReferee => CreatePlayerSlotInfo(group, slot, userId),
        _ => null,
    };

    public RoomBaseSlotInfo CreatePlayerSlotInfo(TEAMGROUP group, int slot, string playerId)
    {
        var seat = new RoomBaseSlotInfo(slot) { BelongArea = group };
        seat.SetSlotUser(playerId);
        if (group == TEAMGROUP.TypeCompetotpr)
            RoomPlayerDict[slot] = seat;
        return seat;
    }

    /// <summary><see cref="TEAMGROUP.TypeMaxNum"/> for somebody without a seat.</summary>
    public TEAMGROUP TryGetPlayerGroupByUserId(string userId) => RoomPlayerGroupDict.GetValueOrDefault(userId, TEAMGROUP.TypeMaxNum);

    public RoomBaseSlotInfo? GetPlayerSlotInfoByUserId(string userId) =>
        GetPlayerSlotInfoByUserId(userId, TryGetPlayerGroupByUserId(userId));

    public RoomBaseSlotInfo? GetPlayerSlotInfoByUserId(string userId, TEAMGROUP group) =>
        GetPlayerSlot(group, userId, out var slot) ? GetPlayerSlotInfoBySlot(group, slot, userId) : null;

    public void RemoveRoomPlayer(string userId, int slotId, TEAMGROUP group)
    {
        if (group == TEAMGROUP.TypeCompetotpr)
            ChangeSlotInfo(group, "", slotId);
        else
            ListOf(group).Remove(userId);
        RoomPlayerGroupDict.Remove(userId);
        RemovePlayerPutData(userId);
    }

    public void RemoveRoomPlayer(string userId, TEAMGROUP group)
    {
        if (GetPlayerSlot(group, userId, out var slot))
            RemoveRoomPlayer(userId, slot, group);
    }

    /// <returns>A copy: seats by number for the players, ids for the other two groups.</returns>
    public object? GetNewRoomSlotDataListByTeamGroup(TEAMGROUP type) => type switch
    {
        TEAMGROUP.TypeCompetotpr => RoomPlayerDict.Values.OrderBy(seat => seat.SlotNum).ToList(),
        TEAMGROUP.TypeObserver or TEAMGROUP.TypeReferee => new List<string>(ListOf(type)),
        _ => null,
    };

    /// <summary>How many camps have at least one player.</summary>
    /// <param name="campCount">Seats of each camp.</param>
    public int GetValidCampCount(int campCount) =>
        RoomPlayerDict.Where(seat => !seat.Value.IsNullSlot).Select(seat => seat.Key / campCount).Distinct().Count();

    public bool IsContainPlayer(string playerId) =>
        RoomPlayerList.Contains(playerId) || RoomRefereeList.Contains(playerId) || RoomObserverList.Contains(playerId);

    static bool IsSeat(TEAMGROUP group, int slot) =>
        group is TEAMGROUP.TypeObserver or TEAMGROUP.TypeReferee
        || group == TEAMGROUP.TypeCompetotpr && slot >= 0 && slot < TeamManager.Instance.MaxTeamMember;

    List<string> ListOf(TEAMGROUP group) => group == TEAMGROUP.TypeObserver ? RoomObserverList : RoomRefereeList;
}
