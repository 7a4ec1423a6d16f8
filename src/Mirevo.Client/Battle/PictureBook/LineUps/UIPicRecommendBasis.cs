/*
 * Lists the kinds of line-ups for one game mode and lets the player switch modes in a popup menu.
 * HookWake picks the starting mode; Show stores it, gives the scroll filler its template and rows,
 * and only then refreshes it. A choice in the menu is saved to the preferences and runs through
 * the same Show.
 */
namespace Mirevo.Client.Battle;

/// <summary>The basic kinds of line-ups for a mode. A match shows those for its own at first.</summary>
public class UIPicRecommendBasis : Component
{
    const string ModeKey = "picBookSelect", OtherMode = "ui_btn_icon", ChosenMode = "ui_btn_blue";

    public ScrollViewFiller ScrollView;

    /// <summary>Pattern of a row.</summary>
    public UIPicCombinationItem UIPicCombinationItem;

    /// <summary>Opens the list of modes.</summary>
    public RectNode btnset;
    public Text txtMode;

    PVPMODE _mode;

    static List<PVPMODE> Modes => GlobalConfig.Instance.LineUpModeCfg;

    public void OnMode()
    {
        var menu = UIPopupButtonMenu.Show(btnset);
        foreach (var mode in Modes)
            menu.AddButton(NameOf(mode), mode == _mode ? ChosenMode : OtherMode, () =>
            {
                Prefs.SetInt(ModeKey, (int)mode);
                Show(mode);
            });
    }

    protected override void HookWake()
    {
        UIPicCombinationItem.Node.SetActive(false);
        btnset.SetActive(Modes.Count > 1);
        var kept = (PVPMODE)Prefs.GetInt(ModeKey);
        // The mode of the running match wins, unless it is Custom. Next comes the saved mode if it
        // is still configured, then the first configured one, and ModeMaxNum if there are none.
        // Nothing is saved here, so a match does not overwrite the player's choice.
        Show(BattleLogicHelper.CreateInfo is { PvpMode: not PVPMODE.Custom and var played } ? played
            : Modes.Contains(kept) ? kept : Modes.FirstOrDefault(PVPMODE.ModeMaxNum));
    }

    static string NameOf(PVPMODE mode) => Localization.GetText($"Mode_Type_{(int)mode}");

    void Show(PVPMODE mode)
    {
        _mode = mode;
        txtMode.Content = NameOf(mode);
        (ScrollView.Template, ScrollView.ItemsParams) = (UIPicCombinationItem.Node, GenresFor(mode));
        ScrollView.ScrollView!.VerticalPosition = 1;
        ScrollView.RefreshItems();
    }

    /// <summary>The strongest first. Modes without advice of their own get all.</summary>
    internal static List<GenreData> GenresFor(PVPMODE mode)
    {
        // A genre without a line-up counts as weight 0, and ties go by ascending RaceId: weights
        // 5, none and 5 for races 3, 1 and 2 give the order 2, 3, 1.
        var known = CfgDataMgr.Instance.GetAllGenreData()
            .Select(static genre => (Genre: genre, LineUp: CfgDataMgr.Instance.GetLineUpDataByRaceId(genre.RaceId)))
            .OrderByDescending(static row => row.LineUp?.Weight ?? 0).ThenBy(static row => row.Genre.RaceId).ToList();
        // FindAll keeps the order. A genre without a line-up yields null here, not true, so it can
        // appear only when no genre fits.
        var fitting = known.FindAll(row => row.LineUp?.Modes.Contains((uint)mode) == true);
        return (fitting.Count > 0 ? fitting : known).ConvertAll(static row => row.Genre);
    }
}
