using Mirevo.BattleCore;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Puts the names of pieces, skills, synergies and items into the texts of a language, under all keys that the game asks for.
/// </summary>
/// <param name="comma">Between the parts of a list.</param>
sealed class NameWriter(MatchSource match, IReadOnlyDictionary<int, string> names, string comma)
{
    static readonly string[] _keyColumns = ["Entity_Name", "Skill_Name", "Equipment_Name"];

    /// <summary>Whether players read its name, and each language needs its own.</summary>
    public static bool IsNamed(ConfigSection row) =>
        _keyColumns.Any(column => row.Text(column).Length > 0) && row.Text("skill_category") != "NormalAtk" && StarsAbove(row) == 0;

    public IEnumerable<(string Key, string Text)> Write()
    {
        foreach (var row in match.Config.Rows)
        {
            if (_keyColumns.Select(row.Text).FirstOrDefault(key => key.Length > 0) is not { } key)
                continue;
            if (!names.TryGetValue(row.Id - StarsAbove(row), out var name))
                continue;
            if (row.Text("skill_category") != "NormalAtk")
                yield return (key, name);
            if (row.Has("Equipment_Name"))
                yield return ($"Equipment_{row.Id}_Name", name);
            if (!row.Has("Entity_Name"))
                continue;
            yield return ($"Entity_{new PieceId(row.Id).Card * 1000 + row.Int("star") * 100}_Name", name);
            if (row.Text("Entity_Desc") is { Length: > 0 } description)
                yield return (description, Kin(row));
        }
    }

    /// <summary>Names are given for the first star.</summary>
    static int StarsAbove(ConfigSection row) => row.Has("Entity_Name") ? Math.Max(0, row.Int("star") - 1) : 0;

    string Kin(ConfigSection piece)
    {
        var kin = string.Join(comma,
            ((string[])["raceskill1_id", "raceskill2_id", "proskill_id"]).Select(piece.Int).Where(names.ContainsKey)
                .Select(id => names[id]));
        return kin.Length > 0 ? kin : names[piece.Id - StarsAbove(piece)];
    }
}
