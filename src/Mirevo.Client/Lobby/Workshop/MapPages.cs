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

    /// <summary>Only then an empty list means that nothing was found.</summary>
    public bool HasAnswer { get; private set; }

    /// <summary>Begins another search. What still comes of the old one is ignored.</summary>
    public void Clear()
    {
        _ids.Clear();
        (_curPage, _isLast, HasAnswer, _askedAt) = (0, false, false, double.NegativeInfinity);
        _search++;
    }

    /// <param name="author">Empty for all.</param>
    /// <param name="arrived">Gets the maps that are new; not called after the last page.</param>
    public void Next(SortWayType sort, string keyword, string author, int[] tags, Action<int[]> arrived)
    {
        if (_isLast || Time.Real - _askedAt < Patience)
            return;
        _askedAt = Time.Real;
        var search = _search;
        WorkshopMgr.Instance.QueryWorkshopLibraryData(_curPage + 1, size, sort, keyword, author, page =>
        {
            if (search == _search)
                arrived(Add(page));
        }, tags);
    }

    /// <returns>The maps that are new.</returns>
    public int[] Add(WorkshopPageInfo page)
    {
        (HasAnswer, _askedAt) = (true, double.NegativeInfinity);
        int[] found = [.. page.IdList.Except(_ids)];
        _curPage = Math.Max(_curPage, page.PageNum);
        _isLast = page.PageNum >= page.Pages || found.Length == 0; // a catalogue that repeats itself has no end
        _ids.AddRange(found);
        return found;
    }
}
