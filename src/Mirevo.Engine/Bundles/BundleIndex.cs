using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirevo.Engine;

/// <summary>First entry of a bundle: what it holds and which bundles it needs. Its digest stands in the entry's comment.</summary>
/// <param name="Dependencies">Complete, also the indirect ones, each before those that need it.</param>
public sealed record BundleIndex(
    [property: JsonPropertyName("v")] int Version,
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("deps")] string[] Dependencies,
    [property: JsonPropertyName("assets")] BundleAsset[] Assets)
{
    public const string Entry = "index.json";
    public const int CurrentVersion = 2;

    public byte[] ToJson() => JsonSerializer.SerializeToUtf8Bytes(this, BundleJson.Default.BundleIndex);

    public static string DigestOf(ReadOnlySpan<byte> json) => $"{Checksum.Of(json):x8}";

    public static BundleIndex Read(ReadOnlySpan<byte> json)
    {
        var index = JsonSerializer.Deserialize(json, BundleJson.Default.BundleIndex)
            ?? throw new InvalidDataException("its index is empty");
        return index.Version == CurrentVersion
            ? index : throw new InvalidDataException($"it has version {index.Version} instead of {CurrentVersion}");
    }
}
