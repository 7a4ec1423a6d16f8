namespace Mirevo.Client.Economy;

[Pending]
public class UIHallMallFragment : PendingMenu<UIHallMallFragment>
{
    /// <inheritdoc cref="UIHallMallGeneral.UpdateUI"/>
    public static bool UpdateUI;
}

public class HallMallFragmentState : ScreenState<HallMallFragmentState, UIHallMallFragment>;
