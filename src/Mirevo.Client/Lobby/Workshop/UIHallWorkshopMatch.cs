namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallWorkshopMatch : PendingMenu<UIHallWorkshopMatch>;

public class HallWorkshopMatchState : BriefScreenState<HallWorkshopMatchState, UIHallWorkshopMatch>;
