/*
 * Draws one hero with optional stars, a background and a highlight, and reports presses with
 * itself as the argument. InitUI stores the card and fills the picture; the setters adjust single
 * parts afterwards. The button is bound once on waking, and a press goes to whichever callback was
 * stored last.
 */
namespace Mirevo.Client.Battle;

/// <summary>A small picture of a hero in a row of pieces: a line-up, or the board that a match ended with.</summary>
[ResourceConfig("UI/Templates/Hall/PicBook/UIHeroSimpleIconElementPic")]
public class UIHeroSimpleIconElementPic : Component
{
    /// <summary>One child for each number of stars.</summary>
    public RectNode StarPoint;
    public Image Image_Icon, Image_HightBG, picChoose;

    Action<UIHeroSimpleIconElementPic>? _onBtnClick;
    /// <summary>
    /// Scale of the stars on waking. SetOriginalStar starts from it each time, so repeated calls do
    /// not add up: a node scaled to 0.8 gets stars of 1.2 times this size, and one scaled to 1.5
    /// leaves them at 1 times.
    /// </summary>
    Vector3 _starScale;

    public ChessCardData? Data { get; private set; }

    /// <param name="onBtnClick">Without it, presses reach what lies below.</param>
    public void InitUI(ChessCardData card, bool isShowStar, Action<UIHeroSimpleIconElementPic>? onBtnClick)
    {
        Data = card;
        Node.SetActive(true);
        StarPoint.SetActive(isShowStar);
        // Level 2 shows child 1 only. Without a hero the comparison is with null, so no child is
        // shown.
        for (var i = 0; i < StarPoint.ChildCount; i++)
            StarPoint.Child(i).SetActive(i == card.Res?.CardLvl - 1);
        Image_Icon.SetSpriteDynamic(card.Res is { } hero ? UIBattleHelper.GetHeroIcon(hero.CardResId) : "");
        // Checked after the sprite is set, because the result decides whether the icon is visible.
        Image_Icon.Node.SetActive(Image_Icon.CheckSpriteDynamic());
        UpdateEmptyGraphic(onBtnClick);
    }

    public void UpdateEmptyGraphic(Action<UIHeroSimpleIconElementPic>? onBtnClick)
    {
        _onBtnClick = onBtnClick;
        Node.TakeHits(onBtnClick is not null);
    }

    public void SetChoose(bool isChosen) => picChoose.Node.SetActive(isChosen);

    public void SetHightImage(bool isShown) => Image_HightBG.Node.SetActive(isShown);

    public void SetBgSprite(string sprite) => Image_HightBG.SetSpriteDynamic(sprite);

    public void SetBgReduceTransparency(float alpha) => Image_HightBG.Color = Color.White.WithAlpha(alpha);

    public void SetBgSize() => Image_HightBG.SetNativeSize();

    /// <summary>
    /// Scales the picture alone; the node's own scale, from which SetOriginalStar works, stays as
    /// it is.
    /// </summary>
    public void SetIconSize(float size) => Image_Icon.Node.LocalScale = new Vector3(size);

    /// <summary>Stars of an icon that was made smaller stay readable.</summary>
    public void SetOriginalStar() =>
        StarPoint.LocalScale = _starScale * (Vector3.One + Vector3.Max(Vector3.Zero, Vector3.One - Node.LocalScale));

    /// <summary>
    /// Clears only the looks; Data keeps the old card until the next InitUI.
    /// </summary>
    public void ClearView()
    {
        Image_Icon.SetSpriteDynamic("");
        Image_Icon.Node.SetActive(false);
        StarPoint.SetActive(false);
        // Inactive graphics are included because the icon and stars were just hidden and would
        // otherwise keep their materials.
        foreach (var graphic in Node.GetAllBelow<Graphic>(includeInactive: true))
            graphic.Material = null;
    }

    protected override void HookWake()
    {
        _starScale = StarPoint.LocalScale;
        SetChoose(false);
        Get<Button>()!.OnClick.Add(() =>
        {
            // Data is null until the first InitUI, and presses before that are dropped.
            if (Data is not null)
                _onBtnClick?.Invoke(this);
        });
    }
}
