using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirevo.Engine;

/// <summary>One row of the manifest: a bundle that the package holds.</summary>
/// <param name="Name">Lower case, with its ending.</param>
/// <param name="Dependencies">Complete, also the indirect ones, each before those that need it.</param>
public sealed record BundleEntry(
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("md5")] string Digest,
    [property: JsonPropertyName("deps")] string[] Dependencies)
{
    /// <summary>The asset in the manifest's own bundle that lists all others.</summary>
    public const string ManifestAsset = "manifest";

    public static byte[] ToJson(BundleEntry[] entries) => JsonSerializer.SerializeToUtf8Bytes(entries, BundleJson.Default.BundleEntryArray);

    public static BundleEntry[] Read(ReadOnlySpan<byte> json) =>
        JsonSerializer.Deserialize(json, BundleJson.Default.BundleEntryArray) ?? [];
}
