/*
 * Searches the catalogue page by page and shows the maps found in a grid, next to the player's
 * shortcuts. Word, tag and order make up the query; whoever changes one has to clear _pages before
 * calling UpdateUI, or old and new results would mix. SetViewData then redraws the grid from the
 * ids gathered so far. Reaching the end of the grid asks for the next page, and AskAgain repeats
 * the request while there is no answer.
 */
namespace Mirevo.Client.Lobby;

/// <summary>All players' maps, to be searched by name, tag and order.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Workshop/UIHallMapsLibrary")]
public class UIHallMapsLibrary : UIMenu<UIHallMapsLibrary>, IScreen<UIHallMapsLibrary>
{
    const int PageSize = 20, NoTag = -1;
    const float Patience = 3;

    public ScrollViewFiller ScrollView, MapScrollView;
    public MapItem MapItem;
    public MapListItem MapListItem;
    public InputField InputField;
    public Text collectNum, TagName, EmptyText;
    public DropDown DropdownSortType;
    public Node Featured, Empty, NoShortcuts;

    readonly MapPages _pages = new(PageSize);
    SortWayType _curSortType;
    string _keyWord = "";
    WorkshopFilterStrategyTagData? _curTag;

    public WorkshopUIContext UiContext { get; private set; } = new();

    /// <summary>
    /// NoTag stands in for a missing tag, so RefreshData can compare plain ids; a tag passed in
    /// with id -1 removes the filter.
    /// </summary>
    int _tagids => _curTag?.Id ?? NoTag;

    /// <param name="arg">A <see cref="WorkshopUIContext"/> to choose for a room.</param>
    public static void OpenUI(object? arg = null) => HallMapsLibrarystate.Open(arg);

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (HasInstance)
            Instance.InitUI(arg as WorkshopUIContext);
    }

    public void InitUI(WorkshopUIContext? context)
    {
        UiContext = context ?? new();
        // Hidden while a map is being chosen for a room.
        Featured.SetActive(UiContext.Setting == null);
        UpdateUI();
    }

    /// <summary>Asks for the next page.</summary>
    public void UpdateUI() => _pages.Next(_curSortType, _keyWord, "", _curTag == null ? [] : [_curTag.Id], _ =>
    {
        // The answer can arrive after the window has been destroyed.
        if (!IsDestroyed)
            SetViewData();
    });

    /// <summary>Also used by the samples, which have no catalogue.</summary>
    public void GetPageInfo(WorkshopPageInfo pageInfo)
    {
        _pages.Add(pageInfo);
        SetViewData();
    }

    /// <summary>Shows only maps with the tag.</summary>
    public void RefreshData(WorkshopFilterStrategyTagData tag)
    {
        if (tag.Id == _tagids)
            return;
        // A tag search drops the word, and OnEndEdit drops the tag, so the two are never combined.
        // The order stays as it is.
        InputField.Text = "";
        Search("", tag.Id == NoTag ? null : tag);
    }

    public void SetViewData()
    {
        MapLists.FillGrid(MapScrollView, MapListItem.Node, WorkshopMgr.Instance.GetLocalMapDatasByIds(_pages.Ids), _OnClickMapItem);
        // Without an answer an empty list only means that nothing has arrived yet; AskAgain has
        // its own text for that.
        Empty.SetActive(_pages.HasAnswer && _pages.Ids.Count == 0);
        EmptyText.Content = Localization.GetText("Workshop_Library_None");
    }

    public void OnDropdownSortType(int index)
    {
        // Choosing the same order again would throw away the pages already loaded.
        if (_curSortType == (SortWayType)index)
            return;
        _curSortType = (SortWayType)index;
        // The old scroll position belongs to results that are about to go.
        MapScrollView.SkipToIndex(0);
        ClearMaps();
        UpdateUI();
    }

    /// <summary>Maps whose names are texts of the game are found by the keys of these texts.</summary>
    public void OnEndEdit(string str)
    {
        // A null or empty key falls back to the typed text. The key is what gets compared, so
        // ending the edit with an unchanged word starts no new search.
        var word = CfgDataMgr.Instance.CheckLanguage(str) is { Length: > 0 } key ? key : str;
        if (word != _keyWord)
            Search(word, null);
    }

    public void ClearMaps() => _pages.Clear();

    public void OnClose()
    {
        HallState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        MapItem.Node.SetActive(false);
        MapListItem.Node.SetActive(false);
        MapLists.FillOrders(DropdownSortType);
        DropdownSortType.OnChanged.Add(OnDropdownSortType);
        InputField.OnEndEdit.Add(OnEndEdit);
        MapLists.AtEnd(MapScrollView, UpdateUI);
    }

    /// <summary>
    /// Hands on the same context, so a choice for a room carries on among the favourites.
    /// </summary>
    public void ShowCollection() => UIHallMapsCollect.OpenUI(UiContext);

    public void ChooseTags() => UIMapsTag.OpenUI(_curTag);

    public void ShowFeatured() => UIHallWorkshop.OpenUI();

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        // The grid depends on the maps' base data only, while the shortcuts below also follow
        // changes to the favourites.
        Follow(WorkshopMgr.Instance.OnCommonBaseDataChangeCallback, SetViewData);
        Repeat(nameof(AskAgain), Patience, Patience);
        Follow(UpdateSpeedyList, WorkshopMgr.Instance.UpdataCollectList, WorkshopMgr.Instance.OnCommonBaseDataChangeCallback);
    }

    /// <summary>The catalogue may be back soon.</summary>
    void AskAgain()
    {
        // An answer without maps counts as well, so an empty result is not asked for again.
        if (_pages.HasAnswer)
            return;
        // Stays until SetViewData runs and sets both the sign and its text anew.
        Empty.SetActive(true);
        EmptyText.Content = Localization.GetText("Workshop_Library_NotLoaded");
        UpdateUI();
    }

    void Search(string word, WorkshopFilterStrategyTagData? tag)
    {
        (_keyWord, _curTag) = (word, tag);
        // Without a tag the label shows a general text instead of a name.
        TagName.Content = tag?.Name ?? Localization.GetText("Workshop_Library_Tags");
        ClearMaps();
        UpdateUI();
    }

    void UpdateSpeedyList()
    {
        collectNum.Content = MapLists.Count();
        WorkshopMgr.Instance.GetSpeedyDatas(maps =>
        {
            MapLists.Fill(ScrollView, MapItem.Node, maps, _OnClickMapItem);
            // Decided inside the callback, because only the delivered list tells whether there are
            // shortcuts.
            NoShortcuts.SetActive(maps.Count == 0);
        });
    }

    void _OnClickMapItem(int mapId) => MapVisit.Open(mapId, UiContext, this);
}

public class HallMapsLibrarystate : MapScreenState<HallMapsLibrarystate, UIHallMapsLibrary>;
