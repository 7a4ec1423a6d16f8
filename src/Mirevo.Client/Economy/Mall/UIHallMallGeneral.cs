namespace Mirevo.Client.Economy;

/// <summary>A department of the mall.</summary>
[Pending]
[Until(Stay.Page)]
public class UIHallMallGeneral : PendingMenu<UIHallMallGeneral>
{
    /// <summary>Something was bought, so the page must be drawn again.</summary>
    public static bool UpdateUI;
}

public class HallMallGeneralState : ScreenState<HallMallGeneralState, UIHallMallGeneral>;
