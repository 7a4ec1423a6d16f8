/*
 * Fills the page about one hero of a line-up with its picture, tag, skill, synergy signs and
 * items. StrategyPage passes the data of a pressed piece to InitUI, and does so for the first
 * piece as soon as a line-up is shown.
 */
namespace Mirevo.Client.Battle;

/// <summary>A hero of a line-up: its skill, and the items that suit it.</summary>
public abstract class StrategyHeroPage<T> : BookPage<T> where T : StrategyHeroPage<T>
{
    public UIImageSwitch picRank;
    public Image picHero, picSkill;
    public Text textChessName, textTagDes, textSkillName, textSkillCD, textSkillDes;
    public Image[] Signs = [];
    public HeroItems Items;
    public ScrollView ScrollView;

    /// <param name="arg">A <see cref="ChessCardData"/>.</param>
    public override void InitUI(object? arg = null)
    {
        // Null, another type or a card without Res leaves the page as it was.
        if (arg is not ChessCardData { Res: { } hero })
            return;
        picRank.SetImage((int)hero.Quality);
        picHero.SetSpriteDynamic(UIBattleHelper.GetHeroIcon(hero.CardResId));
        picSkill.SetSpriteDynamic(hero.GetSkillIconName);
        (textChessName.Content, textTagDes.Content) = (hero.LocalizedName, hero.ChessmanTag);
        (textSkillName.Content, textSkillCD.Content, textSkillDes.Content) =
            (hero.Skill.LocalizadName, hero.localizadSkillCDDes, hero.Skill.LocalizadDesc);
        Signs.ShowSynergies(hero);
        Items.Show(hero, CfgDataMgr.Instance.CommonCfgInfo!.TeamEquipRecommend);
        // Back to the top, since the reader may have scrolled down on the hero shown before.
        ScrollView.VerticalPosition = 1;
    }
}

public class UIPicBookStrategyHero : StrategyHeroPage<UIPicBookStrategyHero>;

public class UIPicBookBattleStrategyHero : StrategyHeroPage<UIPicBookBattleStrategyHero>;
