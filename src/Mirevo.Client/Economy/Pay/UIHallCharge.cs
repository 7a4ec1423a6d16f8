namespace Mirevo.Client.Economy;

[Pending]
public class UIHallCharge : PendingMenu<UIHallCharge>;
