/*
 * Fills a bubble with the name, description and cooldown of a shown piece's skill; other data
 * leaves the texts unchanged.
 */
using System.Globalization;

namespace Mirevo.Client.Battle;

/// <summary>Explains the skill of a piece.</summary>
[BubbleTipsUI, BubbleTip(BubbleTipType.Skill), ResourceConfig("UI/Templates/Battle/Tips/Element/SkillTipElement")]
public class SkillTipElement : UIBubbleTipElement
{
    public Text Text_Name, Text_Des, Text_CDDes;

    protected override void OnFresh()
    {
        if (ViewData?.Data is not CardShowView { ChessData.IsNotNull: true } shown)
            return;
        var skill = shown.ChessData.battleSkillRes;
        (Text_Name.Content, Text_Des.Content) = (skill.LocalizadName, skill.LocalizadDesc);
        // A cooldown of 0 in the sheet counts as passive and gets a label. Other times show up to
        // two decimals: 2 reads 2, 1.5 reads 1.5.
        Text_CDDes.Content = skill.SheetData.atk_cd == 0 ? Localization.GetText("Battle_Skill_PassiveSkills")
            : Localization.GetText("Battle_Tip_Cooling", [shown.GetSkillMaxTime().ToString("#,0.##", CultureInfo.InvariantCulture)]);
    }
}
