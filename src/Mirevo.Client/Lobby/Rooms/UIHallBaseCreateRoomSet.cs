namespace Mirevo.Client.Lobby;

/// <summary>The rules of a room.</summary>
[Pending]
public class UIHallBaseCreateRoomSet : PendingMenu<UIHallBaseCreateRoomSet>;

public class HallBaseCreateRoomSetState : BriefScreenState<HallBaseCreateRoomSetState, UIHallBaseCreateRoomSet>;
