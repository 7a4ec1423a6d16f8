namespace Mirevo.Client.Battle;

/// <summary>The basic kinds of line-ups for a mode. A match shows those for its own at first.</summary>
public abstract class BasisPage<T> : BookPage<T> where T : BasisPage<T>
{
    const string ModeKey = "picBookSelect";

    public ScrollViewFiller ScrollView;

    /// <summary>Pattern of a row.</summary>
    public UIPicCombinationItem UIPicCombinationItem;

    /// <summary>Opens the choice of modes.</summary>
    public Node btnset;
    public Text txtMode;

    /// <summary>There are none for this mode.</summary>
    public Node goNothing;

    PVPMODE _mode = PVPMODE.ModeMaxNum;

    static List<PVPMODE> Modes => GlobalConfig.Instance.LineUpModeCfg;

    public override void OnTemplateWake()
    {
        UIPicCombinationItem.Node.SetActive(false);
        btnset.SetActive(Modes.Count > 1);
        if (Modes.Count > 0)
            _mode = (PVPMODE)Prefs.GetInt(ModeKey) is var kept && Modes.Contains(kept) ? kept : Modes[0];
        if (BattleLogicHelper.CreateInfo is { PvpMode: not PVPMODE.Custom and var played })
            _mode = played;
        Show(_mode);
    }

    public void OnMode() => UIPicChoosePanel.OpenUI(_mode, OnClickDropdown);

    public void OnClickDropdown(PVPMODE mode)
    {
        Prefs.SetInt(ModeKey, (int)mode);
        Show(mode);
    }

    protected override void HookDisable() => UIPicChoosePanel.DestroyInstance();

    void Show(PVPMODE mode)
    {
        _mode = mode;
        // That of the match may be none that can be chosen.
        txtMode.Content = Modes.Contains(mode) ? UIPicChooseBtn.NameOf(mode) : Localization.GetText("picBook_Mode");
        var genres = GenresFor(mode);
        goNothing.SetActive(genres.Count == 0);
        (ScrollView.Template, ScrollView.ItemsParams) = (UIPicCombinationItem.Node, genres);
        ScrollView.ScrollView!.VerticalPosition = 1;
        ScrollView.RefreshItems();
    }

    /// <summary>The strongest first.</summary>
    static List<GenreData> GenresFor(PVPMODE mode) =>
    [
        .. from genre in CfgDataMgr.Instance.GetAllGenreData()
        let lineUp = CfgDataMgr.Instance.GetLineUpDataByRaceId(genre.RaceId)
        where mode == PVPMODE.ModeMaxNum || lineUp?.Modes.Contains((uint)mode) == true
        orderby lineUp?.Weight ?? 0 descending, genre.RaceId
        select genre,
    ];
}

public class UIPicRecommendBasis : BasisPage<UIPicRecommendBasis>;

public class UIPicBattleRecommendBasis : BasisPage<UIPicBattleRecommendBasis>;
