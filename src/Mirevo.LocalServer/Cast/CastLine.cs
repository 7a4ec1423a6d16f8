using System.Text;
using System.Text.RegularExpressions;

namespace Mirevo.LocalServer.Cast;

/// <summary>Something that the cast says. {0} is the name of the player.</summary>
/// <param name="Occasion">When it fits.</param>
/// <param name="Trade">Who says it; empty for everybody.</param>
sealed record CastLine(string Occasion, string Trade, string English, string Chinese)
{
    /// <summary>So many others come before a line is said again.</summary>
    const int Rest = 30;

    /// <summary>Chinese letters beside an English word don't belong to it.</summary>
    const RegexOptions AnyCase = RegexOptions.IgnoreCase | RegexOptions.ECMAScript;

    /// <summary>What a line has to contain for an answer of a kind.</summary>
    static readonly (string Occasion, Regex Words)[] _kinds =
    [
        ("question", new("[?？]")), ("hello", new(@"\b(hello|hi|hey|morning|evening)\b|你好|嗨|大家好", AnyCase)),
        ("thanks", new(@"\b(thank|thx)|谢", AnyCase)), ("luck", new(@"\bluck|好运|加油", AnyCase)),
    ];

    static readonly ILookup<string, CastLine> _lines = CastList.Lines("Lines.csv").Skip(1).Select(Read).ToLookup(line => line.Occasion);
    static readonly List<CastLine> _said = [];

    /// <returns>Which answer fits what a player says; null for any.</returns>
    public static string? OccasionOf(string text) => Array.Find(_kinds, kind => kind.Words.IsMatch(text)).Occasion;

    /// <summary>Finds words for somebody, if possible others than lately.</summary>
    public static CastLine For(string occasion, CastMember speaker)
    {
        var fitting = _lines[occasion].Where(line => line.Trade == "" || line.Trade == speaker.Trade).ToList();
        if (fitting.Count == 0)
            fitting = [.. _lines[occasion]];
        lock (_said)
        {
            var fresh = fitting.Where(line => !_said.Contains(line)).ToList();
            var line = fresh.Count > 0 ? fresh[Random.Shared.Next(fresh.Count)] : fitting.MinBy(_said.IndexOf)!;
            _said.Remove(line);
            _said.Add(line);
            if (_said.Count > Rest)
                _said.RemoveAt(0);
            return line;
        }
    }

    /// <summary>As this player reads it.</summary>
    public string To(Account reader) =>
        (reader.ReadsChinese ? Chinese : English).Replace("{0}", reader.Save.UsrName);

    /// <summary>Fields with a comma stand in quotation marks.</summary>
    static CastLine Read(string row)
    {
        var (fields, field, isQuoted) = (new List<string>(), new StringBuilder(), false);
        foreach (var letter in row)
            if (letter == '"')
                isQuoted = !isQuoted;
            else if (letter == ',' && !isQuoted)
            {
                fields.Add(field.ToString());
                field.Clear();
            }
            else
                field.Append(letter);
        return new(fields[0], fields[1], fields[2], field.ToString());
    }
}
