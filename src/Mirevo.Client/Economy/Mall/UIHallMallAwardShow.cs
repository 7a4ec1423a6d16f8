namespace Mirevo.Client.Economy;

/// <summary>Presents what the mall sells.</summary>
[Pending]
public class UIHallMallAwardShow : PendingMenu<UIHallMallAwardShow>;
