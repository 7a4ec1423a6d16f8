namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Screen)]
public class UIHallSeasonEnd : PendingMenu<UIHallSeasonEnd>;
