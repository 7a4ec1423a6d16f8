namespace Mirevo.Client.Lobby;

/// <summary>A large card of the first page.</summary>
public class BigMapItem : MapCard
{
    public void Init(MapItemData? info)
    {
        if (info?.BaseData is { } map)
            Show(map, info.OnClickItem);
    }
}
