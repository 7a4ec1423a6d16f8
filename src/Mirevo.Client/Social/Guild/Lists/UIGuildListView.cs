namespace Mirevo.Client.Social;

/// <summary>
/// A list of guilds or players with a column to sort by. What was chosen stays so wherever it moves; until then the first of an
/// order is shown, also when others come. If it goes, nothing is chosen: the buttons beside the list must not come to mean somebody else.
/// </summary>
public class UIGuildListView : UILink
{
    const int Columns = (int)GuildListSortType.Role + 1;

    public ScrollViewFiller List;
    public Node Row, Empty;

    /// <summary>Leaves out other countries.</summary>
    [Optional] public Toggle? Local;

    /// <summary>Another entry is chosen; null if the list is empty.</summary>
    public readonly Signal<IGuildComparer?> Selected = new();

    readonly List<IGuildComparer> _shown = [];
    GuildListSortType _column;
    IReadOnlyCollection<IGuildComparer> _listData = [];
    string _country = "", _chosenId = "";

    public IGuildComparer? SelectData { get; private set; }

    /// <summary>Remembered for each account and list.</summary>
    public bool IsShowLocalArena
    {
        get => Local != null && AccountProfile.GetProfileInt(LocalKey, 0) == 1;
        private set => AccountProfile.SetProfileInt(LocalKey, value ? 1 : 0);
    }

    string LocalKey => $"{Node.Name}_ShowLocalArena";

    public override void Initialize()
    {
        Row.SetActive(false);
        ShowColumns();
        if (Local == null)
            return;
        var player = SelfPlayerInfo.PlayerInfo;
        Util.SetAreaidentifyObj(Local.Node, player.Country, player.Province);
        Local.SetIsOn(IsShowLocalArena, notify: false);
        When(Local.OnChanged, isOn =>
        {
            IsShowLocalArena = isOn;
            UpdateListData();
        });
    }

    /// <summary>What comes next is another list, of which the first is shown unless the chosen one is there again.</summary>
    public void Renew() => _shown.Clear();

    /// <param name="country">What the switch for the own country keeps.</param>
    public void Show(IReadOnlyCollection<IGuildComparer> entries, string country = "")
    {
        (_listData, _country) = (entries, country);
        UpdateListData(isNews: _shown.Exists(old => entries.Any(entry => entry.Id == old.Id)));
    }

    /// <summary>Shows something else, until the list or its order changes.</summary>
    public void ShowFound(IGuildComparer entry)
    {
        _shown.Clear();
        _shown.Add(entry);
        ShowRows();
    }

    /// <param name="column">A <see cref="GuildListSortType"/>.</param>
    public void SortBy(int column)
    {
        _column = (GuildListSortType)column;
        SelectData = null;
        ShowColumns();
        UpdateListData();
    }

    public void Select(IGuildComparer entry)
    {
        _chosenId = entry.Id;
        ShowSelected(entry);
    }

    /// <param name="isNews">It is the same list, in which somebody has come, gone or changed.</param>
    void UpdateListData(bool isNews = false)
    {
        _shown.Clear();
        _shown.AddRange(IsShowLocalArena ? _listData.Where(entry => entry.Country == _country) : _listData);
        _shown.Sort((one, other) => GuildSort.Compare(_column, one, other));
        ShowRows(isNews);
    }

    void ShowRows(bool isNews = false)
    {
        (List.Template, List.ItemsParams) = (Row, _shown);
        List.RefreshItems();
        Empty.SetActive(_shown.Count == 0);
        ShowSelected(_shown.Find(entry => entry.Id == _chosenId) ?? _shown.Find(entry => entry.Id == SelectData?.Id)
            ?? (isNews ? null : _shown.FirstOrDefault()));
    }

    void ShowSelected(IGuildComparer? entry)
    {
        SelectData = entry;
        List.ForceShowItems();
        Selected.Invoke(entry);
    }

    void ShowColumns()
    {
        for (var column = 0; column < Columns; column++)
        {
            if (Get($"Column{column}")?.Get<Text>() is not { } title)
                continue;
            var isChosen = column == (int)_column;
            title.FontStyle = isChosen ? FontStyle.Bold : FontStyle.Normal;
            title.Color = isChosen ? Color.White : new ByteColor(0x9F, 0xB3, 0xBF);
        }
    }
}
