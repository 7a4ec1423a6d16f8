using System.Text.Json.Serialization;

namespace Mirevo.Engine;

[JsonSourceGenerationOptions(DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull)]
[JsonSerializable(typeof(BundleIndex))]
[JsonSerializable(typeof(BundleEntry[]))]
sealed partial class BundleJson : JsonSerializerContext;
