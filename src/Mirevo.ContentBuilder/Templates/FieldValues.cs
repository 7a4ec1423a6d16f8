using System.Globalization;
using System.Reflection;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>Reads the values of attributes. Names of colours begin with "$".</summary>
static class FieldValues
{
    public static bool Flag(string text, TemplateElement place) => text switch
    {
        "on" or "true" => true,
        "off" or "false" => false,
        _ => throw place.Fault("UI141", $"'{text}' should be on or off"),
    };

    public static float[] Numbers(string text, int count, TemplateElement place)
    {
        var parts = text.Split(',');
        var numbers = new float[count];
        for (var i = 0; i < count; i++)
            if (parts.Length != count || !float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                throw place.Fault("UI142",
                    count == 1 ? $"'{text}' is not a number" : $"'{text}' should be {count} numbers with commas between them");
        return numbers;
    }

    /// <summary>"$lantern", "$wood-1", "$ink:0.8" with an alpha, or "#RRGGBB[AA]".</summary>
    public static Color Colour(string text, TemplateElement place)
    {
        var parts = text.TrimStart('$').Split(':');
        if (text.StartsWith('$') && Palette.TryGet(parts[0], out var named))
            return parts.Length > 1 ? named.WithAlpha(Numbers(parts[1], 1, place)[0]) : named;
        if (text.StartsWith('#') && Color.TryParse(text, out var color))
            return color;
        throw place.Fault("UI143", $"there is no colour '{text}'");
    }

    /// <summary>Null when the type has no written form.</summary>
    public static object? Read(string text, Type type, TemplateElement place)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
            type = inner;
        if (type == typeof(string))
            return text;
        if (type == typeof(bool))
            return Flag(text, place);
        if (type.IsEnum)
            return Enum.TryParse(type, text, ignoreCase: true, out var member)
                ? member : throw place.Fault("UI144", $"'{text}' is none of {string.Join(", ", Enum.GetNames(type))}");
        if (type == typeof(float))
            return Numbers(text, 1, place)[0];
        if (type == typeof(Vector2))
            return new Vector2(Numbers(text, 2, place));
        if (type == typeof(Vector3))
            return new Vector3(Numbers(text, 3, place));
        if (type == typeof(Vector4))
            return new Vector4(Numbers(text, 4, place));
        if (type == typeof(Color))
            return Colour(text, place);
        if (type == typeof(Rect) && Numbers(text, 4, place) is { } rect)
            return new Rect(rect[0], rect[1], rect[2], rect[3]);
        if (type == typeof(Padding) && Numbers(text, 4, place) is { } edges)
            return new Padding(edges[0], edges[1], edges[2], edges[3]);
        if (type == typeof(Curve))
            return ReadCurve(text, place);
        if (type.IsPrimitive)
        {
            try { return Convert.ChangeType(text, type, CultureInfo.InvariantCulture); }
            catch (Exception exception) when (exception is FormatException
                or OverflowException) { throw place.Fault("UI142", $"'{text}' is not a number of the kind {type.Name}"); }
        }
        if (ItemOf(type) is { } item && !typeof(EngineObject).IsAssignableFrom(item))
        {
            var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var array = Array.CreateInstance(item, parts.Length);
            for (var i = 0; i < parts.Length; i++)
                array.SetValue(Read(parts[i], item, place), i);
            return type.IsArray ? array : Activator.CreateInstance(type, array);
        }
        return null;
    }

    /// <summary>The authored field behind a name: capital letters and lines don't matter, so "img_icon" fills _imgIcon.</summary>
    public static FieldInfo? FieldOf(Type type, string name)
    {
        FieldInfo? found = null;
        foreach (var field in AuthoredFields.Of(type))
            if (field.Name == name)
                return field;
            else if (IsSame(field.Name, name))
                found = field;
        return found;
    }

    static bool IsSame(ReadOnlySpan<char> one, ReadOnlySpan<char> other)
    {
        one = one.TrimStart('_');
        other = other.TrimStart('_');
        if (one.IsEmpty || other.IsEmpty)
            return one.IsEmpty && other.IsEmpty;
        return char.ToLowerInvariant(one[0]) == char.ToLowerInvariant(other[0]) && IsSame(one[1..], other[1..]);
    }

    /// <summary>What an array or a list holds.</summary>
    static Type? ItemOf(Type type) =>
        type.IsArray
            ? type.GetElementType()
            : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    static Curve ReadCurve(string text, TemplateElement place)
        => new(text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(key => Numbers(key, 2, place))
            .Select(key => new CurveKey(key[0], key[1])).ToArray());
}
