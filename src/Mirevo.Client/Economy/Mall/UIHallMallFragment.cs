namespace Mirevo.Client.Economy;

[Pending]
public class UIHallMallFragment : PendingMenu<UIHallMallFragment>;
