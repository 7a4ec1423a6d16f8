using System.Security.Cryptography;
using System.Text;

namespace Mirevo.ContentBuilder;

/// <summary>Names what a result is made from: as long as the key stays the same, so does the result.</summary>
public static class Key
{
    /// <param name="step">Name and version of what makes the result; the version rises when the same sources give other bytes.</param>
    public static string Of(string step, params IEnumerable<string> parts)
        => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', parts.Prepend(step)))))[..32].ToLowerInvariant();

    public static string Of(string step, IEnumerable<SourceFile> sources) =>
        Of(step, sources.Select(source => $"{source.Path} {source.Digest}"));
}
