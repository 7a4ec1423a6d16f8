using System.Text.Json;

namespace Mirevo.LocalServer.Maps;

/// <summary>All players' maps, read from the packaged configuration. Without it there are none.</summary>
sealed class MapCatalogue
{
    static readonly JsonSerializerOptions _whole =
        new(JsonSerializerDefaults.Web) { RespectRequiredConstructorParameters = true, RespectNullableAnnotations = true };

    readonly string _folder;

    public MapCatalogue(ServerOptions options)
    {
        _folder = Path.Combine(options.ConfigFolder ?? "", "maps");
        var file = Path.Combine(_folder, "maps.json");
        if (!File.Exists(file))
            return;
        try
        {
            var content = JsonSerializer.Deserialize<Content>(File.ReadAllText(file), _whole) ?? throw new JsonException("It is empty.");
            if (content.Modes.Contains(null!) || content.Tags.Contains(null!)
                || content.Maps.Any(static map => map is not { Variants.Length: > 0 } || map.Variants.Contains(null!)))
                throw new JsonException("An entry is empty.");
            (Modes, Tags, Maps) = (content.Modes, content.Tags, content.Maps);
        }
        catch (JsonException error)
        {
            options.Log($"{file} is damaged, so there are no players' maps: {error.Message}");
        }
    }

    public IReadOnlyList<MapMode> Modes { get; } = [];

    public IReadOnlyList<MapTag> Tags { get; } = [];

    public IReadOnlyList<PlayerMap> Maps { get; } = [];

    public PlayerMap? Find(long id) => Maps.FirstOrDefault(map => map.Id == id);

    /// <summary>What a room has chosen; null if it plays a mode of the game.</summary>
    public MapVariant? VariantOf(TeamOPSetting room) => room.Workshop is { } chosen ? Find(chosen.MapId)?.Find(chosen.SubMapId) : null;

    public MapVariant? VariantOf(MatchKind match) => Find(match.Map)?.Find(match.Variant);

    /// <summary>What is played in a custom room: its map, or else its mode.</summary>
    public MatchKind KindOf(TeamOPSetting room) => VariantOf(room) is { } variant
        ? new(PVPMODE.Custom, MatchKind.ByMeleeRule * variant.Melee, Map: room.Workshop.MapId, Variant: variant.Id)
        : new(PVPMODE.Custom, room.SubMode);

    /// <summary>Null if the map has none.</summary>
    public byte[]? CoverOf(PlayerMap map) =>
        Path.Combine(_folder, $"{map.Id}.png") is var file && File.Exists(file) ? File.ReadAllBytes(file) : null;

    sealed record Content(MapMode[] Modes, MapTag[] Tags, PlayerMap[] Maps);
}
