/*
 * Copies the values of a shop card into texts and pictures once per FreshView call, without
 * following later changes. CardShowData marks the tip as open from FreshView until CloseView.
 * ReFreshAttribte isn't called here, so values with items appear only if the caller has prepared
 * them.
 */
namespace Mirevo.Client.Battle;

/// <summary>Explains a card of the shop while the player holds it.</summary>
[ResourceConfig("UI/Templates/Battle/Tips/Element/BattleHeroTipShopElement")]
public class BattleHeroTipShopElement : TemplateSingleton<BattleHeroTipShopElement>
{
    public Image Image_Head, Image_Skill;
    public UIImageSwitch ImageSwitch_Rank;
    public Text Text_ChessmanName, Text_Hp, Text_Mp, Text_SkillName, Text_SkillCD, Text_SkillDes, Text_Location;
    public Node Obj_Mp;

    /// <summary>Replaces the description where it is too long for the pane.</summary>
    public Text Text_SkillDes2;
    public Node LongSkillDes;

    /// <summary>Attack, speed, range, recovery, armour, magic armour.</summary>
    public UITextValueElement TextValue_Attribute;
    public UITotemEffectElement TotemEffect_Totem;

    /// <summary>Null while the tip is closed.</summary>
    public CardShowView? CardShowData { get; private set; }

    public void FreshView(CardShowView viewData)
    {
        // A view without a valid piece or card changes nothing: what was shown before stays, and
        // so does CardShowData.
        if (viewData.ChessData is not { IsNotNull: true, Res: { } card })
            return;
        CardShowData = viewData;
        Node.SetActive(true);
        Image_Head.SetSpriteDynamic(UIBattleHelper.GetHeroIcon(card.CardResId));
        ImageSwitch_Rank.SetImage((int)card.Quality);
        (Text_ChessmanName.Content, Text_ChessmanName.Color) = (viewData.GetName(), UIBattleHelper.GetChessmanQualityColor(card.Quality));
        Image_Skill.SetSpriteDynamic(card.GetSkillIconName);
        (Text_SkillName.Content, Text_SkillCD.Content) = (card.Skill.LocalizadName, card.localizadSkillCDDes);
        // Both texts get the same description, and the two lines below make just one of them
        // visible.
        Text_SkillDes.Content = Text_SkillDes2.Content = card.Skill.LocalizadDesc;
        Text_SkillDes.Node.SetActive(!viewData.IsSkillLong);
        LongSkillDes.SetActive(viewData.IsSkillLong);
        Text_Location.Content = viewData.ChessmanLocation();
        Text_Hp.Content = $"{viewData.GetCurHp()}/{viewData.GetMaxHp()}";
        Text_Mp.Content = $"{viewData.GetCurMp()}/{viewData.GetMaxMp()}";
        // A piece whose maximum is 0 has no use for this row.
        Obj_Mp.SetActive(viewData.GetMaxMp() != 0);
        // Values go by position, in the order given at the field. Attack is the mean of minimum
        // and maximum, rounded down: 41 and 44 give 42. The percent sign is added here because
        // GetCurMagicArmor returns the bare number.
        TextValue_Attribute.SetValue(viewData.GetCurAtk(), viewData.GetCurAtkSpeed(), viewData.GetCurAtkDistance(),
            viewData.GetCurHpRecover(), viewData.GetCurArmor(), $"{viewData.GetCurMagicArmor()}%");
        TotemEffect_Totem.FreshView(viewData.ChessData, true);
    }

    public void CloseView()
    {
        CardShowData = null;
        TotemEffect_Totem.CloseView();
        Node.SetActive(false);
    }

    protected override void Initialize() => Node.SetActive(false);
}
