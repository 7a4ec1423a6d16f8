/*
 * Joins the number row and the text row of one skill. The constructor fetches both through
 * BattleRows, and the text properties resolve their strings from the text row at each read.
 */
namespace Mirevo.Client.Config;

/// <summary>A skill and its texts.</summary>
public readonly struct SkillRes
{
    /// <param name="id">0 for none.</param>
    public SkillRes(uint id)
    {
        // For id 0 both rows keep their defaults, so isNull is true and the name is "".
        if (id == 0)
            return;
        SheetConfigure = BattleRows.GetSkillConfigure(id);
        SheetData = BattleRows.GetSkillData(id);
    }

    /// <summary>All zero if there is no such skill.</summary>
    public SkillData SheetData { get; }

    public SkillManagedData? SheetConfigure { get; }

    public bool isNull => SheetConfigure is null;

    public bool isNotNull => !isNull;

    public string LocalizadName => SheetConfigure is { } texts ? Localization.GetText(texts.Skill_Name) : "";

    /// <summary>
    /// The flag false asks for the normal description, true in LocalizadShortDesc for the short
    /// one; a null result becomes "".
    /// </summary>
    public string LocalizadDesc => BattleRows.GetSkillDesLocalization(SheetConfigure?.Skill_Desc_Id, false) ?? "";

    public string LocalizadShortDesc => BattleRows.GetSkillDesLocalization(SheetConfigure?.Skill_Desc_Id, true) ?? "";
}
