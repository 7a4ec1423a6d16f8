namespace Mirevo.Client.Lobby;

/// <summary>The choice of modes.</summary>
[Pending]
public class UIHallSelectMode : PendingMenu<UIHallSelectMode>;

public class HallModeSelectState : ScreenState<HallModeSelectState, UIHallSelectMode>;
