namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Screen)]
public class UIHallSeasonStart : PendingMenu<UIHallSeasonStart>;
