namespace Mirevo.Client.Economy;

[Pending]
public class UIHallSeason : PendingMenu<UIHallSeason>;
