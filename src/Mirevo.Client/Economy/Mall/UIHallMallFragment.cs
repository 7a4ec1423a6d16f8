namespace Mirevo.Client.Economy;

[Pending]
public class UIHallMallFragment : PendingMenu<UIHallMallFragment>;

public class HallMallFragmentState : ScreenState<HallMallFragmentState, UIHallMallFragment>;
