namespace Mirevo.Client.Lobby;

/// <summary>A row of a grid of maps.</summary>
public class MapListItem : UILink, IScrollViewFillItem
{
    public MapsItem MapsItem;

    readonly List<MapsItem> _items = [];

    public override void Initialize() => MapsItem.Node.SetActive(false);

    public void SetFillParam(object? p, int idx)
    {
        if (p is not List<MapItemData> row)
            return;
        while (_items.Count < row.Count)
            _items.Add((MapsItem)MapsItem.Clone()!);
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].Node.SetActive(i < row.Count);
            if (i < row.Count)
                _items[i].InitUI(row[i]);
        }
        Get<RowEntrance>()?.Fill(idx);
    }
}
