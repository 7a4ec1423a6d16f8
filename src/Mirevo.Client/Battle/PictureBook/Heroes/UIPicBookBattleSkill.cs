namespace Mirevo.Client.Battle;

/// <summary>What a hero's skill does.</summary>
public class UIPicBookBattleSkill : BookPage<UIPicBookBattleSkill>
{
    public Image picSkill;
    public Text textName, Text_Des, textSkillCD;

    /// <param name="arg">A <see cref="ChessCardRes"/>.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is not ChessCardRes hero)
            return;
        picSkill.SetSpriteDynamic(hero.GetSkillIconName);
        (textName.Content, textSkillCD.Content, Text_Des.Content) =
            (hero.Skill.LocalizadName, hero.localizadSkillCDDes, hero.Skill.LocalizadDesc);
    }
}
