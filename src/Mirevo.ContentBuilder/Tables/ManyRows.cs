using System.Globalization;
using System.Text.RegularExpressions;
using Google.Protobuf.Reflection;

namespace Mirevo.ContentBuilder;

/// <summary>
/// A row in the source of a table can stand for many: a number written as "1-26" means all of these, and "2-26/3" every third of them.
/// </summary>
static partial class ManyRows
{
    /// <param name="row">JSON of one row.</param>
    /// <param name="type">Only its plain numbers count: for texts, such as ranges of levels, nothing changes.</param>
    public static IEnumerable<string> Of(string row, MessageDescriptor type)
    {
        if (Ranges().Matches(row).FirstOrDefault(range => IsNumber(type, range.Groups["field"].Value)) is not { } found)
            return [row];
        var (first, last, step) = (Read(found, "first"), Read(found, "last"), Math.Max(1, Read(found, "step")));
        var value = found.Groups["value"];
        return Enumerable.Range(0, Math.Max(0, (last - first) / step + 1))
            .Select(copy => string.Concat(row.AsSpan(0, value.Index), $"{first + copy * step}", row.AsSpan(value.Index + value.Length)));
    }

    static bool IsNumber(MessageDescriptor type, string field) =>
        type.FindFieldByName(field) is { FieldType: FieldType.UInt32, IsRepeated: false };

    static int Read(Match match, string group) =>
        match.Groups[group] is { Success: true, ValueSpan: var digits } ? int.Parse(digits, CultureInfo.InvariantCulture) : 1;

    [GeneratedRegex("""
        "(?<field>\w+)": (?<value>"(?<first>\d+)-(?<last>\d+)(/(?<step>\d+))?")
        """)]
    private static partial Regex Ranges();
}
