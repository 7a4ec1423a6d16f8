/*
 * Rebuilds the visible list from the watched player's items. FreshAllEquip refills the three item
 * lists, and ShowSection lays each out through Next, which reuses titles and rows made earlier.
 * The two counters tell how many are in use, so they must be reset before the sections and read by
 * HideFrom after them.
 */
namespace Mirevo.Client.Battle;

/// <summary>The list: sections of items, the best ones first.</summary>
public partial class UIBattleEquipPanel
{
    const int RowCount = 3;

    /// <summary>Patterns.</summary>
    public UIEquipTitle EquipTitle;
    public UIEquipLabel EquipLabel;

    readonly List<EquipSource> _consumables = [], _spare = [], _worn = [];
    readonly List<UIEquipTitle> _titles = [];
    readonly List<UIEquipLabel> _rows = [];

    int _usedTitles, _usedRows;

    /// <summary>The uppermost items in the open list. Null if there are none.</summary>
    public UIEquipLabel? FirstRow => IsOpen && _usedRows > 0 ? _rows[0] : null;

    void FreshAllEquip()
    {
        if (Player is not { } player)
            return;
        _consumables.Clear();
        _spare.Clear();
        _worn.Clear();
        UIBattleHelper.GetUnusedAndConsumableEquips(_spare, _consumables);
        UIBattleHelper.GetChessEquips(_worn);
        _usedTitles = _usedRows = 0;
        ShowSection("Battle_ItemStorage_Tips_01", _consumables);
        ShowSection("Battle_ItemStorage_Tips_02", _spare);
        ShowSection("Battle_ItemStorage_Tips_03", _worn);
        HideFrom(_titles, _usedTitles);
        HideFrom(_rows, _usedRows);
        Text_None.SetActive(_usedRows == 0);
        Select(CurSelectEquip);
        if (player.playerCPPCore.bag_items.Count > 0)
            ExitEquipEvent.Invoke();
    }

    void ShowSection(string title, List<EquipSource> items)
    {
        if (items.Count == 0)
            return;
        // The comparer swaps sides for quality only, so quality falls while Id and Handler rise:
        // quality 3 comes before 1, and within one quality Id 4 before Id 9.
        items.Sort(CompareEquip);
        Next(_titles, EquipTitle, ref _usedTitles).Refresh(Localization.GetText(title));
        // Seven items give rows of 3, 3 and 1.
        foreach (var row in items.Chunk(RowCount))
            Next(_rows, EquipLabel, ref _usedRows).UpdateView(row);
    }

    /// <summary>Comes below those that are shown already.</summary>
    T Next<T>(List<T> made, T pattern, ref int used) where T : Component
    {
        // Copies the pattern only when all made so far are in use.
        if (used == made.Count)
            made.Add(pattern.Node.Copy(ScrollView.Content).Get<T>()!);
        var next = made[used++];
        next.Node.SetActive(true);
        // Titles and rows come from separate lists, so moving each to the end restores the order
        // of the calls.
        next.Node.SetLast();
        return next;
    }

    static void HideFrom<T>(List<T> made, int first) where T : Component
    {
        for (var i = first; i < made.Count; i++)
            made[i].Node.SetActive(false);
    }

    /// <summary>Equal items keep their order.</summary>
    static int CompareEquip(EquipSource one, EquipSource other) =>
        (other.Res.SheetData.quality, one.Id, one.Handler).CompareTo((one.Res.SheetData.quality, other.Id, other.Handler));
}
