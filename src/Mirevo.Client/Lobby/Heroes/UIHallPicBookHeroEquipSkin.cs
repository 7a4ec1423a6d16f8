/*
 * Displays one card per skin series of the hero last passed to InitUI, and goNothing when there is
 * no hero or the hero has no series. InitUI takes the series lists as they stand, so they must
 * have been read before the hero is handed over.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The skins of a hero, with a card for each series.</summary>
public class UIHallPicBookHeroEquipSkin : BookPage<UIHallPicBookHeroEquipSkin>
{
    /// <summary>Pattern of a card.</summary>
    public UIChessSkinSeriesItem UIChessSkinSeriesItem;
    public Node ContentPart, goNothing;

    readonly List<UIChessSkinSeriesItem> _cards = [];
    ShowHeroCardItemData? _hero;

    public static void ShowRules() => UIChessSkinSwitch.ShowRule();

    public override void OnTemplateWake() => UIChessSkinSeriesItem.Node.SetActive(false);

    /// <param name="arg">A <see cref="ShowHeroCardItemData"/>.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is not ShowHeroCardItemData hero)
            return;
        _hero = hero;
        Show(hero);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        // ReadSkins comes first because Show only displays what the hero object already holds.
        // Before the first InitUI there is no hero, and only goNothing changes.
        When(BagDataMgr.Instance.DataChangeDlg, () =>
        {
            _hero?.ReadSkins();
            Show(_hero);
        });
    }

    void Show(ShowHeroCardItemData? hero)
    {
        goNothing.SetActive(hero is not { ListSeriesData.Count: > 0 });
        if (hero != null)
            _cards.ShowFor(hero.ListSeriesData, UIChessSkinSeriesItem, ContentPart, static (card, series) => card.InitUI(series));
    }
}
