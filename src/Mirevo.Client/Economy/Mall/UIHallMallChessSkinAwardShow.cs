namespace Mirevo.Client.Economy;

[Pending]
public class UIHallMallChessSkinAwardShow : PendingMenu<UIHallMallChessSkinAwardShow>;
