namespace Mirevo.Client.Economy;

[Pending]
public class UIHallBag : PendingMenu<UIHallBag>;
