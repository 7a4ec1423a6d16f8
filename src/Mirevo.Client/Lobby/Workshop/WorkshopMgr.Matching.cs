namespace Mirevo.Client.Lobby;

/// <summary>From a map to a room where it is played.</summary>
public partial class WorkshopMgr
{
    [Pending]
    public void StartWorkshopMatch(int mapId, int subMapId) => PendingWindow.Tell();

    [Pending]
    public void ReqWorkshopMatch(int mapId, int subMapId) => PendingWindow.Tell();

    /// <summary>Chooses a map for the whole team.</summary>
    [Pending]
    public void ReqSetWorkshopCurMap(int mapId, int subMapId) => PendingWindow.Tell();

    /// <summary>Offers the ticket that the player lacks for a map.</summary>
    [Pending]
    public void OfferTicket(WorkshopSetting? map) { }
}
