/*
 * Shows a row of hero cards that can be sorted and a list of friends that slides in. Fill copies
 * both from templates, registers the cards with their controller and plays each animation once.
 * The steps replay them, open a marquee or toggle a shrinking part. Sort relies on the cards being
 * registered first, and Enter on the rows having been laid out.
 */
namespace Mirevo.Desktop;

sealed class MotionPage : GalleryPage
{
    const int Cards = 5;

    static readonly string[] _friends = ["Marlow", "Odette", "Captain Pim", "أمير البحر"];
    static readonly Curve _ease = Curve.Smooth(0, 0, 1, 1);

    int _turn;
    bool _isAway;

    protected override void Fill()
    {
        for (var i = 0; i < Cards; i++)
        {
            var card = Link.Get("Card")!.Copy(Link.Get("Cards")).Get<UIBattleHeroCardElement>()!;
            // Spreads the pictures out: the five cards get hero_004, 013, 022, 031 and 040.
            card.Node.Find("hero")!.Get<Image>().SetSpriteDynamic($"hero_{i * 9 + 4:000}");
            Row.AddCurCtrlList(card);
        }
        for (var i = 0; i < _friends.Length; i++)
        {
            var row = Link.Get("Row")!.Copy(Link.Get("Rows"));
            row.SetActive(true);
            row.Find("name")!.Get<Text>()!.Content = _friends[i];
            row.Find("head")!.Get<Image>().SetSpriteDynamic($"head_{i * 3 + 2:00}");
        }
        // Gives the rows their places at once, because Enter turns off the layout group that would
        // otherwise do it later.
        Layout.Now((RectNode)Link.Get("Rows")!);
        Sort();
        Enter();

        Step("Rows", Enter);
        Step("Sort the cards", Sort);
        Step("News",
            () => UIMarquee.Open(
                new MarqueeData { ShowContent = "Marlow has won ten matches in a row, and the whole harbour celebrates!" }));
        // The assignment flips the field and passes on the new value, so each press reverses the
        // last one.
        Step("Make room", () => Link.Get("Away")!.Get<UIShrinkAnim>()!.SetState(_isAway = !_isAway));
    }

    UICardsInteractiveAnimCtrl Row => Link.Node.GetBelow<UICardsInteractiveAnimCtrl>()!;

    void Sort()
    {
        // Steps of 2 modulo 5 reach every position once, so no two cards share one: turn 0 gives
        // 0, 2, 4, 1, 3 and turn 1 gives 1, 3, 0, 2, 4. Another number of cards must stay odd to
        // keep this.
        for (var i = 0; i < Cards; i++)
            Row.CurList[i].Data = new UIChessData { Res = new ChessCardRes(), PosX = (i * 2 + _turn) % Cards };
        Row.FreshIndex();
        _turn++;
    }

    /// <summary>Slides items in from the right, one after another.</summary>
    void Enter()
    {
        var list = Link.Get("Rows")!;
        // An active layout group could put the rows back in place while the tweens move them.
        list.Get<LayoutGroup>()!.Enabled = false;
        for (var i = 0; i < list.ChildCount; i++)
        {
            // Each row starts .08 s after the one above, so the fourth waits .24 s. The move below
            // uses the same delay to stay in step with the fade.
            UITweenAlphaCanvasGroup.Play(list.Child(i), 0, 1, .2f, i * .08f, playOnce: true);
            UITweenMove.Play(list.Child(i), 60, .25f, i * .08f, moveType: MoveType.Right, playOnce: true, curve: _ease);
        }
    }
}
