namespace Mirevo.Client.Assets;

/// <summary>A new program on the content network.</summary>
/// <param name="Md5">Lower case.</param>
/// <param name="Size">Bytes; 0 when the network does not tell.</param>
sealed record AppPackage(string Url, string Md5, ulong Size);
