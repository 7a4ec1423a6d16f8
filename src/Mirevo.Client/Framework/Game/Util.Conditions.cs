/*
 * Turns the numeric parameters of a condition into the values that fill the placeholders of its
 * text. CondParamConvert looks up the phrase types configured for the condition's type and passes
 * each parameter with its phrase type to Phrase, which finds a name in the game data or the
 * localized texts. ModeList serves both a PvpMode parameter and the mode limit of the whole
 * condition, so both are written the same way.
 */
namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>How a parameter of a condition is shown.</summary>
    public enum eCondParamPhraseType
    {
        /// <summary>
        /// Configured numbers are cast to these values, so renumbering a member changes how
        /// existing parameters are shown.
        /// </summary>
        DirectUse = 1,
        EquipId = 2,
        ItemType = 3,
        ItemId = 4,
        ChessRace = 5,
        ChessCareer = 6,
        ChessQuality = 7,
        ChessId = 8,
        PvpMode = 9,
        MonsterRound = 10,
        Dan = 11,
    }

    /// <summary>
    /// What the text of a condition shows for its placeholders: one value per parameter, and one more for the modes when it is limited
    /// to some.
    /// </summary>
    public static object?[] CondParamConvert(Cond? cond, uint unit = 0)
    {
        if (cond == null || cond.Para.Count == 0)
            return [];
        var modes = cond.Mode.Trim();
        var phrases = CfgDataMgr.Instance.GetCondTypeParaphrase((int)cond.Type)?.Para;
        // The extra slot for the modes comes last, so the parameters keep their own indexes. It is
        // filled only if phrases were found.
        var values = new object?[cond.Para.Count + (modes == "" ? 0 : 1)];
        // Parameters beyond the end of the phrase list get type 0, which has no arm in Phrase and
        // shows the number itself.
        for (var i = 0; i < cond.Para.Count; i++)
            values[i] = phrases == null ? cond.Para[i] : Phrase(cond.Para[i], i < phrases.Count ? (eCondParamPhraseType)phrases[i] : 0);
        if (modes != "" && phrases != null)
            values[^1] = ModeList(modes);
        return values;
    }

    /// <summary>
    /// A value of -1 gives an empty text whatever the type. Some keys are shifted: quality 2 reads
    /// Common_QuaTxt_3, and round 5 reads WildRoundName_1005. Goods, cards and cups that aren't
    /// found give null.
    /// </summary>
    static object? Phrase(int value, eCondParamPhraseType type) => value == -1 ? "" : type switch
    {
        eCondParamPhraseType.EquipId => EquipmentRes.CreateFromOldId((uint)value).LocalizationName,
        eCondParamPhraseType.ItemType => Localization.GetText("ItemType_" + value, true),
        eCondParamPhraseType.ItemId => GoodsData.GetGoodsData((uint)value, 0)?.Name,
        eCondParamPhraseType.ChessRace or eCondParamPhraseType.ChessCareer => IdentityHelper.GetIdentityEffectName(IdentityRes.CreateFromOldId((uint)value).SheetConfigure),
        eCondParamPhraseType.ChessQuality => Localization.GetText("Common_QuaTxt_" + (value + 1), true),
        eCondParamPhraseType.ChessId => ChessCardResManager.Instance.GetResByEntityId((uint)value) is { } card
            ? Localization.GetText("Task_0", card.CardLvl, card.LocalizedName)
            : null,
        eCondParamPhraseType.PvpMode => ModeList($"{value}"),
        eCondParamPhraseType.MonsterRound => Localization.GetText("WildRoundName_" + (value + 1000), true),
        eCondParamPhraseType.Dan => CupDataMgr.Instance.GetCupDataByCupID((uint)value) is { } cup ? Localization.GetCfgText(cup.Name) : null,
        _ => value,
    };

    /// <summary>Each digit is a mode.</summary>
    static string ModeList(string digits) =>
        string.Join('/', digits.Where(char.IsAsciiDigit).Select(digit => Localization.GetText("Mode_Type_" + digit, true))).Trim();
}
