namespace Mirevo.Client.Lobby;

/// <summary>What a search for maps has found so far. More comes page by page, while somebody scrolls.</summary>
/// <param name="size">Maps on a page.</param>
sealed class MapPages(int size)
{
    /// <summary>Seconds after which a page is asked for again.</summary>
    const float Patience = 5;

    readonly List<int> _ids = [];
    int _curPage, _search;
    bool _isLast;
    double _askedAt = double.NegativeInfinity;

    public IReadOnlyList<int> Ids => _ids;

    /// <summary>Begins another search. What still comes of the old one is ignored.</summary>
    public void Clear()
    {
        _ids.Clear();
        (_curPage, _isLast, _askedAt) = (0, false, double.NegativeInfinity);
        _search++;
    }

    /// <param name="author">Empty for all.</param>
    /// <param name="arrived">Gets the maps that are new; not called after the last page.</param>
    /// <param name="failed">Nothing came. It can be asked for again at once.</param>
    public void Next(SortWayType sort, string keyword, string author, int[] tags, Action<int[]> arrived, Action? failed = null)
    {
        if (_isLast || Time.Real - _askedAt < Patience)
            return;
        _askedAt = Time.Real;
        var search = _search;
        WorkshopMgr.Instance.QueryWorkshopLibraryData(_curPage + 1, size, sort, keyword, author, page =>
        {
            if (search == _search)
                arrived(Add(page));
        }, () =>
        {
            if (search != _search)
                return;
            _askedAt = double.NegativeInfinity;
            failed?.Invoke();
        }, tags);
    }

    /// <returns>The maps that are new.</returns>
    public int[] Add(WorkshopPageInfo page)
    {
        _askedAt = double.NegativeInfinity;
        int[] found = [.. page.IdList.Except(_ids)];
        _curPage = Math.Max(_curPage, page.PageNum);
        _isLast = page.PageNum >= page.Pages || found.Length == 0; // a catalogue that repeats itself has no end
        _ids.AddRange(found);
        return found;
    }
}
