/*
 * Fills a list item with a map's picture, click action and offline mark, and passes its removal on
 * to UIHallMapsCollect.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A shortcut to a map. While shortcuts are chosen it can be removed.</summary>
public class MapItem : MapItemBase, IScrollViewFillItem
{
    public UINetRawImage rawImg;
    [Optional] public Node? subBtn;
    public Node noMap;

    public void SetFillParam(object? p, int idx)
    {
        // Entries without map data are ignored, and the item keeps what it showed before.
        if (p is not MapItemData { BaseData: { } map } data)
            return;
        subBtn?.SetActive(UIHallMapsCollect.HasInstance && UIHallMapsCollect.Instance.IsEdit);
        noMap.SetActive(!map.Online);
        Take(map, data.OnClickItem, rawImg);
        Get<RowEntrance>()?.Fill(idx);
    }

    public void SubMap()
    {
        if (UIHallMapsCollect.HasInstance)
            UIHallMapsCollect.Instance.SubMap(_mapId);
    }
}
