using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace Mirevo.Client.Framework;

/// <summary>Reads and writes records as JSON. Of classes, only public fields are included.</summary>
public static class RecordJson
{
    static readonly JsonSerializerOptions _options = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // else a Chinese letter is as long as six others
        IncludeFields = true,
        PropertyNameCaseInsensitive = true, // colours and vectors use lower-case names
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepFields } },
    };

    static readonly JsonSerializerOptions _readable = new(_options) { WriteIndented = true };

    /// <param name="isReadable">Writes each value on its own line.</param>
    public static string Write(object? record, bool isReadable = false) =>
        JsonSerializer.Serialize(record, record?.GetType() ?? typeof(object), isReadable ? _readable : _options);

    /// <returns>Null if the text doesn't match the type.</returns>
    public static object? Read(string? text, Type type)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : JsonSerializer.Deserialize(text, type, _options);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Updates an existing record. Fields that aren't in the text keep their values.</summary>
    /// <returns>False if the text doesn't match the record, which then doesn't change.</returns>
    public static bool ReadOver(string? text, object record)
    {
        if (Read(text, typeof(JsonObject)) is not JsonObject values)
            return string.IsNullOrEmpty(text);
        var read = new List<(FieldInfo Field, object? Value)>();
        try
        {
            foreach (var field in record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
                if (values.TryGetPropertyValue(field.Name, out var value))
                    read.Add((field, value.Deserialize(field.FieldType, _options)));
        }
        catch (JsonException)
        {
            return false;
        }
        foreach (var (field, value) in read)
            field.SetValue(record, value);
        return true;
    }

    static void KeepFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || type.Type.IsValueType)
            return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is PropertyInfo)
                type.Properties.RemoveAt(i);
    }
}
