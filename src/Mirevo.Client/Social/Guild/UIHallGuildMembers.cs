namespace Mirevo.Client.Social;

[Pending]
public class UIHallGuildMembers : PendingMenu<UIHallGuildMembers>;
