/*
 * Holds one value in a field per supported type and maps between ArgType and real types. GetValue
 * picks the field by argType, so whoever fills an Arg must set both to match.
 */
namespace Mirevo.Client.Framework;

/// <summary>A stored argument. Its type determines which field contains the value.</summary>
[Authored]
public sealed class Arg
{
    /// <summary>
    /// The order must follow ArgType, shifted by one: int is at index 1, so FromRealType gives 2
    /// and RealType(2) reads index 1 again. An unlisted type gives −1 + 1 = 0.
    /// </summary>
    static readonly Type[] _types =
        [typeof(bool), typeof(int), typeof(uint), typeof(long), typeof(float), typeof(string), typeof(EngineObject)];

    public bool boolValue;
    public int intValue;
    public uint uintValue;
    public long longValue;
    public float floatValue;
    public string? stringValue;
    public EngineObject? objectValue;
    public ArgType argType;

    public object? GetValue() => GetValue(argType);

    /// <summary>
    /// Reads the field without converting; other types give null.
    /// </summary>
    public object? GetValue(ArgType type) => type switch
    {
        ArgType.Bool => boolValue,
        ArgType.Int => intValue,
        ArgType.Uint => uintValue,
        ArgType.Long => longValue,
        ArgType.Float => floatValue,
        ArgType.String => stringValue,
        ArgType.Object => objectValue,
        _ => null,
    };

    public static Type? RealType(ArgType type) => type is >= ArgType.Bool and <= ArgType.Object ? _types[(int)type - 1] : null;

    /// <summary>Only accepts exact types, not derived ones.</summary>
    public static ArgType FromRealType(Type type) => (ArgType)(Array.IndexOf(_types, type) + 1);

    public static bool IsSupported(Type type) => FromRealType(type) != ArgType.Unsupported;
}
