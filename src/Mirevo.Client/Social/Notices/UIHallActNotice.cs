namespace Mirevo.Client.Social;

[Pending]
public class UIHallActNotice : PendingMenu<UIHallActNotice>;
