/*
 * Turns a row of map data into cards by handing the list and the template card, hidden at the
 * start, to ShowFor, with InitUI as the filling step.
 */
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
        _items.ShowFor(row, MapsItem, MapsItem.Node.Parent!, static (item, map) => item.InitUI(map));
        Get<RowEntrance>()?.Fill(idx);
    }
}
