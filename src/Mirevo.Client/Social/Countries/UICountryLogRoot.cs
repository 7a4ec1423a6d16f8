namespace Mirevo.Client.Social;

/// <summary>A row of countries or provinces.</summary>
public class UICountryLogRoot : UILink, IScrollViewFillItem
{
    const int CellsInRow = 7;

    readonly List<UICountryLogItem> _listLogItem = [];
    [Authored] UICountryLogItem _uICountryLogItem;

    public override void Initialize() => _uICountryLogItem.Node.SetActive(false);

    /// <summary>Distributes cells over the rows of a list, which are copies of this one.</summary>
    public void FillRows<T>(ScrollViewFiller? list, IEnumerable<T> cells)
    {
        if (list == null)
            return;
        (list.ItemsParams, list.Template) = (cells.Chunk(CellsInRow).ToList(), Node);
        list.RefreshItems();
    }

    public void SetFillParam(object? p, int idx)
    {
        DoInitIfDont();
        if (p is CountryLogItem[] countries)
            Fill(countries, (cell, country) => cell.InitUI(country));
        else if (p is ProvinceLogItem[] provinces)
            Fill(provinces, (cell, province) => cell.InitUI(province));
    }

    void Fill<T>(T[] items, Action<UICountryLogItem, T> show) =>
        _listLogItem.ShowFor(items, _uICountryLogItem, _uICountryLogItem.Node.Parent!, show);
}
