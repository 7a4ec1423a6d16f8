namespace Mirevo.Client.Battle;

public partial class BattleHeroTipElement
{
    public Button Button_Skill;
    public Image Image_SkillIcon, Image_SkillCD;
    public Text Text_SkillName, Text_SkillCD;

    /// <summary>The attack that the piece has gained over the rounds.</summary>
    public Text Text_SkillPlus;

    /// <param name="skill">0 for none.</param>
    public void ChangeSkillInfo(uint skill)
    {
        Button_Skill.Node.SetActive(skill != 0);
        Text_SkillName.Content = new SkillRes(skill).LocalizadName;
        if (skill != 0)
            Image_SkillIcon.SetSpriteDynamic(BattleRows.GetSkillIcon(skill));
    }

    void ShowSkill(CardShowView shown)
    {
        Image_SkillCD.EaseWedge(shown.GetSkillCdRatio());
        var (left, plus) = (shown.GetSkillLeftTime(), shown.AtkPlus);
        if (Changes(Number.SkillPause, left))
        {
            Text_SkillCD.Node.SetActive(left != 0);
            Text_SkillCD.Content = Utility.ToCachedString(left);
        }
        if (Changes(Number.SkillPlus, plus))
        {
            Text_SkillPlus.Node.SetActive(plus > 0);
            Text_SkillPlus.Content = Utility.ToCachedString(plus);
        }
    }

    /// <summary>Long explanations open with a click, all others as long as the skill is held.</summary>
    void RegisterSkill() => InputListenerManager.RegisterInputEvent(Button_Skill.Node, new InputCallback
    {
        PressCallBack = () => ExplainSkill(BubbleTipType.Skill),
        CancelCallBack = _ => UIBubbleTips.CloseBubbleTip(BubbleTipType.Skill, Button_Skill.Node),
        ClickCallBack = () => ExplainSkill(BubbleTipType.Skill2),
    }, PriorityType.UI);

    void ExplainSkill(BubbleTipType wanted)
    {
        if (CardShowData is { } shown && wanted == (shown.IsSkillLong ? BubbleTipType.Skill2 : BubbleTipType.Skill))
            UIBubbleTips.OpenBubbleTip(wanted, new BubbleTipViewData(Button_Skill.Node, shown, isSetClickClose: shown.IsSkillLong));
    }
}
