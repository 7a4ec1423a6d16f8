namespace Mirevo.Client.Lobby;

/// <summary>What a press on a seat means: to sit down there, or to swap two seats.</summary>
public class UIRoomSlotSwapper(CustomInfoData room)
{
    /// <summary>Raised when swapping begins or ends, and when a seat is picked for it.</summary>
    public readonly Signal Changed = new();

    RoomBaseSlotInfo? _picked;
    bool _isChangeSlotState;

    /// <summary>The next two seats that are pressed are swapped.</summary>
    public bool IsChangeSlotState
    {
        get => _isChangeSlotState;
        set => (_isChangeSlotState, Picked) = (value, null);
    }

    RoomBaseSlotInfo? Picked
    {
        set
        {
            _picked = value;
            Changed.Invoke();
        }
    }

    public bool IsPicked(RoomBaseSlotInfo seat) => _picked != null && IsSame(_picked, seat);

    public void TryChangeSlotOperate(RoomBaseSlotInfo seat)
    {
        if (CommonPlatformManager.Instance.IsCommonPlatformRoomVaild)
            return;
        if (!IsChangeSlotState)
            SitDown(seat);
        else if (_picked is not { } first)
            Picked = new RoomBaseSlotInfo(seat); // the seat itself may change until the second press
        else
        {
            Picked = null;
            if (!IsSame(first, seat))
                Swap(first, seat);
        }
    }

    static bool IsSame(RoomBaseSlotInfo one, RoomBaseSlotInfo other) =>
        one.BelongArea == other.BelongArea && one.SlotNum == other.SlotNum && one.CurSlotUserId == other.CurSlotUserId;

    void SitDown(RoomBaseSlotInfo seat)
    {
        if (seat.IsNullSlot && (seat.BelongArea == TEAMGROUP.TypeCompetotpr
            || seat.BelongArea != room.TryGetPlayerGroupByUserId(SelfPlayerInfo.UserId ?? "")))
            TeamManager.Instance.ReqChangeSelfSlot(seat.SlotNum, seat.BelongArea);
    }

    static void Swap(RoomBaseSlotInfo first, RoomBaseSlotInfo second)
    {
        var isSameGroup = first.BelongArea == second.BelongArea;
        if (isSameGroup && first.BelongArea != TEAMGROUP.TypeCompetotpr || first.IsNullSlot && second.IsNullSlot)
            return;
        if (!isSameGroup && (first.IsAi || second.IsAi))
        {
            var other = first.IsAi ? second : first;
            UIPopupTips.ShowLocalized(other.BelongArea == TEAMGROUP.TypeObserver ? "Room_Tips_ChangeSeat_2" : "Room_Tips_ChangeSeat_3");
            return;
        }
        if (!isSameGroup && (first.IsNullSlot || second.IsNullSlot))
        {
            var (who, to) = first.IsNullSlot ? (second, first) : (first, second);
            TeamManager.Instance.ReqSwitchGroup(who.CurSlotUserId, to.SlotNum, to.BelongArea);
        }
        else
            TeamManager.Instance.ReqSwitchSlot(first, second);
    }
}
