namespace Mirevo.Client.Economy;

[Pending]
public class UIHallChessSkinAwardShow : PendingMenu<UIHallChessSkinAwardShow>;

public class HallChessSkinAwardState : BriefScreenState<HallChessSkinAwardState, UIHallChessSkinAwardShow>;
