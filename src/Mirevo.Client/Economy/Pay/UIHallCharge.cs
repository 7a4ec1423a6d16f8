namespace Mirevo.Client.Economy;

[Pending]
public class UIHallCharge : PendingMenu<UIHallCharge>;

public class HallChargeState : BriefScreenState<HallChargeState, UIHallCharge>;
