namespace Mirevo.Client.Economy;

[Pending]
public class UIHallSeasonEnd : PendingMenu<UIHallSeasonEnd>;
