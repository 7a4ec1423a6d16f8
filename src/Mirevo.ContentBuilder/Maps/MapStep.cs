using System.Text.Json;

namespace Mirevo.ContentBuilder;

/// <summary>The maps that the server's catalogue offers as those of players, and their covers.</summary>
sealed class MapStep : IContentStep
{
    const string Source = "maps/maps.json", Target = "Config/maps/";

    public void Plan(Build build)
    {
        if (build.Sources.Find(Source) is not { } file)
            return;
        foreach (var map in Read(file))
            build.Faults.Try(() => Plan(build, file, map));
        build.Package.Add(Target + "maps.json", Key.Of("maps 1", [file]), () => file.Bytes);
    }

    static void Plan(Build build, SourceFile file, JsonElement map)
    {
        var id = map.GetProperty("id").GetInt32();
        foreach (var rule in map.GetProperty("variants").EnumerateArray().Select(variant => variant.GetProperty("melee").GetInt32()))
            if (build.Match is { } match && !match.Modes.ContainsKey($"Melee{rule}4"))
                throw file.Fault(file.LineOf($"\"id\": {id},"), "MC901", $"map {id} is played by the melee rule {rule}, which no mode has");
        var cover = new MapCover(build.Sources, file, map.GetProperty("cover").GetString()!);
        build.Package.Add($"{Target}{id}.png", Key.Of("map cover 1", cover.Files.Append(file)), cover.Paint);
    }

    static JsonElement[] Read(SourceFile file)
    {
        try
        {
            return [.. JsonDocument.Parse(file.Bytes).RootElement.GetProperty("maps").EnumerateArray()];
        }
        catch (JsonException exception)
        {
            throw file.Fault((int)(exception.LineNumber ?? 0) + 1, "MC901", exception.Message);
        }
    }
}
