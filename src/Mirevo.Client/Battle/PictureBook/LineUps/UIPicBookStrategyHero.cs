/*
 * Fills the detail view of one hero from its piece data: pictures, texts, synergy signs and
 * recommended items. The strategy page hides this node while it explains a synergy, so InitUI has
 * to switch it on again each time.
 */
namespace Mirevo.Client.Battle;

/// <summary>A hero of a line-up: its skill, and the items that suit it.</summary>
public class UIPicBookStrategyHero : Component
{
    public Image picHero, picSkill;
    public Text textChessName, textTagDes, textSkillName, textSkillCD, textSkillDes;
    public Image[] Signs = [];
    public HeroItems Items;
    public ScrollView ScrollView;

    public void InitUI(ChessCardRes hero)
    {
        Node.SetActive(true);
        picHero.SetSpriteDynamic(UIBattleHelper.GetHeroIcon(hero.CardResId));
        picSkill.SetSpriteDynamic(hero.GetSkillIconName);
        (textChessName.Content, textTagDes.Content) = (hero.LocalizedName, hero.ChessmanTag);
        (textSkillName.Content, textSkillCD.Content, textSkillDes.Content) =
            (hero.Skill.LocalizadName, hero.localizadSkillCDDes, hero.Skill.LocalizadDesc);
        Signs.ShowSynergies(hero);
        Items.Show(hero, CfgDataMgr.Instance.CommonCfgInfo!.TeamEquipRecommend);
        // Resets the scroll position, which would otherwise carry over from the hero shown before.
        ScrollView.VerticalPosition = 1;
    }
}
