using System.Text.Json;

namespace Mirevo.BindGen.Model;

/// <summary>The whole description: what the four battle modules export and what the client sees of it.</summary>
sealed record Description(
    Dictionary<string, Dictionary<string, int>> Enums,
    Dictionary<string, ContainerEntry[]> ContainerFamilies,
    ModuleDescription[] Modules)
{
    static readonly JsonSerializerOptions _options = new(JsonSerializerDefaults.Web);

    public static Description Read(string file) =>
        JsonSerializer.Deserialize<Description>(File.ReadAllBytes(file), _options)
            ?? throw new InvalidDataException($"{file} is empty.");
}
