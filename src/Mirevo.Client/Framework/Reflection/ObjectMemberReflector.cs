using System.Collections;
using System.Globalization;

namespace Mirevo.Client.Framework;

/// <summary>
/// Reads a value out of a record by a path of field names: "Skills[2].Damage". An index beyond the end gives the last element, one below
/// 0 the number of elements. "Meta&lt;Type&gt;" goes on in the record that a holder keeps for a type.
/// </summary>
public static partial class ObjectMemberReflector
{
    const string MetaStart = "Meta<";

    /// <summary>The last number read, which formats can refer to.</summary>
    static double _lastVal;

    /// <param name="ignoreDepth">Number of parts to ignore at the end of the path.</param>
    /// <param name="propAttr">The attribute of the last field.</param>
    public static void GetMemberValues(object? obj, string? memberPath, int ignoreDepth, out object? outObj,
        out PropertyMarkAttribute? propAttr)
    {
        (outObj, propAttr) = (null, null);
        var parts = (memberPath ?? "").Split('.', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length == 0)
        {
            outObj = obj;
            return;
        }
        PropertyMarkAttribute? mark = null;
        for (var i = 0; i < parts.Length - ignoreDepth; i++)
        {
            if (!TrySplit(parts[i], out var name, out var index, out var metaName) || obj?.GetType().GetField(name) is not { } field)
                return;
            obj = field.GetValue(obj);
            mark = field.GetFirstAttr<PropertyMarkAttribute>();
            if (obj is not IList list)
                continue;
            if (index < 0)
            {
                outObj = list.Count;
                return;
            }
            if (metaName == "" && i + 1 < parts.Length - ignoreDepth && parts[i + 1].StartsWith(MetaStart, StringComparison.Ordinal))
                metaName = parts[i + 1][MetaStart.Length..].TrimEnd('>');
            obj = list.Count == 0 ? null : Element(list, index, TypeFactory.GetTypeByName(metaName));
        }
        (outObj, propAttr) = (obj, obj == null ? null : mark);
    }

    public static object? GetMemberValue(object? obj, string? memberPath, int ignoreDepth = 0)
    {
        GetMemberValues(obj, memberPath, ignoreDepth, out var value, out _);
        return value;
    }

    /// <summary>Returns the value for display. The path can begin with "%format%", where the format is a number.</summary>
    public static object? GetCustomMemberValue(object? obj, string? memberPath, int ignoreDepth = 0)
    {
        if (string.IsNullOrEmpty(memberPath))
            return ignoreDepth < 1 ? obj : null;
        var format = 0;
        if (Take(ref memberPath, '%', '%') is { } formatText)
            int.TryParse(formatText, out format);
        if (Take(ref memberPath, '{', '}') != null)
            obj = null; // refers to another record, which isn't supported
        if (obj == null)
            return "";

        GetMemberValues(obj, memberPath, ignoreDepth, out var value, out var mark);
        value = mark switch
        {
            FixedNumberAttribute => FixedMath.FixToFloat(Convert.ToInt64(value)),
            FixedRadAttribute => FixedMath.FixToFloat(Convert.ToInt64(value)) * 57.29578f,
            _ => value,
        };
        if (value is not IConvertible || !TryNumber(value, out var number))
            return value;
        var shown = format == 0 ? value : FormatDoubleVal(number, format);
        _lastVal = number;
        return shown;
    }

    /// <summary>Removes and returns the text between two marks at the start.</summary>
    static string? Take(ref string path, char open, char close)
    {
        var end = path.StartsWith(open) ? path.IndexOf(close, 1) : -1;
        if (end < 0)
            return null;
        var taken = path[1..end];
        path = path[(end + 1)..];
        return taken;
    }

    static bool TrySplit(string part, out string name, out int index, out string metaName)
    {
        (name, index, metaName) = (part, 0, "");
        if (part.StartsWith(MetaStart, StringComparison.OrdinalIgnoreCase))
        {
            name = "Meta";
            return true;
        }
        var bracket = part.IndexOf('[');
        if (bracket < 0)
            return true;
        if (!part.EndsWith(']'))
            return false;
        name = part[..bracket];
        var inner = part[(bracket + 1)..^1].Split(':', 2);
        metaName = inner.ElementAtOrDefault(1) ?? "";
        return int.TryParse(inner[0], out index);
    }

    /// <summary>Returns the element, unless another one contains the record for the requested type.</summary>
    static object? Element(IList list, int index, Type? metaType)
    {
        var chosen = list[Math.Min(index, list.Count - 1)];
        if (metaType == null || KeyOf(chosen) == metaType)
            return chosen;
        return list.Cast<object?>().FirstOrDefault(element => KeyOf(element) == metaType) ?? chosen;

        static Type? KeyOf(object? element) => element?.GetType().GetField("Type")?.GetValue(element) as Type;
    }

    static bool TryNumber(object value, out double number)
    {
        number = 0;
        try
        {
            number = Convert.ToDouble(value, CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException or OverflowException)
        {
            return false;
        }
    }
}
