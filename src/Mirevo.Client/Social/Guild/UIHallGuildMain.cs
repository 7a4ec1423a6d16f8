namespace Mirevo.Client.Social;

[Pending]
public class UIHallGuildMain : PendingMenu<UIHallGuildMain>;
