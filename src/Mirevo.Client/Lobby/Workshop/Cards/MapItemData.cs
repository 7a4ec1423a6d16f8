namespace Mirevo.Client.Lobby;

/// <summary>A map for a list.</summary>
public class MapItemData
{
    /// <summary>Null for a place without a map.</summary>
    public WorkshopMapBaseData? BaseData;

    /// <summary>Receives the map's id.</summary>
    public Action<int>? OnClickItem;

    public static MapItemData Create(WorkshopMapBaseData? data, Action<int>? action) => new() { BaseData = data, OnClickItem = action };

    /// <summary>Rows of a grid.</summary>
    public static List<List<MapItemData>> Rows(IEnumerable<WorkshopMapBaseData> maps, int columns, Action<int> action) =>
        [.. maps.Select(map => Create(map, action)).Chunk(columns).Select(row => row.ToList())];
}
