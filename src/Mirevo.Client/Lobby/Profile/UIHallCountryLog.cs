namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallCountryLog : PendingMenu<UIHallCountryLog>;
