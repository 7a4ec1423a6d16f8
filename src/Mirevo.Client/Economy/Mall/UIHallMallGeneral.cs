namespace Mirevo.Client.Economy;

/// <summary>A department of the mall.</summary>
[Pending]
[Until(Stay.Page)]
public class UIHallMallGeneral : PendingMenu<UIHallMallGeneral>;

public class HallMallGeneralState : ScreenState<HallMallGeneralState, UIHallMallGeneral>;
