namespace Mirevo.Client.Economy;

[Pending]
public class UIHallChessSkinAwardShow : PendingMenu<UIHallChessSkinAwardShow>;
