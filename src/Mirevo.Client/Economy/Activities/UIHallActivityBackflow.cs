namespace Mirevo.Client.Economy;

/// <summary>Activities for those who come back.</summary>
[Pending]
public class UIHallActivityBackflow : PendingMenu<UIHallActivityBackflow>;
