using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace Mirevo.Client.Framework;

/// <summary>Records as JSON: the public fields of classes, nothing else of them.</summary>
public static class RecordJson
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepFields } },
    };

    public static string Write(object? record) => JsonSerializer.Serialize(record, record?.GetType() ?? typeof(object), options);

    /// <returns>Null for text that does not fit the type.</returns>
    public static object? Read(string? text, Type type)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : JsonSerializer.Deserialize(text, type, options);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Reads over an existing record: fields that the text does not name keep their values.</summary>
    public static void ReadOver(string? text, object record)
    {
        if (Read(text, typeof(JsonObject)) is not JsonObject values)
            return;
        foreach (var field in record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
            if (values.TryGetPropertyValue(field.Name, out var value))
                field.SetValue(record, value.Deserialize(field.FieldType, options));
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
