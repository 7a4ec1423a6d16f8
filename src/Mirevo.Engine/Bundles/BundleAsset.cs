using System.Text.Json.Serialization;

namespace Mirevo.Engine;

/// <summary>One thing in a bundle that can be asked for by name.</summary>
/// <param name="Kind">Decides which reader makes an object of it, see <see cref="AssetReaders"/>.</param>
/// <param name="Check">CRC-32C of the bytes in the entry of the same name; none when it has no entry.</param>
/// <param name="Aliases">Further names.</param>
/// <param name="Of">Another asset of the bundle that this one is a part of.</param>
/// <param name="Values">What such a part needs, for example a sprite's place on its page.</param>
public sealed record BundleAsset(
    [property: JsonPropertyName("n")] string Name,
    [property: JsonPropertyName("t")] string Kind,
    [property: JsonPropertyName("crc")] uint? Check = null,
    [property: JsonPropertyName("alias")] string[]? Aliases = null,
    [property: JsonPropertyName("of")] string? Of = null,
    [property: JsonPropertyName("v")] float[]? Values = null);
