namespace Mirevo.Client.Lobby;

/// <summary>What the lists of maps have in common.</summary>
static class MapLists
{
    public const int Columns = 3;

    /// <summary>An entry for each <see cref="SortWayType"/>, in their order.</summary>
    public static void FillOrders(DropDown list)
    {
        list.Options = [.. Enum.GetValues<SortWayType>().Select(order => new DropDownOption
        {
            Text = Localization.GetText(order == SortWayType.None
                ? "Workshop_Select_UIContent_1" : $"Workshop_Mapbox_Sort_UIContent_{(int)order}"),
        })];
        list.SetValue(0, notify: false);
        list.ShowValue();
    }

    /// <summary>Leaves out what can't be played.</summary>
    public static void Fill(ScrollViewFiller list, Node row, IEnumerable<WorkshopMapBaseData?> maps, Action<int> click) =>
        Show(list, row, maps.OfType<WorkshopMapBaseData>().Where(map => map.Open).Select(map => MapItemData.Create(map, click)).ToList());

    /// <inheritdoc cref="Fill"/>
    public static void FillGrid(ScrollViewFiller list, Node row, IEnumerable<WorkshopMapBaseData?> maps, Action<int> click) =>
        Show(list, row, MapItemData.Rows(maps.OfType<WorkshopMapBaseData>().Where(map => map.Open), Columns, click));

    /// <summary>Calls when the end of a list comes into sight, however it was scrolled there.</summary>
    public static void AtEnd(ScrollViewFiller list, Action action) => list.ScrollView!.OnChanged.Add(_ =>
    {
        if (list.ItemsParams is { Count: > 0 and var count } && list.EndIdx == count)
            action();
    });

    /// <summary>Favourites, and how many there can be.</summary>
    public static string Count() =>
        $"(<color=#b2c1d9>{WorkshopMgr.Instance.GetCollectMapsLength()}</color>/<color=#a3a9b4>{CfgDataMgr.Instance.CommonCfgInfo?.WorkShopCollectionMaximum}</color>)";

    static void Show(ScrollViewFiller list, Node row, System.Collections.IList entries)
    {
        (list.Template, list.ItemsParams) = (row, entries);
        list.RefreshItems();
    }
}
