namespace Mirevo.Client.Lobby;

[Pending]
public class UICreateWorkshopRoom : UICreateRoom;
