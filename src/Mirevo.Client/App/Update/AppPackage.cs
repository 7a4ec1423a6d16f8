namespace Mirevo.Client.App;

/// <summary>A new program on the content network.</summary>
/// <param name="Md5">Lower case.</param>
/// <param name="Size">In bytes; 0 if unknown.</param>
sealed record AppPackage(string Url, string Md5, ulong Size);
