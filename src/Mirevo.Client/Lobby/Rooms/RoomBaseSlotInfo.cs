namespace Mirevo.Client.Lobby;

/// <summary>A seat of a custom room and who sits there.</summary>
public class RoomBaseSlotInfo(int slotNum)
{
    /// <summary>Raised after somebody else has taken the seat.</summary>
    public event Action? OnSlotUserIdChange;

    public RoomBaseSlotInfo(RoomBaseSlotInfo? other) : this(other?.SlotNum ?? 0)
    {
        if (other != null)
            (CurSlotUserId, BelongArea) = (other.CurSlotUserId, other.BelongArea);
    }

    /// <summary>Number within the group; 0 for all observers and referees.</summary>
    public int SlotNum { get; } = slotNum;

    public TEAMGROUP BelongArea { get; set; }

    /// <summary>Empty if nobody sits there.</summary>
    public string CurSlotUserId { get; private set; } = "";

    public bool IsNullSlot => CurSlotUserId == "";

    public bool IsAi => !IsNullSlot && TeamManager.GetMemberIsAi(CurSlotUserId);

    /// <summary>Null for computer players.</summary>
    public PlayerInfo? PlayerData => PlayerInfoManager.Instance.GetPlayerInfo(CurSlotUserId, true);

    public void SetSlotUser(string userId)
    {
        if (userId == CurSlotUserId)
            return;
        CurSlotUserId = userId;
        OnSlotUserIdChange?.Invoke();
    }

    public void Clera() => SetSlotUser("");
}
