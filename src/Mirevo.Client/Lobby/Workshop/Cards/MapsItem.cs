/*
 * Draws a map card from list data and, while the collection window is in edit mode, masks maps
 * that are shortcuts already and offers the others for adding.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A map in a grid. While shortcuts are chosen it can be added to them.</summary>
public class MapsItem : MapCard
{
    [Optional] public Node? Mask, noMap, addBtn;

    public WorkshopMapBaseData? MapData => _curMapData;

    public void InitUI(MapItemData? itemData)
    {
        if (itemData?.BaseData is not { } map)
            return;
        // HasInstance is asked first, so that Instance is only touched while the collection window
        // exists.
        var isEdit = UIHallMapsCollect.HasInstance && UIHallMapsCollect.Instance.IsEdit;
        var isShortcut = isEdit && UIHallMapsCollect.Instance.CheckMapInSpeedy(map.Id);
        addBtn?.SetActive(isEdit && !isShortcut);
        Mask?.SetActive(isShortcut);
        noMap?.SetActive(!map.Online);
        Show(map, itemData.OnClickItem);
    }

    public void AddMap()
    {
        if (UIHallMapsCollect.HasInstance)
            UIHallMapsCollect.Instance.AddMap(_mapId);
    }
}
