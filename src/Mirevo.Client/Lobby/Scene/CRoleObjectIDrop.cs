namespace Mirevo.Client.Lobby;

/// <summary>A figure that the player can drag and click.</summary>
[Pending]
public class CRoleObjectIDrop : CBaseObject;
