using System.Text.Json.Serialization;

namespace Mirevo.Engine;

// A damaged index fails here, not where it is used.
[JsonSourceGenerationOptions(DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull, RespectNullableAnnotations = true,
    RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(BundleIndex))]
[JsonSerializable(typeof(BundleEntry[]))]
sealed partial class BundleJson : JsonSerializerContext;
