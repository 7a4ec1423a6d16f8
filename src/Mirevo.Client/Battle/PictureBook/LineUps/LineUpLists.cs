/*
 * Shows one list of line-ups at a time, with a menu of the lists in its group. Show builds the
 * menu from _own or _others; the menu's callback runs Load, which empties the rows, asks the
 * manager and fills them when the answer comes. _list holds the current choice, on which Title,
 * late answers and reloads depend.
 */
namespace Mirevo.Client.Battle;

/// <summary>Line-ups of others, or the player's own.</summary>
public class LineUpLists : Component
{
    const float MenuGap = 30;

    /// <summary>
    /// The order here is the order in the menu. A new LineUpList value needs an entry in this array
    /// or in _own, or Title looks up a null key.
    /// </summary>
    static readonly (LineUpList List, string Title)[] _others =
        [(LineUpList.Official, "Recommend_UITab_04"), (LineUpList.Week, "Recommend_UITab_03"), (LineUpList.Latest, "Recommend_UITab_02")];

    static readonly (LineUpList List, string Title)[] _own =
        [(LineUpList.Collected, "Recommend_UITab_01"), (LineUpList.History, "Recommend_UITitle_03")];

    public UICommonMenu Menu;
    public ScrollViewFiller ScrollView;

    /// <summary>Pattern of a row.</summary>
    public LineUpRow LineUpRow;
    public Text txtEmpty;

    LineUpList _list;

    /// <summary>Name of the list on display.</summary>
    public string Title => Localization.GetText(Array.Find([.. _others, .. _own], entry => entry.List == _list).Title);

    static FormationRecommendManager Advice => FormationRecommendManager.Instance;

    /// <summary>Offers the lists beside it as well.</summary>
    public void Show(LineUpList list) => Menu.CreateMenu(
        [.. (Array.Exists(_own, entry => entry.List == list)
            ? _own : _others).Select(static entry => Contex.Creat((uint)entry.List, Localization.GetText(entry.Title)))],
        (uint)list, entry => Load((LineUpList)entry.id), null, MenuGap);

    protected override void HookWake()
    {
        LineUpRow.Node.SetActive(false);
        Menu.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    protected override void HookEnable() => When(Advice.CollectionChanged, () =>
    {
        // _list starts as Official, the enum's zero value, so a change of marks before the first
        // Load asks for nothing.
        if (_list == LineUpList.Collected)
            Load(_list);
    });

    void Load(LineUpList list)
    {
        // Set before asking, because the answer compares its own list with this field: after Week
        // and then Latest, a late answer for Week is dropped.
        _list = list;
        Fill([]);
        txtEmpty.Content = "";
        Advice.Load(list, lineUps =>
        {
            // meanwhile, the player may have gone on to another list
            if (IsDestroyed || _list != list)
                return;
            Fill(lineUps);
            txtEmpty.Content = lineUps.Count > 0
                ? "" : Localization.GetText(list == LineUpList.Collected ? "picBook_NoneMarked" : "picBook_NoLineUp");
        });
    }

    void Fill(List<RecommendBaseItem> lineUps)
    {
        (ScrollView.Template, ScrollView.ItemsParams) = (LineUpRow.Node, lineUps);
        ScrollView.RefreshItems();
    }
}
