namespace Mirevo.Client.Economy;

[Pending]
public class UIHallSeasonStart : PendingMenu<UIHallSeasonStart>;
