/*
 * Shows a line-up in detail, either one that a player recommends or a basic genre. The two Show
 * overloads set what differs and meet in Fill, which builds the rows of pieces and synergies,
 * resets the views and explains the first piece. After that, presses on an icon or a badge reach
 * one of the Explain overloads, which closes the other's view and opens its own. Both go through
 * Mark, so that one highlight is shared between pieces and synergies.
 */
namespace Mirevo.Client.Battle;

/// <summary>A line-up in detail. A press on a piece or a synergy explains it beside.</summary>
public class UIPicRecommendStrategy : Component
{
    public ScrollView Scroll;
    public Text textTitle, textComment, txtFacts;
    public LineUpActions Actions;
    public RectNode Pieces, Synergies;

    /// <summary>What is known about the basic kinds only.</summary>
    public Node Basics;
    public Text txtStrong, txtWeak;
    public RectNode Priority;

    /// <summary>Title and pattern of pieces that can stand in for others.</summary>
    public Node goStandby;
    public UIHeroSimpleIconElementRoot UIHeroSimpleIconElementRoot;
    public Node btnVideo;

    public UIPicBookStrategyHero Hero;
    public UIGroupEffectElement Synergy;

    readonly List<UIHeroSimpleIconElementPic> _pieces = [], _priority = [];
    readonly List<UIPicGroupBuff> _synergies = [];
    readonly List<UIHeroSimpleIconElementRoot> _standby = [];
    /// <summary>
    /// Null while a player's line-up is shown; OnClickVideo then asks for video 0.
    /// </summary>
    GenreData? _genre;
    /// <summary>
    /// Sets the highlight of the icon or badge chosen last; null until the first choice.
    /// </summary>
    Action<bool>? _mark;

    public void Show(RecommendBaseItem lineUp)
    {
        _genre = null;
        (textTitle.Content, textComment.Content, txtFacts.Content) = (lineUp.Title, lineUp.content, lineUp.Facts);
        Actions.Show(lineUp);
        Basics.SetActive(false);
        Fill(lineUp.GetChessCardRes, lineUp.GetIdentityDatas);
    }

    public void Show(GenreData genre)
    {
        _genre = genre;
        (textTitle.Content, textComment.Content, txtFacts.Content) =
            (Localization.GetText(genre.Name), Localization.GetText(genre.Desc), "");
        Actions.Show(null);
        Basics.SetActive(true);
        (txtStrong.Content, txtWeak.Content) = (Points("+", genre.AdvantageList), Points("–", genre.WeaknessList));
        _priority.ShowFor(RecommendBaseItem.Find(genre.PriorChessList.Split('|')),
            UIBattleHelper.GetChessmanSimpleElementPic, Priority, ShowPiece);
        goStandby.SetActive(genre.StandbyChessList.Count > 0);
        // The rows are placed under the pattern's own parent, and HookWake hides the pattern so
        // that it does not show up as one of them.
        _standby.ShowFor(genre.StandbyChessList, UIHeroSimpleIconElementRoot, UIHeroSimpleIconElementRoot.Node.Parent!,
            static (row, pair) => row.InitUI(pair));
        btnVideo.SetActive(VideoDataMgr.Instance.GetVideo(genre.VideoId) is not null);
        // The synergies of a genre are worked out from these pieces, whereas a player's line-up
        // supplies its own list.
        var pieces = RecommendBaseItem.Find(genre.ChessList.Split('|'));
        Fill(pieces, IdentityHelper.GetActiveIdentityGroupEffects(pieces, []));
    }

    public void OnClickVideo()
    {
        if (VideoDataMgr.Instance.GetVideo(_genre?.VideoId ?? 0) is { } video)
            UIPopupPlayVideo.PlayVideo(video);
    }

    protected override void HookWake() => UIHeroSimpleIconElementRoot.Node.SetActive(false);

    protected override void HookDisable() => UIPopupEquipTips.DestroyInstance();

    /// <summary>
    /// Turns keys separated by a bar into one signed line each. Empty entries are dropped, so
    /// "a||b" gives two lines, not a third with only the sign.
    /// </summary>
    static string Points(string sign, string keys) => string.Join('\n',
        keys.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(key => $"{sign} {Localization.GetText(key)}"));

    void Fill(List<ChessCardRes> pieces, List<IdentityData> synergies)
    {
        _pieces.ShowFor(pieces, UIBattleHelper.GetChessmanSimpleElementPic, Pieces, ShowPiece);
        _synergies.ShowFor(synergies, UIBattleHelper.GetPicGroupBuff, Synergies, (badge, synergy) => badge.InitUI(synergy, Explain));
        // Done before the layout below, so that it measures only the texts that stay visible.
        foreach (var text in (ReadOnlySpan<Text>)[textComment, txtFacts])
            text.Node.SetActive(text.Content != "");
        // Laid out at once, so that the scroll position set next applies to the size of the new
        // content.
        Layout.Now(Scroll.Content!);
        Scroll.VerticalPosition = 1;
        Hero.Node.SetActive(false);
        Synergy.CloseView();
        // Without pieces, both views stay closed until a synergy is pressed.
        if (pieces.Count > 0)
            Explain(_pieces[0]);
    }

    void ShowPiece(UIHeroSimpleIconElementPic icon, ChessCardRes piece)
    {
        icon.InitUI(new ChessCardData(piece), isShowStar: false, Explain);
        icon.SetBgSprite($"ui_goods_{(int)piece.Quality}");
    }

    void Explain(UIHeroSimpleIconElementPic icon)
    {
        Mark(icon.SetChoose);
        Synergy.CloseView();
        // Relies on ShowPiece having filled the icon from a piece; an icon without data would fail
        // here.
        Hero.InitUI(icon.Data!.Res!);
    }

    void Explain(UIPicGroupBuff badge)
    {
        Mark(badge.SetChoose);
        Hero.Node.SetActive(false);
        // EffectNum is the number of tiers that the badge lights, and this call takes one less:
        // two lit tiers pass 1, none passes -1.
        Synergy.FreshView(badge.Data.Id, badge.Data.EffectNum - 1, isSimpeDes: false);
    }

    void Mark(Action<bool> mark)
    {
        // The old highlight goes off before the new one comes on. In the reverse order, a second
        // press on the same icon would leave it unmarked.
        _mark?.Invoke(false);
        _mark = mark;
        mark(true);
    }
}
