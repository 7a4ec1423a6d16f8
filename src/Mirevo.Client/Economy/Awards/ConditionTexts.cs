/*
 * Turns the parameters of a condition into the values that fill the placeholders of its text.
 * CondParamConvert looks up the phrase types configured for the condition's type and hands each
 * parameter to Phrase with the type at the same position. Phrase resolves it to a name, a
 * localized text or a number, and ModeList joins mode names with slashes, both for the condition's
 * own modes and for a parameter that holds modes.
 */
namespace Mirevo.Client.Economy;

public static class ConditionTexts
{
    extension(Util)
    {
        /// <summary>
        /// What the text of a condition shows for its placeholders: one value per parameter, and one more for the modes when it is limited
        /// to some.
        /// </summary>
        public static object?[] CondParamConvert(Cond? cond, uint unit = 0)
        {
            // Without parameters the result is empty, even if the condition is limited to modes.
            if (cond == null || cond.Para.Count == 0)
                return [];
            var modes = cond.Mode.Trim();
            var phrases = CfgDataMgr.Instance.GetCondTypeParaphrase((int)cond.Type)?.Para;
            // Two parameters with modes "13" give three slots; with blank modes they give two.
            var values = new object?[cond.Para.Count + (modes == "" ? 0 : 1)];
            // Without configured phrases the raw numbers are passed on. A parameter beyond the end
            // of the phrases gets type 0.
            for (var i = 0; i < cond.Para.Count; i++)
                values[i] = phrases == null
                    ? cond.Para[i] : Phrase(cond.Para[i], i < phrases.Count ? (Util.eCondParamPhraseType)phrases[i] : 0);
            if (modes != "" && phrases != null)
                values[^1] = ModeList(modes);
            return values;
        }
    }

    /// <summary>
    /// -1 becomes an empty text whatever its type. Some keys are shifted: quality 2 reads
    /// "Common_QuaTxt_3", round 3 reads "WildRoundName_1003". An item, card or cup that isn't found
    /// gives null. Plain numbers below 1000 stay numbers, while 1500 becomes a grouped text.
    /// </summary>
    static object? Phrase(int value, Util.eCondParamPhraseType type) => value == -1 ? "" : type switch
    {
        Util.eCondParamPhraseType.EquipId => EquipmentRes.CreateFromOldId((uint)value).LocalizationName,
        Util.eCondParamPhraseType.ItemType => Localization.GetText("ItemType_" + value, true),
        Util.eCondParamPhraseType.ItemId => GoodsData.GetGoodsData((uint)value, 0)?.Name,
        Util.eCondParamPhraseType.ChessRace or Util.eCondParamPhraseType.ChessCareer =>
            IdentityHelper.GetIdentityEffectName(IdentityRes.CreateFromOldId((uint)value).SheetConfigure),
        Util.eCondParamPhraseType.ChessQuality => Localization.GetText("Common_QuaTxt_" + (value + 1), true),
        Util.eCondParamPhraseType.ChessId => ChessCardResManager.Instance.GetResByEntityId((uint)value) is { } card
            ? Localization.GetText("Task_0", card.CardLvl, card.LocalizedName)
            : null,
        Util.eCondParamPhraseType.PvpMode => ModeList($"{value}"),
        Util.eCondParamPhraseType.MonsterRound => Localization.GetText("WildRoundName_" + (value + 1000), true),
        Util.eCondParamPhraseType.Dan => CupDataMgr.Instance.GetCupDataByCupID((uint)value) is { } cup
            ? Localization.GetCfgText(cup.Name) : null,
        _ => value < 1000 ? value : ((long)value).ToGroupedString(),
    };

    /// <summary>Each digit is a mode.</summary>
    static string ModeList(string digits) =>
        string.Join('/', digits.Where(char.IsAsciiDigit).Select(digit => Localization.GetText("Mode_Type_" + digit, true))).Trim();
}
