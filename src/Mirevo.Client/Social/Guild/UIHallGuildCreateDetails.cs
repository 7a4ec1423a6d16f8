namespace Mirevo.Client.Social;

[Pending]
public class UIHallGuildCreateDetails : PendingMenu<UIHallGuildCreateDetails>;
