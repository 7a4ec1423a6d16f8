using System.Globalization;

namespace Mirevo.Client.Debug;

/// <summary>Reads what is typed into a <see cref="DebugPanel"/>.</summary>
static class DebugValues
{
    /// <summary>Creeps and summoned pieces have other types.</summary>
    const int Hero = 1;

    /// <exception cref="DebugFault">It is none, or out of range.</exception>
    public static int Number(string text, int least = 0, int most = int.MaxValue) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) && number >= least && number <= most
            ? number
            : throw new DebugFault(Localization.GetText("Debug_NoNumber", text, least, most));

    /// <summary>Numbers with '|' between them.</summary>
    /// <inheritdoc cref="Number"/>
    public static int[] Numbers(string text) => Array.ConvertAll(text.Split('|'), static part => Number(part.Trim()));

    /// <summary>Ids of pieces with '|' between them.</summary>
    /// <exception cref="DebugFault">One of them is no hero.</exception>
    public static int[] Heroes(string text) => Known(text, "Debug_NoHero",
        static id => BattleRows.CheckCharaCfgValidByID((uint)id) && BattleRows.GetCharaData((uint)id).type == Hero);

    /// <exception cref="DebugFault">One of them doesn't exist.</exception>
    public static int[] Items(string text) =>
        Known(text, "Debug_NoItem", static id => EquipRows.GetAllEquipmentRes.Exists(item => item.SheetData.id == id));

    /// <exception cref="DebugFault">It is none.</exception>
    public static float Decimal(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
        ? number
        : throw new DebugFault(Localization.GetText("Debug_NoDecimal", text));

    static int[] Known(string text, string refusal, Predicate<int> isKnown)
    {
        var ids = Numbers(text);
        foreach (var id in ids)
            if (!isKnown(id))
                throw new DebugFault(Localization.GetText(refusal, id));
        return ids;
    }
}
