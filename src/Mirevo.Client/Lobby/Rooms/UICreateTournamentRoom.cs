namespace Mirevo.Client.Lobby;

[Pending]
public class UICreateTournamentRoom : UICreateRoom;
