/*
 * Fills a page with the figures, texts, synergies and items of the card in CurCardRes, which
 * stands for a hero at one star. InitUI may run repeatedly for the same card, and _shown lets it
 * tell a refresh from a new card. The synergy rows it builds are also the targets that
 * UpdatePicBookHeroInfoRace scrolls to.
 */
namespace Mirevo.Client.Lobby;

/// <summary>What is known about a hero with a certain star: its values, skill and synergies, and the items that suit it.</summary>
public class UIHallPicBookHeroInfo : BookPage<UIHallPicBookHeroInfo>
{
    const float ScrollSpeed = 2;

    public ScrollView Scroll;
    public Image picSkill;
    public Text txtPrice, txtTag, txtHp, txtAttack, txtSpeed, txtReach, txtArmour, txtMagicArmour, txtDamage,
        txtSkill, txtMana, txtSkillDesc;

    /// <summary>Pattern of a synergy.</summary>
    public UIGroupEffectElement UIGroupEffectElement;
    public RectNode Synergies;

    public HeroItems Items;

    readonly List<UIGroupEffectElement> _synergies = [];
    int _shown;

    public override void OnTemplateWake() => UIGroupEffectElement.Node.SetActive(false);

    /// <param name="arg">A <see cref="ShowHeroCardItemData"/>.</param>
    public override void InitUI(object? arg = null)
    {
        // An argument without a current card leaves the previous content untouched.
        if (arg is not ShowHeroCardItemData { CurCardRes: { } hero })
            return;
        // Attack is displayed as the middle of its range: 40 to 60 gives 50.
        var values = hero.SheetData;
        (txtPrice.Content, txtTag.Content) = ($"{hero.SellPrice}", hero.ChessmanTag);
        (txtHp.Content, txtAttack.Content, txtArmour.Content) =
            ($"{values.hp}", $"{(values.atk_min + values.atk_max) / 2}", $"{values.physic_defence}");
        (txtSpeed.Content, txtReach.Content) = (CardShowView.SpeedText(hero.AtkSpeed), $"{CardShowView.CellsOf(values.atk_range)}");
        (txtMagicArmour.Content, txtDamage.Content) = ($"{values.magic_defence}%", CardShowView.DamageText(hero));
        picSkill.SetSpriteDynamic(hero.GetSkillIconName);
        (txtSkill.Content, txtMana.Content) = (hero.Skill.LocalizadName, hero.localizadSkillCDDes);
        txtSkillDesc.Content = StarNumbers.Mark(hero.Skill.LocalizadDesc, (int)hero.CardLvl);
        _synergies.ShowFor([.. hero.Synergies], UIGroupEffectElement, Synergies,
            static (row, synergy) => row.FreshView(synergy, -1, isSimpeDes: false));
        Items.Show(hero, CfgDataMgr.Instance.CommonCfgInfo!.PicBookEquipRecommend);
        // A refresh with the same sheet id keeps the place the player has scrolled to. For another
        // id the layout is computed at once, because the new texts and rows change the content's
        // size and position 1 has to refer to the new size.
        if (_shown == values.id)
            return;
        _shown = values.id;
        Layout.Now(Scroll.Content!);
        Scroll.VerticalPosition = 1;
    }

    /// <summary>Scrolls to a race or class of the hero.</summary>
    public void UpdatePicBookHeroInfoRace(uint synergy)
    {
        // Inactive rows are skipped, since they stay in the list and could still match by Id.
        // Without a match nothing scrolls.
        if (_synergies.Find(row => row.Node.ActiveSelf && row.Id == synergy) is { } row)
            ScrollRectExtension.DragTargetToViewPort(Scroll, row.RectNode, null, ScrollSpeed);
    }
}
