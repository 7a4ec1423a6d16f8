using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <param name="Needs">Bundles with the assets that it refers to.</param>
sealed record TemplateResult(byte[] Bytes, string[] Needs, Node Root);
