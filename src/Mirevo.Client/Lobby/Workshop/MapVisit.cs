namespace Mirevo.Client.Lobby;

/// <summary>Opens a map from one of the lists.</summary>
static class MapVisit
{
    const string Lock = "PullMapData";
    const float LockTime = 3;

    /// <summary>Asks the catalogue first, because the map may be gone; then it is no favourite any more.</summary>
    /// <param name="from">The list's window: if it is closed before the answer comes, nothing opens.</param>
    public static void Open(int mapId, WorkshopUIContext context, Component from)
    {
        UIScreenLock.Add(Lock, LockTime, true);
        WorkshopMgr.Instance.GetWorkshopMapDetailInfoById(mapId, map =>
        {
            UIScreenLock.Remove(Lock);
            if (from.IsDestroyed)
                return;
            if (map.BaseData is { Open: true, Online: true })
            {
                context.ShowDetailsMapId = mapId;
                UIHallMapDetails.OpenUI(context);
                return;
            }
            WorkshopMgr.Instance.ReqMapCollect(mapId, false);
            UIPopupTips.ShowLocalized("Workshop_Collection _WindowContent_1");
        });
    }
}
