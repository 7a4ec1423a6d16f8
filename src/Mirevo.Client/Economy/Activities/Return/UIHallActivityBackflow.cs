namespace Mirevo.Client.Economy;

/// <summary>Activities for returning players.</summary>
[Pending]
public class UIHallActivityBackflow : PendingMenu<UIHallActivityBackflow>;
