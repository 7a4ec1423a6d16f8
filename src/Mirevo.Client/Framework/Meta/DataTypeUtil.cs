/*
 * Turns a value into one letter plus its text, and back. The letter is TypeTag plus the TypeEnum
 * number, which is also the index into _types, so reading and writing both depend on that shared
 * numbering. ToStringWithTag adds the letter; ToObjectWithTag takes it off and lets ToObject parse
 * the rest.
 */
using System.Globalization;

namespace Mirevo.Client.Framework;

/// <summary>Converts simple values to texts that start with a letter for their type.</summary>
public static class DataTypeUtil
{
    public const char TypeTag = 'A';

    /// <summary>
    /// Must keep the order of TypeEnum up to String: int is at index 6, so 42 is written as "G42".
    /// </summary>
    static readonly Type[] _types =
    [
        typeof(bool), typeof(byte), typeof(sbyte), typeof(char), typeof(short), typeof(ushort), typeof(int), typeof(uint), typeof(long),
        typeof(ulong), typeof(float), typeof(double), typeof(nint), typeof(nuint), typeof(string),
    ];

    public static TypeEnum ToTypeEnum(Type type)
    {
        var index = Array.IndexOf(_types, type);
        if (index >= 0)
            return (TypeEnum)index;
        // Enums and decimal aren't primitive, so they count as UserDefine and are written as
        // records.
        return type.IsPrimitive ? TypeEnum.Unknown : TypeEnum.UserDefine;
    }

    public static string? ToStringWithTag(object? obj)
    {
        if (obj == null)
            return null;
        var type = ToTypeEnum(obj.GetType());
        return type switch
        {
            TypeEnum.Unknown => null,
            TypeEnum.UserDefine => Tag(type) + RecordJson.Write(obj),
            _ => Tag(type) + Convert.ToString(obj, CultureInfo.InvariantCulture),
        };
    }

    /// <summary>Records can't be read back: their class is not written.</summary>
    public static bool ToObject(string text, TypeEnum type, out object? obj)
    {
        obj = null;
        if (type >= TypeEnum.UserDefine)
            return false;
        try
        {
            // The two native integers don't implement IConvertible, so ChangeType can't create
            // them from text.
            obj = type switch
            {
                TypeEnum.IntPtr => nint.Parse(text, CultureInfo.InvariantCulture),
                TypeEnum.UIntPtr => nuint.Parse(text, CultureInfo.InvariantCulture),
                _ => Convert.ChangeType(text, _types[(int)type], CultureInfo.InvariantCulture),
            };
            return true;
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            // Reached by text that doesn't fit the type, such as "300" for a byte.
            return false;
        }
    }

    public static bool ToObjectWithTag(string? text, out object? obj)
    {
        obj = null;
        // A first character below TypeTag would give a negative index.
        return !string.IsNullOrEmpty(text) && text[0] >= TypeTag && ToObject(text[1..], (TypeEnum)(text[0] - TypeTag), out obj);
    }

    static char Tag(TypeEnum type) => (char)(TypeTag + (int)type);
}
