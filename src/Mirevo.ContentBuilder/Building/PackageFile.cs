namespace Mirevo.ContentBuilder;

/// <summary>A file of the package that is not made yet.</summary>
/// <param name="Path">Below the package's root, with slashes.</param>
/// <param name="Key">Changes whenever the file's content does.</param>
public sealed record PackageFile(string Path, string Key, Func<byte[]> Make);
