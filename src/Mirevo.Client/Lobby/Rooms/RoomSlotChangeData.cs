namespace Mirevo.Client.Lobby;

/// <summary>Somebody changed seats.</summary>
/// <param name="UserId">Empty if the seat was free.</param>
/// <param name="CurGroup">Where the player comes from; no group for somebody without a seat.</param>
public readonly record struct RoomSlotChangeData(string UserId, TEAMGROUP CurGroup, TEAMGROUP TargetGroup, int CurSlot, int TargetSlot);
