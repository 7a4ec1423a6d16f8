/*
 * Lays out an item for each poster and links the scroll view with the page points: a point moves
 * the view, and a change of the view refreshes the points. Show does this only when ShowParam
 * differs from the one drawn last.
 */
namespace Mirevo.Client.Economy;

/// <summary>Pictures that turn like pages.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallBackflowBigInterface")]
public class UIHallBackflowBigInterface : EventPage<CBackflowBigInterface>
{
    public ScrollViewPage Viewport;
    public BackflowBigInterfaceItem BackflowBigInterfaceItem;
    public PagePoint CarouselPoint;

    readonly List<BackflowBigInterfaceItem> _items = [];
    string _shown = "";

    protected override void Show(CBackflowBigInterface activity)
    {
        // Missing parameters also leave the page as it is.
        if (activity.Ref?.ShowParam is not { } param || param == _shown)
            return; // the pages stay where the player has turned them
        _shown = param;
        var posters = activity.Posters;
        _items.ShowFor(posters, BackflowBigInterfaceItem, Viewport.Node, static (item, poster) => item.SetItem(poster));
        CarouselPoint.InitUI(posters.Count, Viewport.MoveToIndex);
        Viewport.SetChangeCallback(CarouselPoint.RefreshInfo);
    }
}
