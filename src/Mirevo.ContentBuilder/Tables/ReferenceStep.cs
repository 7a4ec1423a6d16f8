using System.Collections;
using System.Globalization;
using Google.Protobuf;

namespace Mirevo.ContentBuilder;

/// <summary>What tables name must exist: texts, sprites, and rows of other tables.</summary>
sealed class ReferenceStep : IContentStep
{
    const string First = "English";

    /// <summary>"Nothing", and what stands for everything.</summary>
    static readonly HashSet<string> _open = ["", "0", "all"];

    static readonly char[] _separators = ['|', ','];

    public void Plan(Build build)
    {
        var known = TableFields.Rows.Values.Distinct().ToDictionary(field => field, _ => new HashSet<string>());
        foreach (var table in build.Tables.Values)
            foreach (var (row, _) in table.Rows)
                foreach (var (field, value) in ValuesOf(row))
                    if (known.TryGetValue(field, out var values))
                        values.Add(TextOf(value));
        foreach (var (kind, value) in build.Match is { } match ? BattleRows.In(match) : [])
            known[kind].Add(value);

        foreach (var table in build.Tables.Values)
            foreach (var (row, line) in table.Rows)
                Check(row, line);

        void Check(IMessage message, SourceLine line)
        {
            foreach (var (field, value) in ValuesOf(message))
                if (value is IMessage inner)
                    Check(inner, PlaceOf(field, line));
                else if (CheckValue(field, value) is var (code, fault))
                    build.Faults.Add(PlaceOf(field, line).Fault(code, $"{field}: {fault}").Fault);
        }

        (string Code, string Text)? CheckValue(string field, object value)
        {
            var text = TextOf(value);
            foreach (var (owner, key) in TableFields.TextsByValue)
                if (owner == field
                    && string.Format(CultureInfo.InvariantCulture, key, value is Enum ? text : value) is var full && !HasText(full))
                    return ("MC213", $"there is no text '{full}'");
            if (_open.Contains(text))
                return null;
            if (TableFields.Sprites.Contains(field) && !build.Sprites.ContainsKey(text))
                return ("MC212", $"there is no sprite '{text}'");
            if (TableFields.TextsOrSprites.Contains(field) && (build.Sprites.ContainsKey(text) || uint.TryParse(text, out _)))
                return null;
            if (TableFields.Texts.Contains(field) && text.Split('|').FirstOrDefault(key => !HasText(key)) is { } missing)
                return ("MC213", $"there is no text '{missing}'");
            if (TableFields.Rows.TryGetValue(field, out var target)
                && text.Split(_separators).FirstOrDefault(id => !_open.Contains(id) && !known[target].Contains(id)) is { } unknown)
                return ("MC211", $"there is no {target} '{unknown}'");
            return null;
        }

        bool HasText(string key) => build.Texts[First].Find(key) is not null;
    }

    /// <summary>Single values and those of lists, with the names of their fields.</summary>
    static IEnumerable<(string Field, object Value)> ValuesOf(IMessage message)
    {
        foreach (var field in message.Descriptor.Fields.InDeclarationOrder())
        {
            if (field.IsMap || field.Accessor.GetValue(message) is not { } value)
                continue;
            foreach (var single in value is IList list ? list : new[] { value })
                yield return ($"{message.Descriptor.Name}.{field.Name}", single);
        }
    }

    static string TextOf(object value) =>
        value is Enum
            ? Convert.ToInt32(value, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture)
            : Convert.ToString(value, CultureInfo.InvariantCulture)!;

    /// <summary>A row stands on one line, a record on many.</summary>
    static SourceLine PlaceOf(string field, SourceLine line)
        => line.Text.Length > 0 ? line : line with { Number = line.File.LineOf($"\"{field.Split('.')[1]}\""), Text = field };
}
