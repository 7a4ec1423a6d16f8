namespace Mirevo.Client.Battle;

/// <summary>A line-up in detail. A press on a piece or a synergy explains it beside.</summary>
public abstract class StrategyPage<T> : BookPage<T> where T : StrategyPage<T>
{
    public ScrollView Content;
    public Text textTitle, textComment;

    /// <summary>Parents of the pieces and of the synergies that they wake.</summary>
    public GridLayout ContentSimple;
    public RectNode ContentBuff;

    /// <summary>So many pieces fit side by side. More of them stand in two rows, if there is room for that.</summary>
    public int Fitting = 11;
    public bool HasTwoRows;

    /// <summary>Parent of what is explained.</summary>
    public Node panleTans;

    readonly List<UIHeroSimpleIconElementPic> _pieces = [];
    readonly List<UIPicGroupBuff> _synergies = [];
    AttachPages _pages;
    Action<bool>? _mark;

    LineUpTabs? Tabs => GetAbove<InterfaceRecommend>()?.Tabs;

    public override void OnTemplateWake() => _pages = new AttachPages(panleTans);

    public void UpdateAllPicHero(UIHeroSimpleIconElementPic icon) => Explain(icon.SetChoose, Tabs?.Hero, icon.Data);

    public void UpdateAllGroupBuff(UIPicGroupBuff badge) => Explain(badge.SetChoose, Tabs?.Synergy, badge);

    protected override void HookDisable()
    {
        UIPopupChessTips.DestroyInstance();
        UIPopupEquipTips.DestroyInstance();
        UIPicRecommendShare.DestroyInstance();
    }

    protected void Show(string title, string comment, List<ChessCardRes> pieces, List<IdentityData> synergies)
    {
        (textTitle.Content, textComment.Content) = (title, comment);
        textComment.Node.SetActive(comment != "");
        _pieces.Show(pieces, ContentSimple, UpdateAllPicHero, HasTwoRows && pieces.Count > Fitting ? (pieces.Count + 1) / 2 : pieces.Count);
        _synergies.ShowFor(synergies, UIBattleHelper.GetPicGroupBuff, ContentBuff,
            (badge, synergy) => badge.InitUI(synergy, UpdateAllGroupBuff));
        Layout.Now(Content.Content!);
        Content.VerticalPosition = 1;
        if (pieces.Count > 0)
            UpdateAllPicHero(_pieces[0]);
    }

    void Explain(Action<bool> mark, uint? page, object? what)
    {
        _mark?.Invoke(false);
        _mark = mark;
        mark(true);
        if (page is { } tab)
            _pages.Turn(tab, out _)?.InitUI(what);
    }
}
