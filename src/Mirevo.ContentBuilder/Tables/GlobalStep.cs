using System.Reflection;
using System.Text.Json;

namespace Mirevo.ContentBuilder;

/// <summary>Settings of the whole game: one file for each class that reads them. A member that the class lacks is a mistake.</summary>
sealed class GlobalStep(ClassIndex classes) : IContentStep
{
    static readonly JsonDocumentOptions _strict = new() { CommentHandling = JsonCommentHandling.Skip };

    public void Plan(Build build)
    {
        foreach (var file in build.Sources.Under("global", ".json"))
            build.Faults.Try(() =>
            {
                using var json = Parse(file);
                if (classes.Find(file.Name, typeof(object)) is { } type)
                    Check(json.RootElement, type, file, build);
                build.Package.Add($"Config/global/{file.Name}.bin", Key.Of("global 1", [file]), () => Scrambled.Bytes(file.Text));
            });
    }

    static JsonDocument Parse(SourceFile file)
    {
        try
        {
            return JsonDocument.Parse(file.Text, _strict);
        }
        catch (JsonException exception)
        {
            throw file.Fault((int)(exception.LineNumber ?? 0) + 1, "MC221", exception.Message);
        }
    }

    static void Check(JsonElement json, Type type, SourceFile file, Build build)
    {
        if (json.ValueKind == JsonValueKind.Array)
        {
            if (ItemOf(type) is { } item)
                foreach (var element in json.EnumerateArray())
                    Check(element, item, file, build);
            return;
        }
        if (json.ValueKind != JsonValueKind.Object
            || type.Namespace?.StartsWith("Mirevo.Client", StringComparison.Ordinal) != true)
            return;
        foreach (var member in json.EnumerateObject())
            if (FieldOf(type, member.Name) is { } field)
                Check(member.Value, field.FieldType, file, build);
            else
                build.Faults.Add(file.Fault(file.LineOf($"\"{member.Name}\""), "MC222", $"{type.Name} has no field '{member.Name}'").Fault);
    }

    static FieldInfo? FieldOf(Type? type, string name)
        => type is null
            ? null : type.GetField(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            ?? FieldOf(type.BaseType, name);

    static Type? ItemOf(Type type) => type.IsArray ? type.GetElementType() : type.IsGenericType ? type.GetGenericArguments()[0] : null;
}
