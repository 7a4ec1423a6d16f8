namespace Mirevo.Client.Lobby;

[Pending]
public class UISettings : PendingMenu<UISettings>;
