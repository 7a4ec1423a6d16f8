namespace Mirevo.Client.Social;

[Pending]
public class UIHallGuildJoin : PendingMenu<UIHallGuildJoin>;
