namespace Mirevo.Client.Battle;

/// <summary>All heroes with the stars that the player has reached.</summary>
public class UIPicBookHero : BookPage<UIPicBookHero>
{
    const int HeroesPerRow = 2;

    public Text starNumText;
    public ScrollViewFiller ScrollView;

    /// <summary>Pattern of a row.</summary>
    public UIHeroItemRoot UIHeroItemRoot;

    /// <summary>No hero has all that was asked for.</summary>
    public Node goEmpty;

    List<ChessCardRes> _heroes = [];
    uint _quality = SelectionData.AnyQuality, _race, _class;

    public override void OnTemplateWake() => UIHeroItemRoot.Node.SetActive(false);

    public override void InitUI(object? arg = null)
    {
        goEmpty.SetActive(!ChessCardResManager.Instance.GetDatatsByQulityByRaceByProfessions(_quality, _race, _class, out _heroes, lv: 1));
        (ScrollView.Template, ScrollView.ItemsParams) = (UIHeroItemRoot.Node, _heroes.Chunk(HeroesPerRow).ToList());
        ScrollView.RefreshItems();
        var news = Math.Max(0, _heroes.FindIndex(UIHeroItem.HasNews)) / HeroesPerRow; // where the red dot leads
        ScrollView.SkipToIndex(ScrollView.IsOnFirstPage(news) ? 0 : news);
    }

    public void OnFilter() => UIPopupPicSelection.OpenUI(_quality, _race, _class, hallState: true, Filter);

    public void OnReset() => Filter(SelectionData.AnyQuality, 0, 0);

    /// <summary>The hero's own page, from which one can leaf through all that are listed.</summary>
    public void ShowBookHeroInfo(ChessCardRes? hero)
    {
        if (hero is not null)
            FunctionSkip.OpenUI("UIHallPicBookHeroPanel", new ShowHeroCardItemData { ListChessRes = _heroes, CurCardRes = hero });
    }

    protected override void HookEnable() => Follow(ChessCardResManager.Instance.NewStarsChanged, ShowStars);

    protected override void HookDisable() => UIPopupPicSelection.DestroyInstance();

    void Filter(uint quality, uint race, uint profession)
    {
        (_quality, _race, _class) = (quality, race, profession);
        InitUI();
    }

    void ShowStars()
    {
        ChessCardResManager.Instance.GetAllChessCurLvAndMaxLv(out var toPresent, out var reached, out var all);
        starNumText.Content = $"{Math.Min(reached, all)}<color=#9FBFC9> / {all}</color>";
        ScrollView.RefreshItems();
        if (toPresent.Count > 0)
            FunctionSkip.OpenUI("UIPicShowChessPanel", toPresent);
    }
}
