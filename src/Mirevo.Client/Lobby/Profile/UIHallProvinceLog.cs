namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallProvinceLog : PendingMenu<UIHallProvinceLog>;
