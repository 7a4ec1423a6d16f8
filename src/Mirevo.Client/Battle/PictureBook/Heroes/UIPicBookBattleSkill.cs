namespace Mirevo.Client.Battle;

/// <summary>What a hero's skill does.</summary>
public class UIPicBookBattleSkill : Component
{
    public Text Text_Des, textSkillCD;

    public void InitUI(ChessCardRes hero) =>
        (textSkillCD.Content, Text_Des.Content) = (hero.localizadSkillCDDes, hero.Skill.LocalizadDesc);
}
