namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Screen, order: 4)]
public class UIHallBag : PendingMenu<UIHallBag>;
