namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallMapsCollect : PendingMenu<UIHallMapsCollect>;
