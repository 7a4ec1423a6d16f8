namespace Mirevo.ContentBuilder;

/// <summary>What the last build wrote, so that the next one can leave it alone.</summary>
/// <param name="Digest">MD5 of the content, lower case.</param>
public sealed record WrittenFile(string Key, string Digest, long Size);
