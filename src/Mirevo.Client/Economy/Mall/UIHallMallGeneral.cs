namespace Mirevo.Client.Economy;

/// <summary>A department of the mall.</summary>
[Pending]
public class UIHallMallGeneral : PendingMenu<UIHallMallGeneral>;
