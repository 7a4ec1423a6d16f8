namespace Mirevo.Client.Lobby;

[Pending]
[Until(Stay.Page)]
public class UIHallMapsCollect : PendingMenu<UIHallMapsCollect>;
