using System.Globalization;
using System.Text.Json;
using Mirevo.BattleCore;

namespace Mirevo.ContentBuilder;

/// <summary>What tables may name of the battle data.</summary>
static class BattleRows
{
    public const string Pieces = "piece", Synergies = "synergy", MeleeRules = "melee mode";

    const int MeleeMode = 4;

    public static IEnumerable<(string Kind, string Value)> In(MatchSource match)
    {
        foreach (var row in match.Config.Rows)
            if (row.Has("Entity_Name"))
                yield return (Pieces, Text(new PieceId(row.Id).Card * 1000 + row.Int("star") * 100));
            else if (row.Has("buff_num"))
                yield return (Synergies, Text(row.Id));
        foreach (var json in match.Modes.Values)
        {
            using var mode = JsonDocument.Parse(json);
            if (mode.RootElement.GetProperty("ModeType").EnumerateArray().Any(type => type.GetInt32() == MeleeMode))
                yield return (MeleeRules, mode.RootElement.GetProperty("Modeid").GetRawText());
        }
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
