namespace Mirevo.Client.Battle;

/// <summary>The heroes that this match can deal. A press on a skill or a synergy explains it beside the list.</summary>
public class UIPicBookBattleHero : BookPage<UIPicBookBattleHero>
{
    public ScrollViewFiller ScrollView;

    /// <summary>Pattern of a row.</summary>
    public UIBookBattleHero UIBookBattleHero;

    /// <summary>What the list shows.</summary>
    public Text textQualities, textRace, textProfessions;

    /// <summary>No hero has all that was asked for.</summary>
    public Node goEmpty;

    /// <summary>Parent of what is explained.</summary>
    public Node panleTans;

    AttachPages _pages;
    uint _quality = SelectionData.AnyQuality, _race, _class;

    /// <summary>The hero whose skill or synergy is explained, and the synergy; 0 for the skill.</summary>
    public (uint Hero, uint Synergy) Chosen { get; private set; }

    public override void OnTemplateWake()
    {
        UIBookBattleHero.Node.SetActive(false);
        _pages = new AttachPages(panleTans);
    }

    public override void InitUI(object? arg = null)
    {
        BattleChessCardResManager.Instance.GetDatatsByQulityByRaceByProfessions((int)_quality, (int)_race, (int)_class, out var all, 1);
        List<ChessCardRes> heroes = [.. (all ?? []).Where(IsDealt)];
        (textQualities.Content, textRace.Content, textProfessions.Content) =
            (SelectionData.GetCommentByChessPropByTab(1, _quality), SelectionData.GetCommentByChessPropByTab(2, _race),
                SelectionData.GetCommentByChessPropByTab(3, _class));
        panleTans.SetActive(heroes.Count > 0);
        goEmpty.SetActive(heroes.Count == 0);
        (ScrollView.Template, ScrollView.ItemsParams) = (UIBookBattleHero.Node, heroes);
        ScrollView.ScrollView!.VerticalPosition = 1;
        if (heroes is [var first, ..])
            UpdateAllHeroText(first, first.Synergies.FirstOrDefault());
        else
            ScrollView.RefreshItems();
    }

    public void OnFilter() => UIPopupPicSelection.OpenUI(_quality, _race, _class, hallState: false, Filter);

    public void OnReset() => Filter(SelectionData.AnyQuality, 0, 0);

    public void UpdateAllHeroText(ChessCardRes hero, uint synergy) => Explain(hero, synergy, AttachTab.UIPicBookBattleRace, synergy);

    public void UpdateAllSkill(ChessCardRes hero) => Explain(hero, 0, AttachTab.UIPicBookBattleSkill, hero);

    protected override void HookDisable() => UIPopupPicSelection.DestroyInstance();

    void Filter(uint quality, uint race, uint profession)
    {
        (_quality, _race, _class) = (quality, race, profession);
        InitUI();
    }

    void Explain(ChessCardRes hero, uint synergy, uint page, object what)
    {
        Chosen = (hero.CardResId, synergy);
        ScrollView.RefreshItems(); // marks it
        _pages.Turn(page, out _)?.InitUI(what);
    }

    /// <summary>Some matches have only a few of the dearest pieces, and each mode has its own pool.</summary>
    static bool IsDealt(ChessCardRes hero)
    {
        var dearest = MatchRules.Game is { swigCPtr: not 0 } game ? game.orange_cards : default;
        if (dearest.swigCPtr != 0 && dearest.Count > 0
            && BattleChessCardResManager.Instance.GetResById((uint)dearest[0])?.Quality == hero.Quality
            && !Contains(dearest, hero.SheetData.id))
            return false;
        return BattleLogicHelper.CreateInfo?.Battle2ModeConfig is not { } mode
            || mode.Common.Chess.GetModeChessList().Contains(hero.SheetData.id);

        static bool Contains(int_vector ids, int id)
        {
            foreach (var known in ids)
                if (known == id)
                    return true;
            return false;
        }
    }
}
